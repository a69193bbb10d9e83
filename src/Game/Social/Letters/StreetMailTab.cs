using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game.Social;

/// <summary>The letters from the street.</summary>
internal sealed class StreetMailTab : IMailTab
{
    private const string RowTemplate = "UI/Cooking/Common/FBMailBoxItem2";

    public string ChangedEvent => RefreshSystemMailEvent.EventType;

    public string? Substitute => Letters.Mails.Count > 0 ? null : Letters.IsOffline ? "Offline" : "MidImage";

    private static MailModel Letters => Manager<MailModel>.Instance;

    public void Request() => Letters.RequestMailList();

    public void AddRows(SceneObject list)
    {
        foreach (var letter in Letters.Mails.Values.OrderBy(static letter => letter.Order))
            Stage.Current.Templates.Make(RowTemplate, list)!.Add<FBMailBoxSystemItemController>().Init(letter);
    }
}
