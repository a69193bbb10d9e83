using Quillo.Engine.Text;
using Quillo.Game;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.SignIn;

/// <summary>Asks who plays. It tells the name of whoever is tapped, or null when the window closes in any other way.</summary>
public sealed class SignInController : UIWindow
{
    public const string Path = "Common/SignIn";

    private string _title = "&key.UI_sign_in_street_title";
    private Action<string?>? _answered;

    /// <param name="title">What the player signs in with.</param>
    /// <param name="answered">Hears who they are; null when they do not say.</param>
    public static void Open(string title, Action<string?> answered) => Manager<UIManager>.Instance.OpenCookingWindow<SignInController>(
        Path, UIWindowType.PopupTip, window => (window._title, window._answered) = (title, answered));

    protected override void PrivateAwake()
    {
        var panel = FindObj("Panel")!;
        BindEvent("Panel/Title/close", _ => Leave(panel));
        foreach (var person in FindObj("Panel/People")!.Children)
            BindEvent("Panel/People/" + person.Name, chosen => Leave(panel, () => Answer(chosen.Name)));
    }

    protected override void OnOpenWindow() => FindObj("Panel/Title/Text")!.Get<Label>()!.Text = _title;

    protected override void OnDestroyed() => Answer(null);

    private void Answer(string? person)
    {
        var answered = _answered;
        _answered = null;
        answered?.Invoke(person);
    }
}
