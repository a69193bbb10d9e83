/*
 * Lists MailModel's letters as a tab of the mail box, passing requests on and building rows by id.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game.Social.Letters;

/// <summary>The letters from the street.</summary>
internal sealed class StreetMailTab : IMailTab
{
    private const string RowTemplate = "UI/Cooking/Common/FBMailBoxItem2";

    public IReadOnlyList<string> ChangedEvents { get; } = [RefreshSystemMailEvent.EventType, ClaimedSystemMailRewardEvent.EventType];

    /// <summary>
    /// Order is the place in the server's answer, from 0, so its first letter is on top.
    /// </summary>
    public IReadOnlyList<string> Ids => [.. Letters.Mails.Values.OrderBy(static letter => letter.Order).Select(static letter => letter.Mail.MailId)];

    /// <summary>
    /// A failed request keeps the old letters, so "Offline" can be set while Ids is not empty.
    /// </summary>
    public string Substitute => Letters.IsOffline ? "Offline" : "MidImage";

    private static MailModel Letters => Manager<MailModel>.Instance;

    public void Request() => Letters.RequestMailList();

    public SceneObject AddRow(SceneObject list, string id)
    {
        var row = Stage.Current.Templates.Make(RowTemplate, list)!;
        row.Add<FBMailBoxSystemItemController>().Init(Letters.Mails[id].Mail);
        return row;
    }
}
