using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>A lunch tin springs open, or the chest of the last day. It is opened with the rewards and the tin's number, 0 for the chest.</summary>
public sealed class EndlessAwardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var box = (int)arguments[1];
        GetItem<Image>("Root/Tin")!.Sprite = Stage.Assets.Sprite(
            box > 0 ? $"EndlessModeAtlas/tin-{box}-open" : "EndlessModeAtlas/chest-1-open", nameof(EndlessAwardController));
    }
}
