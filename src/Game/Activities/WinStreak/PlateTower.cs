using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>The penguin with his tower: a plate for each win, and the boosts on top when it is high enough.</summary>
public sealed class PlateTower : Behaviour
{
    private const int MostPlates = 3;
    private const float SecondsBetweenPlates = 0.32f;
    private const float SecondsUntilLanding = 0.24f;
    private const float SecondsToFall = 0.9f;

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    private SceneObject Boosts => Object.Find("Boosts")!;

    /// <param name="wins">Levels won in a row.</param>
    public void Show(int wins)
    {
        var plates = PlatesFor(wins);
        for (var plate = 1; plate <= MostPlates; plate++)
            Plate(plate).SetActive(plate <= plates);
        Object.Find("Next")!.SetActive(plates < MostPlates);
        Object.Find("Next")!.Transform.AnchoredPosition = Plate(Math.Min(plates + 1, MostPlates)).Transform.AnchoredPosition;
        Boosts.SetActive(wins >= Streak.MinWinLevelAmount);
        Streak.ShowBoosts(Boosts);
    }

    /// <summary>A plate lands on top, for one more win.</summary>
    public IEnumerator<Wait?> Drop(int wins)
    {
        var plate = Plate(PlatesFor(wins));
        if (!plate.ActiveSelf)
        {
            Object.Find("Next")!.SetActive(false);
            plate.SetActive(true);
            plate.Find("Fall")!.Get<Animator>()!.Play("drop");
            yield return Wait.Seconds(SecondsUntilLanding);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_plate_lands);
            Play("dip");
            yield return Wait.Seconds(SecondsBetweenPlates);
        }

        Show(wins);
    }

    /// <summary>The streak is broken, and so is all of this.</summary>
    public IEnumerator<Wait?> Fall()
    {
        Boosts.SetActive(false);
        Object.Find("Next")!.SetActive(false);
        Play("fall");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_plates_fall);
        yield return Wait.Seconds(SecondsToFall);
        Play("ready");
        Show(0);
    }

    /// <summary>However many wins the event asks for, the last of them completes the tower.</summary>
    private static int PlatesFor(int wins) =>
        wins >= Streak.MinWinLevelAmount ? MostPlates : Math.Min(wins, MostPlates - 1);

    private SceneObject Plate(int number) => Object.Find($"Plate{number}")!;

    private void Play(string clip) => Object.Get<Animator>()!.Play(clip);
}
