/*
 * Keeps one scene object for each racer in view and moves them when the ranking is shown anew.
 * Sprint picks up to seven ranks around the player, shrinks away whoever dropped out, and lets Run
 * create or move the rest. Faces come from comparing new ranks with SeenRanks on the shared model.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The player and those around them on the lanes. Whoever has overtaken somebody laughs.</summary>
internal sealed class RaceTrack(SceneObject track)
{
    public const float SprintSeconds = 1.2f;

    private const int Places = 7;
    private const float LeaveSeconds = 0.3f;

    private readonly Dictionary<int, SceneObject> _runners = [];

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    /// <summary>Everybody runs to their place of now.</summary>
    public void Sprint(IReadOnlyList<RankData> ranks)
    {
        // With 20 racers, rank 10 gives 6 and shows ranks 7 to 13; rank 19 is held at 13 and shows
        // 14 to 20. The inner Max matters with fewer than seven racers, as Clamp throws when its
        // upper bound is below 0.
        var first = Math.Clamp(Race.GetMyRank() - 1 - (Places / 2), 0, Math.Max(0, ranks.Count - Places));
        var shown = ranks.Skip(first).Take(Places).ToList();
        foreach (var gone in _runners.Keys.Except(shown.Select(static entry => entry.UserId)).ToList())
        {
            // Forgotten before the shrinking ends, so one who comes back meanwhile gets a new
            // object.
            _runners.Remove(gone, out var runner);
            runner!.Transform.ScaleTo(0, LeaveSeconds).Then(runner.Destroy);
        }

        for (var place = 0; place < shown.Count; place++)
            Run(shown[place], rank: first + place + 1, track.Find($"Place{place + 1}")!.Transform.AnchoredPosition);
        if (_runners.TryGetValue(RankData.Player, out var player))
            player.SiblingIndex = int.MaxValue;
        // Must follow the runs, since MoodOf needs the old ranks. Racers out of view are noted
        // too.
        for (var index = 0; index < ranks.Count; index++)
            Race.SeenRanks[ranks[index].UserId] = index + 1;
    }

    private static string MoodOf(int userId, int rank)
    {
        // Who has no earlier rank counts as unchanged, and so laughs only in first place.
        var before = Race.SeenRanks.GetValueOrDefault(userId, rank);
        return rank < before || rank == 1 ? "-happy" : rank > before ? "-sad" : "";
    }

    private static void ShowName(RankData entry, SceneObject runner)
    {
        if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) is TipBoxController tip)
            tip.ShowTipMsg($"{Race.GetNameOf(entry.UserId)}: {entry.Score}", runner);
    }

    private void Run(RankData entry, int rank, Vector2 place)
    {
        if (!_runners.TryGetValue(entry.UserId, out var runner))
            _runners[entry.UserId] = runner = Enter(entry, place);
        runner.Find("Body/Head")!.Get<Image>()!.Sprite = CollectionRankActivityModel.GetRobotHeadImage(entry.UserId, MoodOf(entry.UserId, rank));
        // Set anew each time, so that a tap shows the score of the latest ranking.
        runner.Get<Button>()!.SetListener(() => ShowName(entry, runner));
        runner.Transform.MoveAnchoredTo(place, SprintSeconds, Ease.InOutQuad);
    }

    /// <summary>Comes in from the left, on the lane of their place.</summary>
    private SceneObject Enter(RankData entry, Vector2 place)
    {
        var runner = track.Find(entry.IsPlayer ? "Player" : "Runner")!.Clone(track);
        runner.Transform.AnchoredPosition = place with { X = 0 };
        runner.SetActive(true);
        return runner;
    }
}
