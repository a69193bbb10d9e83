/*
 * Shows the owl's words in a bubble, one line at a time. A tap and the back button both lead to
 * GoOn, which says the next waiting line or, when none is left, ends the talk and closes the
 * window.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>The owl greets the player once a day. At the very first time he also tells how it goes.</summary>
public sealed class EndlessTalkController : EventWindow
{
    private const string Bubble = Root + "Bubble";

    private readonly Queue<string> _words = new();

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    public override bool OnBack()
    {
        GoOn();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => GoOn(), playSound: false);

    protected override void OnOpenWindow()
    {
        // The first time, one line shows at once and one waits, so the second tap closes. On other
        // days nothing waits, and the first tap does.
        if (Evening.Save.OldManCount == 0)
        {
            Say("&key.UI_endless_talk_1stday1");
            _words.Enqueue("&key.UI_endless_talk_1stday2");
        }
        else
        {
            Say("&key.UI_endless_talk_otherday");
        }
    }

    private void Say(string words) => GetItem<Label>(Bubble + "/Words")!.Text = words;

    private void GoOn()
    {
        if (_words.TryDequeue(out var words))
        {
            Say(words);
            GetItem<Animator>(Bubble)!.Play("next");
            return;
        }

        // A tap may still arrive while the window is leaving; without this check EndTalk would run
        // again.
        if (IsLeaving)
            return;
        Evening.EndTalk();
        Close();
    }
}
