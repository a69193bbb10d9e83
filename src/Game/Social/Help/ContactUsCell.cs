using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Protocol;
using MessageType = Quillo.Protocol.UserComplainMessage.Types.MessageType;

namespace Quillo.Game.Social.Help;

/// <summary>Something that was said at the help desk, in a bubble as large as it needs.</summary>
public sealed partial class ContactUsCell : Behaviour
{
    private const float WidestLine = 440;

    private static readonly Vector2 Border = new(40, 34);

    /// <summary>The bubble for a kind of message; null for one that this version of the game does not know.</summary>
    public static string? TemplateOf(UserComplainMessage message) => message.MessageType switch
    {
        MessageType.Complain => "UI/Cooking/Common/ContactUsItem2",
        MessageType.Reply => "UI/Cooking/Common/ContactUsItem",
        _ => null,
    };

    public void Init(UserComplainMessage message)
    {
        var bubble = Object.Find("Image")!;
        var text = bubble.Find("Text")!.Get<Label>()!;
        text.Text = message.MessageType == MessageType.Reply ? Lay(message.Message) : message.Message;
        bubble.Find("Time")!.Get<Label>()!.Text =
            DateTimeOffset.FromUnixTimeMilliseconds((long)message.CreatedAt).ToLocalTime().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        text.Transform.Size = new Vector2(Math.Min(WidestLine, text.PreferredSize.X + 1), 0);
        text.Transform.Size = new Vector2(text.Transform.Size.X, text.PreferredSize.Y);
        bubble.Transform.Size = text.Transform.Size + Border;
        Transform.Size = new Vector2(Transform.Size.X, bubble.Transform.Size.Y);
    }

    /// <summary>Web addresses can be tapped. Only this game knows where it keeps what its player takes along to another computer.</summary>
    private static string Lay(string reply)
    {
        var folder = Manager<PreferenceStore>.Instance.Folder;
        var page = $"{ConfigurationController.Instance.APIServerURL}/help";
        var text = Manager<LocalizationManager>.Instance.MarkPhrases(reply).Replace("{folder}", folder, StringComparison.Ordinal);
        return WebAddress().Replace(text, "<a href=\"$0\">$0</a>")
            .Replace($"<a href=\"{page}#", $"<a href=\"{page}?folder={Uri.EscapeDataString(folder)}#", StringComparison.Ordinal);
    }

    [GeneratedRegex(@"https?://[\w-]+(\.[\w-]+)+(:\d+)?(/[\w\-./?%&=#]*)?")]
    private static partial Regex WebAddress();
}
