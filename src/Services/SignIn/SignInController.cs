using Quillo.Engine.Text;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.SignIn;

/// <summary>Asks who plays. It tells the name of whoever is tapped, or null when the window closes in any other way.</summary>
public sealed class SignInController : UIWindow
{
    public const string Path = "Common/SignIn";

    private Action<string?>? _answered;

    protected override void PrivateAwake()
    {
        var panel = FindObj("Panel")!;
        BindEvent("Panel/Title/close", _ => Leave(panel));
        foreach (var person in FindObj("Panel/People")!.Children)
            BindEvent("Panel/People/" + person.Name, chosen => Leave(panel, () => Answer(chosen.Name)));
    }

    /// <summary>Takes the title, and who hears the answer.</summary>
    protected override void OnOpenWindow(object[] arguments)
    {
        FindObj("Panel/Title/Text")!.Get<Label>()!.Text = arguments is [string title, ..] ? title : "&key.UI_sign_in_street_title";
        _answered = arguments is [_, Action<string?> answered] ? answered : null;
    }

    protected override void OnDestroyed() => Answer(null);

    private void Answer(string? person)
    {
        var answered = _answered;
        _answered = null;
        answered?.Invoke(person);
    }
}
