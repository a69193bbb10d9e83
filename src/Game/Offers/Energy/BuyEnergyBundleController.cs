/*
 * Fills the strip of the energy bundle once, when the behaviour is created, and passes clicks on
 * its price to BuyEnergyBundleModel. The price, the goods and the purchase all come from that
 * model's single config row; the strip itself keeps no state.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.Energy;

/// <summary>The strip below the ways to more energy: a pot of honey, and what comes with it.</summary>
public sealed class BuyEnergyBundleController : Behaviour
{
    private const int Cells = 5;

    private static BuyEnergyBundleModel Model => Manager<BuyEnergyBundleModel>.Instance;

    protected override void OnCreated()
    {
        // Without a row the strip stays as it is, its button gets no handler and no display is
        // reported.
        if (Model.GetConfig() is not { } pack)
            return;
        Write("BottomGroup/PriceButton/__PresentPriceText", Model.GetPrice());
        Write("BottomGroup/DiscountImage/__QuantityText1", "−" + pack.Discount);
        var goods = PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList);
        // The first five goods, 0 to 4, go into the common cells and goods[5] into the special
        // one. A list of five or fewer leaves the special text untouched.
        if (goods.Count > Cells && Manager<GameConfigManager>.Instance.GetRewardConfigById(goods[Cells].RewardId) is { } special)
            Write("CommoditesGroup/SpecialPropGroup/SpecialPropCell/__QuantityText", RewardsConfig.ParseRewardNumText(special, goods[Cells].Count));
        for (var i = 0; i < Cells; i++)
            ShowCell(Object.Find($"CommoditesGroup/PropsGroup/PropCell{i}")!, goods, i);
        Object.Find("BottomGroup/PriceButton")!.Get<Button>()!.Clicked += OnButtonClick;
        Model.ReportDisplay();
    }

    private static void ShowCell(SceneObject cell, IReadOnlyList<(int RewardId, int Count)> goods, int index)
    {
        var reward = index < goods.Count ? Manager<GameConfigManager>.Instance.GetRewardConfigById(goods[index].RewardId) : null;
        // A cell is hidden when the list is too short for it or its reward id is unknown: with
        // four goods, PropCell4 goes.
        cell.SetActive(reward is not null);
        if (reward is null)
            return;
        cell.Find("Icon")!.Get<Image>()!.Sprite = ProductPicture.Of(reward);
        cell.Find("QuantityText")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, goods[index].Count);
    }

    private static void OnButtonClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        Model.Purchase();
    }

    private void Write(string path, string text) => Object.Find(path)!.Get<Label>()!.Text = text;
}
