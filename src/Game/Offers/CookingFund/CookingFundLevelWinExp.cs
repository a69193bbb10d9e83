using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>Shows beside a won level how many spoons it brings.</summary>
internal static class CookingFundLevelWinExp
{
    private const string Template = "UI/Cooking/CookingFund/CookingFundLevelWinExp";

    /// <param name="place">Stays empty while the level's restaurant has no fund.</param>
    /// <param name="mapId">The restaurant.</param>
    public static void Show(SceneObject place, int mapId)
    {
        var tables = Manager<CFConfigManager>.Instance;
        if (!Manager<CookingFundModel>.Instance.IsCanAddBaseScore || tables.FindTab(mapId) is not { } tab || place.Stage.Templates.Make(Template, place) is not { } chip)
            return;
        chip.Find("Root/AmountText")!.Get<Label>()!.Text = $"+{tables.NormalConfig!.ScoreRatio}";
        chip.Find("Root/Icon")!.Get<Image>()!.Sprite = place.Stage.Assets.Sprite(tab.SmallIcon, nameof(CookingFundLevelWinExp));
    }
}
