using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Store;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>
/// Somebody sits in a box, and its lid rises with each level won in a row. Who jumps out at last brings a boost, which the
/// player has for free in each level until one is not won.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_MYSTERY_BOX, Turn = 100, HomeTurn = 70, IsLastBesideLevels = true)]
public sealed class MysteryBoxActivityModel()
    : StreakEventModel<MysteryBoxTables, StorageCookMysteryBoxActivity>("MysteryBox", OpsEventType.MysteriousBox, MysteryBoxJson.Default.MysteryBoxTables, "LobbyAtlas/disc-mystery")
{
    /// <summary>It has opened, and the player has not seen it yet.</summary>
    private bool _isBoxNew;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= base.HomeButton with
    {
        Rider = () => ActivedBoost is { } boost ? GetBoostPicture(boost) : null,
    };

    /// <inheritdoc/>
    public override int MinWinLevelAmount => Rule?.MinWinLevelAmout ?? 0;

    /// <summary>What came out of the box; null while that is closed.</summary>
    public BoostTypeEnum? ActivedBoost => GetActivedBuffs() is [var boost] ? boost : null;

    /// <summary>The boosts that may be in the box: those that the player has got to know.</summary>
    public IReadOnlyList<int> PossibleBoosts =>
        [.. Draw?.ItemType.Where(static boost => Manager<StoreUIModel>.Instance.IsBoostUnlocked(boost)) ?? []];

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookMysteryBoxActivity> Rounds => SavedEvents.ActivityMysteryBox;

    /// <inheritdoc/>
    protected override string TextOfLostBoosts => "&key.UI_mysterybox_back";

    /// <inheritdoc/>
    protected override MysteryBoxConfig? Rule => Table.ActivityConfig.FirstOrDefault();

    private MysteryBoxRandomConfig? Draw => Table.RandomConfig.FirstOrDefault(row => row.Id == Rule?.RandomConfigId);

    /// <summary>A boost's picture.</summary>
    public static string GetBoostPicture(BoostTypeEnum boost) =>
        "UIIconAll/" + Manager<GameConfigManager>.Instance.GetRewardConfigById((int)boost)?.BigImage;

    public static string GetBoostName(BoostTypeEnum boost) => $"&key.UI_boost_name_{(int)boost}";

    /// <summary>The boosts that the player has in the next level, or in the one that runs.</summary>
    public override IReadOnlyList<BoostTypeEnum> GetActivedBuffs()
    {
        if (!IsActivityOpened || WinLevelContinuousAmount < MinWinLevelAmount)
            return [];

        // The player may have got to know one only after the box had opened.
        if (Save.ActivedBoostId == 0)
            GeneralBoostBuff();
        return Save.ActivedBoostId == 0 ? [] : [(BoostTypeEnum)Save.ActivedBoostId];
    }

    /// <inheritdoc/>
    public override void ShowOnPlayButton(SceneObject place, int levelId)
    {
        if (WinLevelContinuousAmount is > 0 and var wins)
            MakeWidget("MysteryBoxLevelHat", place)?.Find("Hop/Box")!.Add<MysteryBoxView>().Show(wins);
    }

    /// <inheritdoc/>
    public override void OnLevelStart(int levelId)
    {
        _isBoxNew = false;
        base.OnLevelStart(levelId);
    }

    /// <summary>The raccoon throws the boost to its place.</summary>
    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        if (ActivedBoost is not { } boost || level.GameUICtr.FindStartBoost(boost) is not { } place)
            yield break;
        yield return Wait.Seconds(CurtainSeconds);
        if (MakeWidget("MysteryBoxGameUI", level.GameUICtr.Object)?.Add<MysteryBoxGameUIController>() is { } raccoon)
            yield return Wait.For(raccoon.StartRoutine(raccoon.Throw(boost, place)));
    }

    /// <inheritdoc/>
    public override void OnLevelWon(LevelCollection level)
    {
        base.OnLevelWon(level);
        if (!IsActivityOpened || WinLevelContinuousAmount != MinWinLevelAmount)
            return;
        GeneralBoostBuff();
        _isBoxNew = Save.ActivedBoostId > 0;
    }

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (!IsActivityOpened)
            return null;
        var prize = ActivedBoost is { } boost && !_isBoxNew ? GetBoostPicture(boost) : "MysteryBoxAtlas/question";
        return MakeStrip(level, "&key.UI_mysterybox_title", prize, _isBoxNew ? OpenBox : OpenMain) with { OpensItself = _isBoxNew };
    }

    /// <summary>The event, and the boost with it, may have ended while the player looked at another one.</summary>
    private UIWindow? OpenBox()
    {
        _isBoxNew = false;
        return ActivedBoost is null ? OpenMain() : OpenWindow("MysteryBoxGetBuffReward");
    }

    /// <summary>Draws what is in the box, by the boosts' chances. The last one's is smaller by one.</summary>
    private void GeneralBoostBuff()
    {
        if (Draw is not { } draw)
            return;
        var left = draw.ItemType.Zip(draw.ItemWeight).Where(static item => Manager<StoreUIModel>.Instance.IsBoostUnlocked(item.First)).ToList();
        var number = Stage.Current.Random.Next(1, Math.Max(2, left.Sum(static item => item.Second)));
        Save.ActivedBoostId = left.Find(item => (number -= item.Second) <= 0).First;
    }
}
