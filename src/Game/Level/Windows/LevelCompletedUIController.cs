/*
 * Runs the window that follows a won level. Init fills it, concludes the level, pays the prize and
 * starts two routines: Celebrate counts the coins up, while CheckStart waits for the tap shield,
 * lets the events and strips show themselves, and then reveals the buttons. The item "Wait" marks
 * the time in which going back is refused. A video may double the prize in between. The close
 * button, the back key and NextButton all end in Leave, which ends the prize and goes home, after
 * any event rewards are claimed.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;

namespace Quillo.Game.Level.Windows;

/// <summary>A level is won: the player sees what it has brought, may double it with a video, and goes on.</summary>
public sealed class LevelCompletedUIController : UIWindowController, IApplicationListener, IUpdate
{
    public const string Path = "Common/LevelCompletedUI";

    private const string Middle = "LevelCompletedUI/UI/MiddleBG/";
    private const string Target = Middle + "Target/";
    private const string CoinText = Target + "TargetCoin/Text";
    private const string LanternSeal = Target + "TargetCoin/FS_DoubleRewardLabel";
    private const string Buttons = "LevelCompletedUI/Button/";

    /// <summary>The coins have begun to fly in.</summary>
    private const float SecondsBeforeCounting = 0.7f;

    /// <summary>
    /// Stars land after 0.41, 0.66 and 0.91 seconds; the shakes in ShowStars follow these times, so
    /// they must match the animation.
    /// </summary>
    private const float FirstStarLands = 0.41f;
    private const float BetweenStars = 0.25f;
    private const int Stars = 3;
    private const float StarShake = 4;
    private const float StarShakeSeconds = 0.16f;
    private const float RoomOfSources = 36;
    private const float ScaleAlone = 1.15f;

    /// <summary>The save keeps what was named among the guides of levels, from this number on.</summary>
    private const int FirstWord = 90_001;

    /// <summary>
    /// The place in this list is part of the saved number: TargetCoin is 90001 and TargetStar
    /// 90005. New names belong at the end, since moving one would make old saves speak of another.
    /// </summary>
    private static readonly string[] Named = ["TargetCoin", "TargetDiamond", "TargetKey", "TargetCookerExp", "TargetStar"];

    private LevelCollection _level = null!;
    private LevelResult _result = null!;
    private LevelPrize _prize = null!;
    private LevelStrips _strips = null!;
    /// <summary>
    /// Null when no video is on offer, or once one has ended; the double button is shown only while
    /// this has a value.
    /// </summary>
    private RewardedVideoPositionEnum? _video;
    /// <summary>
    /// What Update saw last, so that the effects are switched only when the cover changes, not in
    /// each frame.
    /// </summary>
    private bool _isCovered;

    public static void Open(LevelCollection level) => Manager<UIManager>.Instance
        .OpenCookingWindow<LevelCompletedUIController>(Path, UIWindowType.Normal)?.Init(level);

    public override bool OnBack()
    {
        // While "Wait" is active, the key is swallowed: true is returned, but nobody leaves.
        if (!GetItem("Wait")!.ActiveSelf)
            Leave(recommendLevel: false);
        return true;
    }

    /// <summary>
    /// The prize is missing until Init has run, and a quit may come before that.
    /// </summary>
    public void OnQuit() => _prize?.End();

    /// <summary>Nothing goes off or falls behind what an event shows in front.</summary>
    public void Update()
    {
        var isCovered = Manager<UIManager>.Instance.IsCovered(this);
        if (isCovered == _isCovered)
            return;
        _isCovered = isCovered;
        GetItem("Particle_System")!.SetActive(!isCovered);
        GetItem("Paper")!.SetActive(!isCovered);
    }

    protected override void PrivateAwake()
    {
        BindEvent(Middle + "close", _ => Leave(recommendLevel: false));
        BindEvent(Buttons + "NextButton", _ => OnClickNext());
        BindEvent(Buttons + "DoubleButton", _ => OnClickRewardVideo());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        _result = level.LevelResult;
        _prize = new LevelPrize(level);
        GetItem<Label>(Middle + "Ribbon/Title")!.Text = LevelTitle.Of(level);
        // The sub-level is the number of stars won. At level id 10 with sub-level 1, one star
        // lights up and the other two carry the display numbers of ids 11 and 12.
        ShowStars(CommonUtils.GetSubLevelFromLevelId(level.LevelId));
        ShowRewards();
        // The buttons and the close cross stay invisible until ShowWaysOn, at the end of
        // CheckStart.
        GetItem("LevelCompletedUI/Button")!.Alpha = 0;
        GetItem(Middle + "close")!.Alpha = 0;
        ShowSources();

        // Nobody has told of the spoons before.
        if (_prize.BringsSpoons && level.LevelId >= LevelIds.Third)
            CookingFundLevelWinExp.Show(GetItem("LevelCompletedUI/CookingFundExpNode")!, level.MapId);
        LevelExit.Conclude(level, isWon: true);
        StartRoutine(Celebrate());
        WinMilestones.Report(level.LevelId);
        _strips = new LevelStrips(level);
        _prize.Pay();
        OfferVideo();
        // The shield is given the length of the opening animation, and CheckStart goes on only
        // when it is gone.
        StartRoutine(CheckStart(TapShield.Raise(this, Object.Get<Animator>()!.LengthOf("Completed_appear"))));
    }

    private void OfferVideo()
    {
        var doubleButton = GetItem(Buttons + "DoubleButton")!;
        _video = WinVideo.Find();
        doubleButton.SetActive(_video is not null);
        if (_video is not { } position)
            return;
        if (_prize.IsInFoodStreet)
            StreetPictures.ShowDouble(doubleButton.Find("Icon")!.Get<Image>()!, Manager<FSModel>.Instance.GetCurrentFSInfo());
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{position}");
        AdRewardedVideoPlacementMonitor.Bind(doubleButton, $"{position}");
    }

    /// <summary>The window feels each of them land.</summary>
    private void ShowStars(int count)
    {
        var window = GetItem("LevelCompletedUI/UI")!;

        // Each of the three is won in a level of its own.
        for (var star = count; star < Stars; star++)
            GetItem<Label>($"Star{star + 1}/Level", window)!.Text = CommonUtils.GetDisplayIDByLevelId(_level.LevelId + star + 1 - count);
        for (var star = 0; star < count; star++)
        {
            GetItem($"Star{star + 1}/Star", window)!.SetActive(true);
            Object.After(FirstStarLands + (star * BetweenStars), () => window.Transform.ShakePlace(StarShake, StarShakeSeconds, perSecond: 30));
        }
    }

    private void ShowRewards()
    {
        var experience = CookerExperience.Of(_level);
        ShowReward("TargetCookerExp", experience);
        ShowReward("TargetDiamond", _result.RewardDiamond);
        ShowReward("TargetKey", _result.RewardFragment);
        // This must be asked before the star's ShowReward below, which marks the word as told;
        // afterwards the praise would never appear.
        if (_prize.Stars > 0 && !GameHelper.GetGameGuideState(WordOf("TargetStar")))
            GetItem<Label>(Middle + "Praise")!.Text = "&key.UI_result_what_for";
        ShowReward("TargetStar", _prize.Stars);
        var icon = _prize.IsInFoodStreet
            ? GlobalSystem<UserData>.Instance.GetResourceIcon(Manager<FSModel>.Instance.GetCurrentFSCurrencyId())
            : GoalView.CoinOf(_level);
        GetItem<Image>(Target + "TargetCoin/Image")!.Sprite = icon;
        GetItem(LanternSeal)!.SetActive(_prize.IsDoubledByLanterns);
        // Celebrate counts up from here, so the final sum isn't written at once.
        GetItem<Label>(CoinText)!.Text = "0";
        // In the food street this cell shows another currency, so the word for coins is neither
        // shown nor used up there.
        if (!_prize.IsInFoodStreet)
            ShowWord("TargetCoin");
    }

    private void ShowReward(string cell, int count)
    {
        // A reward of 0 hides its cell and leaves its word untold, for the first time that there
        // is something to name.
        GetItem(Target + cell)!.SetActive(count > 0);
        GetItem<Label>($"{Target}{cell}/Text")!.Text = Utils.FormatNumber(count);
        if (count > 0)
            ShowWord(cell);
    }

    private static int WordOf(string cell) => FirstWord + Array.IndexOf(Named, cell);

    /// <summary>Names each kind of thing the first time that the player gets it.</summary>
    private void ShowWord(string cell)
    {
        var word = WordOf(cell);
        // The guide is read before the next line saves it; the other way round, the word would
        // stay hidden even the first time.
        GetItem($"{Target}{cell}/Word")!.SetActive(!GameHelper.GetGameGuideState(word));
        GameHelper.SaveGameGuide(word, value: true);
    }

    /// <summary>Tells where the coins came from, and the best combo.</summary>
    private void ShowSources()
    {
        var combo = _level.ComboMgr.MaxComboRecord;
        GetItem("LevelCompletedUI/UI/ComboIcon")!.SetActive(combo > 1);
        GetItem<Label>("LevelCompletedUI/UI/ComboIcon/ComboText")!.Text = $"x{combo}";
        // The single bars are needed: each call also fills or hides its own row, and "||" would
        // skip the rest after the first source with coins.
        var isShown = ShowSource("Tips", _result.Tips) | ShowSource("Combo", _result.ComboCoin) | ShowSource("Boost", _result.BoostCoins);
        isShown &= !_prize.IsInFoodStreet;
        GetItem(Middle + "Sources")!.SetActive(isShown);
        if (isShown)
            return;

        // The rewards have the room for themselves.
        var rewards = GetItem(Middle + "Target")!.Transform;
        // The shift is added to the present position, so running this twice in one window would
        // move the rewards twice.
        rewards.LocalPosition -= new Vector2(0, RoomOfSources);
        rewards.Scale = new Vector2(ScaleAlone);
    }

    private bool ShowSource(string source, int coins)
    {
        GetItem($"{Middle}Sources/Row/{source}")!.SetActive(coins > 0);
        GetItem<Label>($"{Middle}Sources/Row/{source}/Text")!.Text = $"{coins}";
        return coins > 0;
    }

    /// <summary>The rewards come in, and what boosts and combos have added follows.</summary>
    private IEnumerator<Wait?> Celebrate()
    {
        // The sum is split into the steps that are shown. With 130 in all, 30 from combos and a
        // doubling, the label counts 0 to 50, 50 to 100, then 100 to 130. Without a doubling it
        // runs straight to 130.
        var all = _prize.Main;
        // Food street pay has no combo step, and there the lanterns double it instead of the
        // boost.
        var combo = _prize.IsInFoodStreet ? 0 : _result.ComboCoin;
        var isDoubled = _prize.IsInFoodStreet ? _prize.IsDoubledByLanterns : _result.UseDoubleCoinBoost;
        var first = isDoubled ? (all - combo) / 2 : all;
        // This runs beside the opening animation, which is awaited next, so the numbers start
        // while it still plays.
        Object.After(SecondsBeforeCounting, () => Count(CoinText, 0, first, 0.6f));
        yield return Play("Completed_appear");
        if (isDoubled)
        {
            yield return Play("Completed_doubleCoin");
            GetItem(LanternSeal)!.SetActive(false);
            yield return Count(CoinText, first, all - combo, 1);
        }

        if (combo > 0)
        {
            GetItem(Target + "TargetCoin/Combo")!.SetActive(true);
            GetItem<Label>(Target + "TargetCoin/Combo")!.Text = $"+{combo}";
            yield return Play("Completed_Combo");
            // Without a doubling, the first count already included the combo coins, and only the
            // label with the plus is shown.
            if (isDoubled)
                Count(CoinText, all - combo, all, 1);
        }

        Play("Completed_normal");
    }

    /// <summary>
    /// The state starts at once; the returned wait lasts as long as its animation, and a caller
    /// that doesn't yield it simply goes on.
    /// </summary>
    private Wait Play(string state)
    {
        var animator = Object.Get<Animator>()!;
        animator.Play(state);
        return Wait.Seconds(animator.LengthOf(state));
    }

    /// <summary>
    /// The counting is a routine of its own and runs even when the returned wait is dropped.
    /// </summary>
    private Wait Count(string label, int from, int to, float seconds) =>
        Wait.For(StartRoutine(CommonUtils.DoNumberJump(GetItem<Label>(label)!, from, to, seconds)));

    /// <summary>Once the player's hand rests, the events have their say, one after another.</summary>
    private IEnumerator<Wait?> CheckStart(TapShield shield)
    {
        // The order matters: event results come first, then the strips, and only then may the
        // player leave.
        yield return Wait.Until(() => shield.IsDestroyed);
        yield return Wait.For(StartRoutine(ActivityUtils.ShowResults(_level)));
        yield return Wait.For(StartRoutine(_strips.Show(GetItem("ActivityGroup")!)));
        // From here on OnBack works again.
        GetItem("Wait")!.SetActive(false);
        ShowWaysOn();
    }

    /// <summary>What can't be tapped yet does not look as if it could.</summary>
    private void ShowWaysOn()
    {
        var buttons = GetItem("LevelCompletedUI/Button")!;
        buttons.Alpha = GetItem(Middle + "close")!.Alpha = 1;
        buttons.Get<Animator>()!.Play("rise");
    }

    private void OnClickNext()
    {
        LevelExit.AllowOffer();
        Leave(recommendLevel: !_prize.IsOpenOnceMore);
    }

    private void Leave(bool recommendLevel)
    {
        // Set again so that the back key can't start a second way home while rewards are being
        // claimed.
        GetItem("Wait")!.SetActive(true);
        _prize.End();
        // On true, going home is left to the callback, and the window that covers this one, if
        // there is one, gets a shield. On false there is nothing to wait for.
        if (!ActivityUtils.CheckClaimReward(GoHome))
            GoHome();
        else if (Manager<UIManager>.Instance.FindCover(this) is { } window)
            TapShield.RaiseOverResult(window);

        // ForHome is asked only when the way home starts, which is after the prize has ended.
        void GoHome() => Manager<ClientMgr>.Instance.BeforeEnterWorld(_prize.ForHome(recommendLevel));
    }

    private void OnClickRewardVideo()
    {
        if (_video is not { } position)
            return;
        // Hidden before the video is requested, so a second tap can't ask for another;
        // OnVideoEnded brings it back if the video never came.
        GetItem(Buttons + "DoubleButton")!.SetActive(false);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{position}");
        // Kept from before the doubling, as the number from which the label counts on.
        var before = _prize.Main;
        Manager<AdLogicManager>.Instance.TryShowRewardedVideo(position, (isWatched, details) => OnVideoEnded(before, isWatched, details), pay: () =>
        {
            // Doubling comes first, so that the report carries the new sum.
            _prize.Double();
            WinVideo.Report(position, _prize.Main);
        });
    }

    /// <summary>Without the video, the player keeps what the level has paid. One that never came can be asked for again.</summary>
    private void OnVideoEnded(int before, bool isWatched, string details)
    {
        // Any other ending uses the offer up, even when the video was not watched through.
        if (details != AdLogicManager.NeverShown)
            _video = null;
        // The window may be gone by now, and its items with it. The doubling sits in the separate
        // pay callback, so it doesn't depend on this check.
        if (IsDestroyed)
            return;
        GetItem(Buttons + "DoubleButton")!.SetActive(_video is not null);
        if (!isWatched)
            return;
        var coins = GetItem(Target + "TargetCoin")!;
        coins.Find("Twice")!.SetActive(true);
        coins.Get<Animator>()!.Play("more");
        Count(CoinText, before, _prize.Main, 1);
    }
}
