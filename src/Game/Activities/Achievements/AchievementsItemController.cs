using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.Achievements;

/// <summary>One achievement with its stars.</summary>
public sealed class AchievementsItemController : Behaviour
{
    private const int Stars = 3;

    /// <summary>Shows an achievement whose next star was just reached.</summary>
    public void SetData(string id)
    {
        var model = Manager<AchievementModel>.Instance;
        var (progress, needed, stars) = model.GetProgress(id);
        Object.Find("Desc")!.Get<Label>()!.Text =
            Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat(model.GetConfig(id)!.Desc, $"{needed}");
        Object.Find("Slider")!.Get<ProgressBar>()!.Value = needed > 0 ? (float)progress / needed : 0;
        Object.Find("Slider/Number")!.Get<Label>()!.Text = $"{progress}/{needed}";
        for (var star = 1; star <= Stars; star++)
            Object.Find($"star/star{star}/star")!.SetActive(star <= stars + 1);
    }
}
