using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Offers.NewChef;

/// <summary>The first purchase of each pack brings some gems more; how many is a surprise.</summary>
public sealed class NewChefRandomNoticeController : NewChefNoticeController
{
    protected override void Fill()
    {
        if (Manager<NewChefModel>.Instance.GetConfig(0) is { } first)
            GetItem<Label>(Root + "/Line")!.Text = Texts.Get(
                "&key.UI_newchef_random_line", first.LowLimit, $"{Math.Max(first.LowLimit, first.UpLimit - 1)}");
    }
}
