using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Travel;

/// <summary>The train at the station. It whistles and leaves for the next town; from the last one it goes back.</summary>
public sealed class GotoNextWorldTrainController : Behaviour
{
    private const string Departure = "Cruise_Disappear";

    private Animator _animator = null!;

    /// <summary>It stands in the last town.</summary>
    [Authored]
    public bool GoesBack { get; set; }

    protected override void OnFirstFrame()
    {
        _animator = Object.Find("Train")!.Get<Animator>()!;
        _animator.Finished += OnStateEnd;
        Object.Find("Button")!.Get<Button>()!.Clicked += GotoNextWorld;
        Object.Hear(GotoNextWorld, CruiseGotoNextWorldEvent.EventType);
    }

    private void GotoNextWorld()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (!GoesBack && !GotoNextWorldHelper.CanGotoNextWorld())
        {
            GotoNextWorldHelper.GotoNextWorld("cruise");
            return;
        }

        // Whoever has got on the train stays on it. The touch comes back with the train's end, whatever ends it.
        Manager<UIManager>.Instance.Root.EnableTouch(false, this);
        _animator.Play(Departure);
    }

    private void OnStateEnd(string state)
    {
        if (state != Departure)
            return;
        Manager<UIManager>.Instance.Root.EnableTouch(true, this);
        if (GoesBack)
            GotoWorldButtonController.GotoWorld();
        else
            GotoNextWorldHelper.GotoNextWorld("cruise");
    }
}
