using Quillo.Engine.Text;
using Quillo.Game.Level.Hud;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The usual window around the kitchen, with the number of the level in the cup.</summary>
public sealed class CookingMasterCupGameUIController : GameUIController
{
    protected override void PrivateInit()
    {
        base.PrivateInit();
        var levels = Manager<CookingMasterCupActivityModel>.Instance.GetAllLevelId();
        var number = levels.TakeWhile(id => id != LevelCollection.ActivityLevelId).Count() + 1;
        Stage.Templates.Make("UI/Cooking/CookingMasterCup/CupCounter", Object)!.Find("Text")!.Get<Label>()!.Text = $"{number}";
    }
}
