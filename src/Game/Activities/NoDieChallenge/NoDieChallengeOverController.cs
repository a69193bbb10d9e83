/*
 * Shown when the trail has no next level to play. It fills its text with the counts of levels and
 * eggs from the world model and paints the eggs; a tap on the root closes it.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The player has walked the whole trail. Eggs that still wait can be seen.</summary>
public sealed class NoDieChallengeOverController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());

    protected override void OnOpenWindow()
    {
        GetItem<Label>("Root/Text")!.Text = Texts.Get("&key.UI_trail_done_text", Trail.WorldModel.LevelModels.Count, Trail.WorldModel.EggModels.Count);
        foreach (var egg in Trail.WorldModel.EggModels)
        {
            // Eggs are matched by index to the nodes Egg1, Egg2 and so on; one without a node is
            // passed over.
            if (TryGetItem($"Root/Eggs/Egg{egg.Index}", out var picture))
                picture.Get<Image>()!.Sprite = Stage.Assets.Sprite(egg.Picture, nameof(NoDieChallengeOverController));
        }
    }
}
