using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Activities.Endless;

/// <summary>The picture of an evening, or of a place in the ranks, as others get to see it.</summary>
public sealed class EndlessShareShowController : Behaviour
{
    /// <param name="percent">The share of cooks that do worse; 0 is kept quiet.</param>
    /// <param name="score">Of the evening.</param>
    /// <param name="isRecord">The player has never done better.</param>
    public void SetScoreData(int percent, int score, bool isRecord)
    {
        var board = Show("DefeatSbGroup", isRecord);
        board.Find("Score")!.Get<Label>()!.Text = Utils.FormatNumber(score);
        board.Find("Percent")!.SetActive(percent > 0);
        board.Find("Percent")!.Get<Label>()!.Text = Texts.Get("&key.UI_endless_victory_defeat_2", percent);
    }

    public void SetRankData(int rank)
    {
        var board = Show("RankingGroup", isRecord: false);
        board.Find("Medal")!.Get<Image>()!.Sprite = EndlessActivityModel.MedalOf(rank);
        board.Find("Text")!.Get<Label>()!.Text = Texts.Get("&key.UI_endless_finish_ranking", rank);
    }

    private SceneObject Show(string group, bool isRecord)
    {
        foreach (var other in new[] { "DefeatSbGroup", "RankingGroup" })
            Object.Find(other)!.SetActive(other == group);
        Object.Find("Record")!.SetActive(isRecord);
        return Object.Find(group)!;
    }
}
