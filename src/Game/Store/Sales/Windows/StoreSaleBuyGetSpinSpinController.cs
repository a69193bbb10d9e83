/*
 * Plays out a draw whose result is already settled when the window opens. Open hands over the
 * slices, the won prize and the callback that grants it. The window then goes from Before through
 * During to After: Spin starts the animation, whose marks rearrange the slices and report the
 * stop, and Claim shows the prize and runs the callback.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>The wheel of prizes. What it stops at was drawn before it opened, so nobody can turn it again for more.</summary>
public sealed class StoreSaleBuyGetSpinSpinController : UIWindowController
{
    private const string Wheel = "Root/Wheel/CellGroup/";

    private IReadOnlyDictionary<int, StoreSaleBuyGetSpinSpinConfig> _prizes = new Dictionary<int, StoreSaleBuyGetSpinSpinConfig>();
    /// <summary>
    /// Looked up in Open by the reward's id, which must be a key of the prizes.
    /// </summary>
    private StoreSaleBuyGetSpinSpinConfig _won = new();
    private Action? _claimed;

    /// <param name="prizes">All slices.</param>
    /// <param name="rewardId">The one that the player gets.</param>
    /// <param name="claimed">Gives it to them.</param>
    public static void Open(IReadOnlyDictionary<int, StoreSaleBuyGetSpinSpinConfig> prizes, int rewardId, Action claimed) =>
        Manager<UIManager>.Instance.OpenWindowIn<StoreSaleBuyGetSpinSpinController>(
            "Common", UIWindowType.PopupTip, window => (window._prizes, window._won, window._claimed) = (prizes, prizes[rewardId], claimed));

    /// <summary>Whoever has a turn takes it.</summary>
    public override bool OnBack()
    {
        // Until After is showing, a step back is swallowed, so the window can't be left with the
        // turn unclaimed.
        if (GetItem("Root/After")!.ActiveSelf)
            Claim();
        return true;
    }

    /// <summary>The wheel turns so fast that nobody sees its prizes change places.</summary>
    [ClipMark]
    public void OnChangeIcon() => ResetRewardUI(_won.Id);

    [ClipMark]
    public void OnStopped()
    {
        Object.Get<Animator>()!.Play("won");
        Show("After");
    }

    protected override void PrivateAwake()
    {
        BindEvent("Root/Before/SpinButton", _ => Spin());
        BindEvent("Root/After/ClaimButton", _ => Claim());
    }

    protected override void OnOpenWindow()
    {
        // This order is only for show before the turn; OnChangeIcon later puts the won prize in
        // the first cell.
        ResetRewardUI(1 + Stage.Random.Next(_prizes.Count - 1));
        var reward = Manager<GameConfigManager>.Instance.GetRewardConfigById(_won.Type)!;
        ServedPrize.Show(GetItem("Root/After/Prize")!, _won);
        GetItem<Label>("Root/After/QuantityText")!.Text = RewardsConfig.ParseRewardNumText(reward, _won.Value);
    }

    /// <summary>
    /// Puts the prize with the id given as first into Cell1, and the following ids into the cells
    /// after it.
    /// </summary>
    private void ResetRewardUI(int first)
    {
        for (var slice = 1; slice <= StoreSaleSpins.Slices; slice++)
        {
            // Ids run from 1 to the count, so the index wraps from zero and is shifted back: with
            // 12 prizes and 11 as first, the cells show 11, 12, 1 and so on up to 8.
            var prize = _prizes[((first + slice - 2) % _prizes.Count) + 1];
            var reward = Manager<GameConfigManager>.Instance.GetRewardConfigById(prize.Type)!;
            GetItem<Image>($"{Wheel}Cell{slice}/IconImage")!.Sprite = ProductPicture.Of(reward);
            GetItem<Label>($"{Wheel}Cell{slice}/QuantityText")!.Text = RewardsConfig.ParseRewardNumText(reward, prize.Value);
        }
    }

    private void Spin()
    {
        Show("During");
        Object.Get<Animator>()!.Play("Spin_Play");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.shopsale_spin);
    }

    private void Claim() => Leave(GetItem("Root"), answer: () =>
    {
        StoreSaleBuyGetSpinRewardController.Open(_won);
        _claimed?.Invoke();
    });

    /// <summary>
    /// Keeps one of the three states active. OnBack reads After's visibility to know whether the
    /// prize can be claimed.
    /// </summary>
    private void Show(string shown)
    {
        foreach (var state in new[] { "Before", "During", "After" })
            GetItem("Root/" + state)!.SetActive(state == shown);
    }
}
