using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>The candies of the level would be lost.</summary>
public sealed class HalloweenCandyDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<HalloweenCandyModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var count = Level.GetCurrentActivityCount(Event.ActivityType);
        GetItem<Label>(Root + "Board/Text")!.Text = Texts.Count(count, "&key.UI_candy_lose_one", "&key.UI_candy_lose");
    }
}
