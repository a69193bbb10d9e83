using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Celebrates what an event has brought: a box shakes, springs open, and all that was in it jumps out. The player has it
/// already, unless <see cref="Pay"/> gives it; when they go on, it flies to where it is kept. Its template holds an EventReward.
/// </summary>
public abstract class EventRewardWindow : EventWindow
{
    /// <summary>What a window has room for.</summary>
    public const int MostRewards = 7;

    private const float FlySeconds = 1.2f;
    private const float RoomForPrizes = 2.6f;

    /// <summary>Numbers stay legible, and seven prizes still fit a narrow screen.</summary>
    private const float SmallestPrize = 0.55f;
    private const float ShakeSeconds = 0.4f;
    private const float BetweenPrizes = 0.08f;
    private const float JumpSeconds = 0.5f;

    /// <summary>In tenths of the screen's height.</summary>
    private const float JumpHeight = 1.6f;

    /// <summary>Where the box opens, from the middle of the window.</summary>
    private static readonly Vector2 BoxMouth = new(0, -170);

    /// <summary>Up to <see cref="MostRewards"/>.</summary>
    public IReadOnlyList<(int Id, int Count)> Rewards { get; set; } = [];

    public override bool OnBack()
    {
        Take();
        return true;
    }

    /// <summary>What is heard when the box opens.</summary>
    protected virtual string OpeningSound => SfxNameConst.box_open;

    protected override void PrivateAwake() => BindEvent("Root", _ => Take());

    protected override void OnOpenWindow()
    {
        var row = GetItem(Root + "Prizes")!;
        RewardCells.ShowAll(row, Rewards);
        row.Transform.Scale = new Vector2(Math.Clamp(RoomForPrizes / Math.Max(Rewards.Count, 1), SmallestPrize, 1));
        foreach (var prize in row.Children)
            prize.Find("Icon")!.Alpha = prize.Find("Text")!.Alpha = 0;
        Object.After(ShakeSeconds, () => ThrowOut(row.Children.Where(static prize => prize.ActiveSelf)));
    }

    /// <summary>It rattles first.</summary>
    protected override void OpenWindowAudio() => Play(SfxNameConst.panel_in);

    /// <summary>Gives a PrizeBox its two pictures.</summary>
    protected void ShowBox(string path, Sprite? shut, Sprite? open)
    {
        GetItem<Image>($"{Root}{path}/Shut")!.Sprite = shut;
        GetItem<Image>($"{Root}{path}/Open")!.Sprite = open;
    }

    /// <summary>Gives the player what they see, if nobody has yet.</summary>
    protected virtual void Pay()
    {
    }

    private static void Play(string sound) => Manager<AudioManager>.Instance.PlaySound(sound);

    private void ThrowOut(IEnumerable<SceneObject> prizes)
    {
        Play(OpeningSound);
        Play(SfxNameConst.general_reward);
        var later = 0f;
        foreach (var prize in prizes)
        {
            Object.After(later, () => Jump(prize));
            later += BetweenPrizes;
        }
    }

    /// <summary>A prize comes flying out of the box to its place, and is counted there.</summary>
    private void Jump(SceneObject prize)
    {
        var icon = prize.Find("Icon")!;
        var place = icon.Transform.Position;
        icon.Transform.Position = GetItem("Root")!.Transform.ToWorld(BoxMouth);
        icon.Alpha = 1;
        icon.Transform.Squeeze = 0.3f;
        icon.Transform.SqueezeTo(1, JumpSeconds);
        icon.Transform.MoveInArcTo(place, JumpHeight, JumpSeconds).Then(() =>
        {
            var count = prize.Find("Text")!;
            count.Alpha = 1;
            count.Transform.Squeeze = 1.4f;
            count.Transform.SqueezeTo(1, BetweenPrizes * 2);
        });
        Play(SfxNameConst.sfx_combomaster_pop);
    }

    private void Take()
    {
        var places = GetItem(Root + "Prizes")!.Children.Select(static prize => prize.Transform.Position).ToList();
        Close(() =>
        {
            Pay();
            for (var i = 0; i < Rewards.Count; i++)
                Manager<EffectManager>.Instance.FlyReward(Rewards[i].Id, Rewards[i].Count, places[Math.Min(i, places.Count - 1)], FlySeconds);
            Closed?.Invoke();
        });
    }
}
