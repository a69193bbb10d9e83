using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The player has walked the whole trail. Eggs that still wait can be seen.</summary>
public sealed class NoDieChallengeOverController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());

    protected override void OnOpenWindow(object[] arguments)
    {
        foreach (var egg in Trail.WorldModel.EggModels)
        {
            if (TryGetItem($"Root/Eggs/Egg{egg.Index}", out var picture))
                picture.Get<Image>()!.Sprite = Stage.Assets.Sprite(egg.Picture, nameof(NoDieChallengeOverController));
        }
    }
}
