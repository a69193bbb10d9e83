/*
 * Draws up to three chests with their spoon counts, the dragon and his fire, and opens a chest
 * that the last outcome left waiting. OnOpenWindow first takes that chest from the model into
 * _hot, since the chests, words and dragon drawn afterwards depend on it. While it is set, the
 * button, the chest itself and a step back all lead through OpenChest to LiftLid, which hands over
 * to ComboMasterChestController. When this window is reloaded after that, OnReloadWindow closes
 * it. Without a waiting chest, the button closes the window or goes on to play.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Host;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>The dragon in his oven, whose fire reaches chest after chest. One that it has just reached is opened here.</summary>
public sealed class ComboMasterProgressDescriptionController : EventWindow
{
    private const string Chests = Root + "Chests/Chest";
    private const int MostChests = 3;
    private const float ShortestFire = 84;
    private const float SecondsOfLid = 0.45f;
    private const float SecondsUntilHot = 0.75f;

    private static readonly Color WonColor = new(0x2F, 0x8A, 0x36);

    private ComboMasterActivityChestConfig? _hot;
    /// <summary>
    /// Set by LiftLid and not taken back: it keeps a second tap from starting the routine again,
    /// stops the trembling and lets OnReloadWindow close the window.
    /// </summary>
    private bool _isOpening;

    protected override ActivityEntityBaseModel Event => Dragon;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    private static bool IsInLevel => Main.Game.IsInTinyGame();

    /// <summary>Whoever steps back from a chest that waits opens it all the same.</summary>
    public override bool OnBack()
    {
        if (_hot is not null)
            OpenChest();
        else
            Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Dragon.OpenWindow("ComboMasterHelp"));
        BindEvent(Root + "Button", _ => OnClickButton());
        for (var place = 1; place <= MostChests; place++)
        {
            // Taken afresh in each pass, because the handlers run after the loop is over: had they
            // caught place itself, they would all see 4 and ask for the same chest.
            var index = place - 1;
            BindEvent(Chests + place, chest => OnClickChest(index, chest));
        }
    }

    protected override void OnOpenWindow()
    {
        _hot = Dragon.Outcome?.Chest;
        GetItem(Root + "Close")!.SetActive(_hot is null);
        GetItem(Root + "HelpButton")!.SetActive(_hot is null);
        for (var index = 0; index < MostChests; index++)
            ShowChest(index);
        ShowWords();
        ShowDragon();
        ShowTime(Root + "Timer");
    }

    /// <summary>The player has taken what was in the chest.</summary>
    protected override void OnReloadWindow()
    {
        if (_isOpening)
            CloseWindowWithinUIMgr(destroy: true);
    }

    /// <summary>Whoever has won all chests may look at them, and one that waits is opened whatever the clock says.</summary>
    protected override void OnEventEnded()
    {
        if (_hot is null && !IsInLevel && !Dragon.DoesAllChestOpened)
            TellEnd();
    }

    private void ShowChest(int index)
    {
        // Places in the scene count from 1, chests from 0. With two chests the third place is
        // hidden, and a fourth chest would have no place.
        var place = GetItem(Chests + (index + 1))!;
        place.SetActive(index < Dragon.Chests.Count);
        if (index >= Dragon.Chests.Count)
            return;
        var chest = Dragon.Chests[index];
        var isWon = Dragon.IsChestOpened(index);

        // An empty one gives way to no finger, nor does any other while one waits to be opened.
        place.Get<Button>()!.Enabled = _hot is null ? !isWon : chest == _hot;
        // A waiting chest is drawn closed even if it counts as opened, so that LiftLid still has a
        // lid to lift.
        place.Find("Lid/Chest")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(Dragon.GetChestPicture(chest, isWon && chest != _hot), Name);
        var spoons = place.Find("Spoons/Text")!.Get<Label>()!;
        // Capped at the target: 7 spoons at a chest that needs 5 read "5 / 5".
        spoons.Text = $"{Math.Min(Dragon.SpoonCount, chest.SpoonTarget)} / {chest.SpoonTarget}";
        if (isWon)
            spoons.Color = WonColor;
        place.Find("Spoons/Done")!.SetActive(isWon);
        if (chest == _hot)
            Object.After(SecondsUntilHot, () => Heat(place));
    }

    /// <summary>The fire has reached it.</summary>
    private void Heat(SceneObject chest)
    {
        // This runs 0.75 seconds after the window was filled. By then the player may have opened
        // the chest, and "tremble" would cut into "open".
        if (!_isOpening)
            chest.Get<Animator>()!.Play("tremble");
    }

    private void ShowWords()
    {
        var isAll = Dragon.DoesAllChestOpened;
        // The order matters: a waiting chest comes first, also when all chests count as opened.
        var (words, button) = (_hot, isAll) switch
        {
            ({ }, _) => ("&key.UI_combomaster_hot", "&key.UI_combomaster_open"),
            (_, true) => ("&key.UI_combomaster_all", "&key.UI_combomaster_great"),
            _ => (NextSpoonText, IsInLevel ? "&key.UI_help_done" : "&key.UI_button_play"),
        };
        GetItem<Label>(Root + "Bubble/Text")!.Text = words;
        GetItem<Label>(Root + "Button/Text")!.Text = button;
    }

    private static string NextSpoonText
    {
        get
        {
            // Inside a level the hint is about the level being played; otherwise, or while there
            // is no level collection, about the next one.
            var level = IsInLevel && Main.Game.GetTinyGame().LvCollection is { } running ? running.LevelId : Dragon.GetNextLevel();
            var target = Dragon.GetTargetComboCount(level);
            return target == 0 ? "&key.UI_combomaster_no_spoon"
                : Texts.Get("&key.UI_combomaster_next", target);
        }
    }

    /// <summary>He sleeps when nothing is left to be opened.</summary>
    private void ShowDragon()
    {
        var isAsleep = _hot is null && Dragon.DoesAllChestOpened;
        GetItem(Root + "Hearth/Dragon/Awake")!.SetActive(!isAsleep);
        GetItem(Root + "Hearth/Dragon/Asleep")!.SetActive(isAsleep);
        GetItem(Root + "Fire")!.SetActive(!isAsleep);
        if (!isAsleep)
            DragonFire.Breathe(GetItem(Root + "Fire")!, FindReach());
    }

    /// <summary>As far as the last spoon, on the way from one chest to the next.</summary>
    private float FindReach()
    {
        var mouth = GetItem(Root + "Fire")!.Transform.AnchoredPosition.X;
        var (spoons, reach) = (0, ShortestFire);
        for (var index = 0; index < Math.Min(MostChests, Dragon.Chests.Count); index++)
        {
            var target = Dragon.Chests[index].SpoonTarget;
            var place = GetItem(Chests + (index + 1))!.Transform.AnchoredPosition.X - mouth;
            // With targets 3 and 8 at distances 200 and 400, 5 spoons are 2 of the 5 steps between
            // them, so the fire reaches 280. The divisor is above 0, because the spoons have
            // reached the earlier target but not this one. Without the cast, whole-number division
            // would give 0 and hold the fire at the earlier chest.
            if (Dragon.SpoonCount < target)
                return float.Lerp(reach, place, (float)(Dragon.SpoonCount - spoons) / (target - spoons));
            (spoons, reach) = (target, place);
        }

        // Beyond the last chest shown the fire goes no further; with no chests it stays at its
        // shortest.
        return reach;
    }

    private void OnClickChest(int index, SceneObject place)
    {
        var chest = Dragon.Chests[index];
        if (chest == _hot)
        {
            OpenChest();
            return;
        }

        Dragon.Report(OpsEventAction.ViewReward, $"{Dragon.SpoonCount}", $"{chest.Id}");
        var tip = Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) as TipRewardController;
        tip?.ShowTipMsg(chest.Rewards, place.Find("Lid/Chest")!);
    }

    private void OnClickButton()
    {
        if (_hot is not null)
            OpenChest();
        else if (Dragon.DoesAllChestOpened || IsInLevel)
            Close();
        else
            Close(static () => Dragon.Play("main", orAny: true));
    }

    private void OpenChest()
    {
        // Callers make sure that a chest waits, so _hot is not null here.
        if (!_isOpening)
            StartRoutine(LiftLid(_hot!));
    }

    private IEnumerator<Wait?> LiftLid(ComboMasterActivityChestConfig chest)
    {
        _isOpening = true;
        var index = Dragon.Chests.TakeWhile(other => other != chest).Count();
        var place = GetItem(Chests + (index + 1))!;
        GetItem(Root + "Button")!.SetActive(false);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_combomaster_openbox);
        place.Find("Lid/Chest")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(Dragon.GetChestPicture(chest, isOpen: true), Name);
        place.Get<Animator>()!.Play("open");
        yield return Wait.Seconds(SecondsOfLid);
        Dragon.SetChestSeen();
        GetItem("Root")!.SetActive(false);
        // Until now this window is only hidden, and OnReloadWindow closes it later. If the reward
        // window does not open, there is nothing to come back from, so it closes at once.
        if (ComboMasterChestController.Open(chest) is null)
            CloseWindowWithinUIMgr(destroy: true);
    }
}
