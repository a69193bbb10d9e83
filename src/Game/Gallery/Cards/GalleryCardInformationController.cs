/*
 * Runs the window that shows one card large, with a different panel for an owned card, a missing
 * award and any other missing card. Open hands over the parm, PrivateAwake makes the cell and
 * binds the buttons, and OnOpenWindow sets the fragment art and calls Refresh. Refresh fills the
 * page and stores its parm in _parm, which the button handlers, the glint and HasFragments read.
 * Most ways out go through Close, which lets the album give a waiting prize before the follow-up
 * action runs.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sharing;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Cards;

/// <summary>Shows a card large, and how the player can come by it.</summary>
public sealed class GalleryCardInformationController : UIWindowController, IUpdate
{
    private const string Path = "Gallery/GalleryCardInformation";
    private const string Root = "GalleryCardInformation/";
    private const string Board = Root + "BGUI/";

    private const string CardPlace = Board + "TargetShowGroup";
    private const float SecondsToGrow = 0.28f;
    private const float SizeOnShelf = 0.4f;
    private const float SecondsBetweenGlints = 3;
    private const float MostTilt = 5;

    /// <summary>The way of the pointer, in canvas units, that tilts the card most.</summary>
    private const float FullTiltWay = 500;

    private const float TiltPerSecond = 8;

    /// <summary>Until the window closes. Nobody turns the page meanwhile.</summary>
    private const float SecondsToSwap = 1.5f;

    private GalleryCardCellController _card = null!;
    private GalleryCardInformationParm _parm = new(new CardConfig(), Cards: null, Index: -1);

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    /// <summary>
    /// Compares the balance of the card's own kind of fragment with its price; having exactly
    /// CardChip is enough.
    /// </summary>
    private bool HasFragments => Manager<DebrisModel>.Instance.GetValue(_parm.Cfg.GalleryDebrisType) >= _parm.Cfg.CardChip;

    public static void Open(CardConfig cfg, IReadOnlyList<CardConfig>? cards, int index, Vector2? place = null) =>
        Manager<UIManager>.Instance.OpenCookingWindow<GalleryCardInformationController>(
            Path, UIWindowType.PopupTip, window => window._parm = new GalleryCardInformationParm(cfg, cards, index) { Place = place });

    /// <summary>The card leans towards the pointer.</summary>
    public void Update()
    {
        var card = _card.Transform;
        // Way is the horizontal distance as a share of 500 units: a pointer 250 to the right gives
        // 0.5, so the card heads for a rotation of -2.5.
        var way = (Stage.UiCamera.ToWorld(Stage.Pointer.Place) - card.Position).X / FullTiltWay;
        // The share of the remaining turn grows with the frame time, 0.16 for 0.02 seconds, and is
        // capped at 1 so that a long frame can't overshoot.
        card.Rotation = float.Lerp(card.Rotation, Math.Clamp(way, -1, 1) * -MostTilt, Math.Min(1, TiltPerSecond * Stage.Time.Delta));
    }

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        _card = GalleryCardCellController.Create(GetItem(CardPlace + "/__placeholderGalleryCardCell")!);
        BindEvent(Board + "__CloseButton", _ => Close());
        BindEvent(Board + "__StateAchievement/__CostButton1", _ => GoToLevel());
        BindEvent(Board + "__State2/Swap/__CostButton2", _ => Redeem());
        BindEvent(Board + "__State2/Packs/__CardPackageButton2", _ => OpenShop());
        BindEvent(Board + "__State3/__ShareButton", _ => Share());
        BindEvent(Root + "__PreviousButton", _ => Turn(-1));
        BindEvent(Root + "__NextButton", _ => Turn(1));
    }

    protected override void OnOpenWindow()
    {
        var parm = _parm;
        var isPiece = parm.Cfg.GalleryDebrisType == GalleryDebrisType.Red;
        // Paired with RemoveLastShowType in OnCloseWindow, so keep exactly one call for each
        // opening.
        GalleryTopUIController.SetCurrentShowType(isPiece ? GalleryTopUIController.RedFragments : GalleryTopUIController.BlueFragments);
        var fragment = Stage.Assets.Sprite(isPiece ? "GalleryAtlas/fragment-red" : "GalleryAtlas/fragment-blue", Name);
        GetItem<Image>(Board + "__State2/Swap/__CostButton2/Icon")!.Sprite = fragment;
        foreach (var piece in GetItem(Board + "__State2/Swap/View/Pieces")!.Children)
            piece.Get<Image>()!.Sprite = fragment;
        GetItem(Root + "__PreviousButton")!.SetActive(parm.Cards is not null);
        GetItem(Root + "__NextButton")!.SetActive(parm.Cards is not null);
        GetItem<Particles>("Rain")!.Sprites = [fragment];
        Refresh(parm);
        if (parm.Place is { } place)
            GrowFrom(place);
        StartRoutine(Glint());
        var guider = Manager<GalleryGuider>.Instance;
        guider.StartGuiderAchievementCard(GetItem(Board + "__State3/__DescriptionText3")!, GetItem(Board + "__CloseButton")!, () => Close());
        guider.StartGuiderNextAchievement(GetItem(Board + "__StateAchievement/__CostButton1")!, GoToLevel);
    }

    protected override void OnCloseWindow(bool destroy) => GalleryTopUIController.RemoveLastShowType();

    /// <summary>The card comes flying from its shelf.</summary>
    private void GrowFrom(Vector2 place)
    {
        var card = GetItem(CardPlace)!.Transform;
        // Read before the card is moved and shrunk, because both tweens must end at these values.
        var (home, size) = (card.LocalPosition, card.Scale);
        card.Position = place;
        card.Scale = size * SizeOnShelf;
        card.MoveLocalTo(home, SecondsToGrow, Ease.OutCubic);
        card.ScaleTo(size, SecondsToGrow, Ease.OutBack);
    }

    /// <summary>
    /// Has no end of its own. It reads _parm anew each round, so it follows a turned page and
    /// starts to glint once a card is redeemed.
    /// </summary>
    private IEnumerator<Wait?> Glint()
    {
        yield return Wait.Seconds(SecondsToGrow);
        while (true)
        {
            if (Album.IsMyCard(_parm.Cfg.CardId))
                GetItem<Animator>(CardPlace + "/Glint")!.Play("glint");
            yield return Wait.Seconds(SecondsBetweenGlints);
        }
    }

    private void Refresh(GalleryCardInformationParm parm)
    {
        // Must come before HasFragments is read below, which looks at _parm and not at the
        // argument.
        _parm = parm;
        var card = parm.Cfg;
        var isOwned = Album.IsMyCard(card.CardId);
        var isAward = card.GalleryCardType == GalleryCardType.ACHIEVEMENT;
        // The Info type switches off the cell's own button, so a tap on the large card opens no
        // second window.
        _card.Init(card, GalleryCardCellController.DisplayType.Info);
        GetItem<Label>(Board + "Title/__TitleText")!.Text = GalleryConfigManager.GetCardTypeLocalizedName(card.GalleryCardType);
        // Just one of the three panels is active: an owned card gets __State3 even if it is an
        // award.
        GetItem(Board + "__StateAchievement")!.SetActive(isAward && !isOwned);
        GetItem(Board + "__State2")!.SetActive(!isAward && !isOwned);
        GetItem(Board + "__State3")!.SetActive(isOwned);
        GetItem(Board + "__State3/__ShareButton")!.SetActive(Manager<ShareModel>.Instance.CanShare);
        GetItem<Label>(Board + "__State2/Swap/__CostButton2/__NumberText")!.Text = $"{card.CardChip}";
        // ShowProgress also fills the bar and the count of the award panel, so it runs only when
        // that panel shows.
        var text = isAward && !isOwned ? ShowProgress(card) : card.CardDes;
        foreach (var place in new[] { "__StateAchievement/__DescriptionText1", "__State2/__DescriptionText2", "__State3/__DescriptionText3" })
            GetItem<Label>(Board + place)!.Text = text;
        GetItem<Label>(Root + "__CardScheduleText")!.Text = parm.Cards is null ? "" : $"{parm.Index + 1}/{parm.Cards.Count}";
        // Sent for every page that the player turns to, not only on opening.
        QuilloBI.SendGameEvent(
            GameEventType.GAME_EVENT_ALBUM_VIEW_CARD, $"{card.CardId}", isOwned ? "own" : "miss", HasFragments ? "yes" : "no");
    }

    /// <summary>How far the player is with an award.</summary>
    /// <returns>What there is to do for it.</returns>
    private string ShowProgress(CardConfig card)
    {
        // Without the award service or a row for this award, the card's plain description has to
        // do.
        if (Stage.Services.Find<IAwardProgress>() is not { } awards || awards.GetConfig($"{card.AchievementId}") is not { } award)
            return card.CardDes;
        var (progress, needed) = awards.GetProgress(card);
        // A goal of 0 gives an empty bar instead of a division by zero; 3 of 12 gives 0.25.
        GetItem<ProgressBar>(Board + "__StateAchievement/__Slider")!.JumpTo(needed > 0 ? (float)progress / needed : 0);
        GetItem<Label>(Board + "__StateAchievement/__ScheduleText")!.Text = $"{progress}/{needed}";
        return awards.Describe(award, needed);
    }

    private void Turn(int step)
    {
        if (_parm.Cards is not { Count: > 0 and var count } cards)
            return;
        // Adding count keeps the remainder from going negative: with 9 cards, a step back from 0
        // gives 8 % 9 = 8, and a step on from 8 gives 18 % 9 = 0.
        var index = (_parm.Index + step + count) % count;
        GetItem<Animator>(CardPlace)!.Play("turn");
        Refresh(new GalleryCardInformationParm(cards[index], cards, index));
    }

    /// <summary>
    /// CheckReward comes before the follow-up, so a prize for a card just redeemed is given before
    /// a shop or level opens.
    /// </summary>
    private void Close(Action? closed = null) => Leave(GetItem(Root + "BGUI"), closed: () =>
    {
        Album.CheckReward();
        closed?.Invoke();
    });

    /// <summary>Pays with fragments. The card is in the album before they rain on it, and then shows in its place there.</summary>
    private void Redeem()
    {
        var card = _parm.Cfg;
        // SaveCard would treat an owned card as a second one and pay out fragments, so a repeated
        // tap must stop here.
        if (Album.IsMyCard(card.CardId))
            return;
        if (!HasFragments)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.CardchangeDown" });
        }
        else if (IsAvailable(card))
        {
            // The Debris position makes SaveCard take the price itself; don't charge for it here
            // as well.
            Album.SaveCard(card.CardId, GalleryCardObtainPosition.Debris);
            // Close finds the prize of this card only through this list.
            Album.CardIds4Reward.Add(card.CardId);
            Object.Get<Animator>()!.Play("swap");
            TapShield.Raise(this, SecondsToSwap);
            // Leaves the window open for the swap clip; OnSwapEnds closes it. Both refusals fall
            // through to Close below.
            return;
        }

        Close();
    }

    /// <summary>
    /// The card is owned by now, so a second Init replaces its shadow with the real face.
    /// </summary>
    [ClipMark]
    public void OnSwapTurns() => _card.Init(_parm.Cfg, GalleryCardCellController.DisplayType.Info);

    [ClipMark]
    public void OnSwapEnds() => Close();

    private void OpenShop()
    {
        var card = _parm.Cfg;
        Close(() =>
        {
            if (IsAvailable(card))
                GalleryFunctionsListPanelController.Open(card.GalleryType);
        });
    }

    private void GoToLevel()
    {
        var card = _parm.Cfg;
        // In a locked restaurant the tip shows and this window stays open, unlike in Redeem.
        if (GalleryUtils.IsRestaurantUnlocked(card.LevelMapRoom ?? card.GalleryMapRoom, popTip: true))
            Close(() => RestaurantUtils.FindLevel(card));
    }

    private void Share()
    {
        var card = _parm.Cfg;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SHARE_CARD, $"{card.CardId}", "album");
        Close(() => Manager<ShareModel>.Instance.ShareGalleryCard(card.CardId, card.GetNormalSprite()));
    }

    /// <summary>Cards of a restaurant come when it is open.</summary>
    private static bool IsAvailable(CardConfig card)
    {
        // Asks for no tip, because the notice below tells the player instead.
        if (GalleryUtils.IsRestaurantUnlocked(card.GalleryMapRoom, popTip: false))
            return true;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.CardchangeUnlock" });
        return false;
    }
}
