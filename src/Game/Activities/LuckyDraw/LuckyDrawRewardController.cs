using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Celebrates the cup that was won. It is opened with the rewards and the number of the cup.</summary>
public sealed class LuckyDrawRewardController : EventRewardWindow
{
    private static readonly string[] Colors = ["cherry", "teal", "sun", "grape"];

    protected override ActivityEntityBaseModel Event => Manager<LuckyDrawActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var cup = (int)arguments[1];
        GetItem<Image>(Root + "Cup/Cup")!.Sprite = Stage.Assets.Sprite($"LuckyDrawAtlas/ride-cup-{Colors[cup % Colors.Length]}", Name);
    }
}
