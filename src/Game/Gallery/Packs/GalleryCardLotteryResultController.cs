using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Packs;

/// <summary>
/// Tears a pack open and turns its cards one by one. The clips of the window and of the five cards run side by side; a tap
/// hurries all of them.
/// </summary>
public sealed class GalleryCardLotteryResultController : UIWindowController, IUpdate
{
    /// <summary>Raised when the window has closed.</summary>
    public const string ClosedEvent = "GALLERY_LOTTERY_CLOSED";

    private const string Path = "Gallery/GalleryCardLotteryResult";
    private const string StartState = "GalleryCardLotteryResult_start";
    private const string Cards = "Stage/5Cards/__placeholder";
    private const float Haste = 10;

    private readonly List<GalleryCardCellController> _cells = [];
    private GCLResultParm _parm = new([], Guide: false, Picture: "");
    private CloseType _closeType;
    private bool _canHurry = true;
    private int _openingSound;

    private enum CloseType
    {
        None = 0,
        Next = 1,
        Lottery = 2,
    }

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static AudioManager Audio => Manager<AudioManager>.Instance;

    /// <param name="cards">What was in the pack.</param>
    /// <param name="guide">Whether a guide has led to it.</param>
    /// <param name="pack">What it looks like.</param>
    public static void Open(IReadOnlyList<GalleryLotteryModel> cards, bool guide, CardBagConfig pack)
    {
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.None);
        Manager<UIManager>.Instance.OpenCookingWindow<GalleryCardLotteryResultController>(
            Path, UIWindowType.PopupTip, window => window._parm = new GCLResultParm(cards, guide, pack.PictureName));
    }

    /// <summary>The key does what a tap would do now.</summary>
    public override bool OnBack()
    {
        if (GetItem("Buttons/__NextButton")!.ActiveSelf)
            Close(CloseType.Next);
        else if (GetItem("Stage/__openBtn")!.ActiveSelf)
            Tear();
        return true;
    }

    public void Update()
    {
        if (!_canHurry || !(Stage.Pointer.WasPressed || Stage.Keys.AnyPressed))
            return;
        _canHurry = false;
        Audio.StopSoundById(_openingSound);
        SetSpeed(Haste);
    }

    [ClipMark]
    public void OnPackReady()
    {
        _canHurry = false;
        SetSpeed(1);
        GetItem("Stage/__openBtn")!.SetActive(true);
    }

    [ClipMark]
    public void OnCardsFly() => _canHurry = true;

    [ClipMark]
    public void OnCardShown(string card)
    {
        if (FindCell(int.Parse(card, CultureInfo.InvariantCulture)) is not { } cell)
            return;
        cell.PlayDebrisAnimation();
        Audio.PlaySound(SfxNameConst.sfx_cardbag_get);
    }

    /// <summary>The last card has its moment, however fast the others went. Another tap hurries it, too.</summary>
    [ClipMark]
    public void OnLastWaits()
    {
        SetSpeed(1);
        _canHurry = true;
    }

    [ClipMark]
    public void OnLastTurns()
    {
        var stars = _cells.LastOrDefault()?.Config?.CardStar ?? 0;
        GetItem("Stage/Sparks")!.SetActive(stars >= 3);
        GetItem("Stage/Rays")!.SetActive(stars >= 4);
        GetItem("Stage/Confetti")!.SetActive(stars >= 5);
        if (stars >= 4)
            Audio.PlaySound(SfxNameConst.general_reward);
    }

    [ClipMark]
    public void OnAllShown()
    {
        _canHurry = false;
        SetSpeed(1);
        if (_cells.Find(static cell => cell.RepeatObj.ActiveSelf) is { } repeated)
            Manager<GalleryGuider>.Instance.StartGuider1stRepeatedCard(repeated.RepeatObj, repeated.Object);
        var price = Album.GetCardBagConfig().ItemPrice;
        GetItem<Label>("Buttons/__OneMoreButton/Price/__NumberText")!.Text = Utils.FormatNumber(price);
        GetItem("Buttons/__OneMoreButton")!.SetActive(price >= 1 && !_parm.Guide);
        GetItem("Buttons/__FreeButton")!.SetActive(price < 1 && !_parm.Guide);
        GetItem("Buttons/__NextButton")!.SetActive(true);
        GetItem("__GalleryTopUI")!.SetActive(true);
        GetItem<GalleryTopUIController>("__GalleryTopUI")!.Receive(_cells);
        GalleryTopUIController.RemoveLastShowType();
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.CountersFor(_parm.Result));
    }

    /// <summary>Leads back to the card shop, unless a page is full now. Whoever was guided here is shown their cards first.</summary>
    [ClipMark]
    public void OnCloseEnd()
    {
        var next = _closeType;
        CloseWindowWithinUIMgr(destroy: true);
        if (next == CloseType.Lottery)
            BuyOneMore();
        else if (!Album.CheckReward() && !_parm.Guide)
            GalleryFunctionsListPanelController.OpenAgain();
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent("Stage/__openBtn", _ => Tear(), playSound: false);
        BindEvent("Buttons/__NextButton", _ => Close(CloseType.Next));
        BindEvent("Buttons/__OneMoreButton", _ => Close(CloseType.Lottery));
        BindEvent("Buttons/__FreeButton", _ => Close(CloseType.Lottery));
        GetItem("Stage/__openBtn")!.SetActive(false);
    }

    protected override void OnOpenWindow()
    {
        if (_parm is not { } parm)
            return;
        GetItem<Image>("Stage/TargetShowGroup/__openPackage")!.Sprite = Stage.Assets.Sprite("UICommon/" + parm.Picture, Name);
        GetItem<Image>("Stage/TargetShowGroup/Torn/Image")!.Sprite = Stage.Assets.Sprite("PackAtlas/torn-" + parm.Picture, Name);
        GetItem<Image>("Stage/TargetShowGroup/Strip")!.Sprite = Stage.Assets.Sprite("PackAtlas/strip-" + parm.Picture, Name);
        var cards = parm.Result.Take(GalleryUtils.LOTTERY_CARDS).ToList();
        for (var i = 0; i < GalleryUtils.LOTTERY_CARDS; i++)
        {
            var place = GetItem(Cards + i)!;
            place.Get<Animator>()!.Play("hidden");

            // The last place has its moment, also when there are fewer cards.
            if (i < GalleryUtils.LOTTERY_CARDS - cards.Count)
                place.SetActive(false);
            else
                _cells.Add(MakeCell(place.Find("Front")!, cards[i - GalleryUtils.LOTTERY_CARDS + cards.Count]));
        }

        Album.CardIds4Reward.AddRange(parm.Result.Select(static card => card.CardConfig.CardId));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        GalleryTopUIController.RemoveLastShowType();
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(ClosedEvent));
    }

    private static GalleryCardCellController MakeCell(SceneObject parent, GalleryLotteryModel card)
    {
        var cell = GalleryCardCellController.Create(parent);
        cell.InitAtLottery(card);
        return cell;
    }

    private static void BuyOneMore()
    {
        Album.OneMoreBuyCardBag = true;
        GalleryUtils.ClickLottery(Album.GetCardBagConfig(), guide: false);
        Album.OneMoreBuyCardBag = false;
    }

    private GalleryCardCellController? FindCell(int place) =>
        _cells.ElementAtOrDefault(place - GalleryUtils.LOTTERY_CARDS + _cells.Count);

    private void Tear()
    {
        GetItem("Stage/__openBtn")!.SetActive(false);
        Object.Get<Animator>()!.Play(StartState);
        for (var i = 0; i < GalleryUtils.LOTTERY_CARDS; i++)
            GetItem<Animator>(Cards + i)!.Play("start");
        _openingSound = Audio.PlaySound(SfxNameConst.sfx_cardbag_open);
    }

    private void SetSpeed(float speed)
    {
        Object.Get<Animator>()!.Speed = speed;
        for (var i = 0; i < GalleryUtils.LOTTERY_CARDS; i++)
            GetItem<Animator>(Cards + i)!.Speed = speed;
    }

    private void Close(CloseType type)
    {
        if (_closeType != CloseType.None)
            return;
        _closeType = type;
        Object.Get<Animator>()!.Play("GalleryCardLotteryResult_close");
        Audio.PlaySound(SfxNameConst.sfx_cardbag_close);
    }
}
