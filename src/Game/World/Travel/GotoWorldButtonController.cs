using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;

namespace Quillo.Game.World.Travel;

/// <summary>Makes a button lead back to the town before this one.</summary>
public sealed class GotoWorldButtonController : Behaviour
{
    private const int FirstWorld = 1;

    /// <summary>From the first town, nothing leads further back.</summary>
    public static void GotoWorld()
    {
        var before = Manager<ClientMgr>.Instance.CurrWorldId - 1;
        if (before >= FirstWorld)
            Journey.Go(before, "lobby");
    }

    protected override void OnFirstFrame() => Object.Get<Button>()!.Clicked += static () =>
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        GotoWorld();
    };
}
