/*
 * Shows a level's title and its three stars on the level start screen. Refresh takes a
 * LevelStartModel, chooses by the level's state which group is visible, and passes each Star the
 * sublevel config with the same index. A Star then shows itself as won, or as missing with the
 * gems and key it still pays. Nothing is kept between calls, so Refresh has to run again after the
 * state changes.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.UI.Views;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World.Levels.Start;

/// <summary>The name of a level, its stars, and what the missing ones pay.</summary>
public sealed class LevelStars(SceneObject area, LevelPropertyView view)
{
    private readonly Star[] _stars =
    [
        new(view.__Star_1, view.__DoingLevelInfoCell_1, view.__ToDoLevelInfoCell_1, view.__NormalGem_1, view.__NormalText1Label, view.__Key1),
        new(view.__Star_2, view.__DoingLevelInfoCell_2, view.__ToDoLevelInfoCell_2, view.__NormalGem_2, view.__NormalText2Label, view.__Key2),
        new(view.__Star_3, view.__DoingLevelInfoCell_3, view.__ToDoLevelInfoCell_3, view.__NormalGem_3, view.__NormalText3Label, view.__Key3),
    ];

    public void Refresh(LevelStartModel model)
    {
        var word = Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_levelstart_level_empty");
        area.Find("TitleText")!.Get<Label>()!.Text = $"{word}{model.LevelIdx}-{model.SubLevelIdx}";
        var state = model.TheLevelModel.LevelState;
        area.Find("LevelExtraGroup")!.SetActive(state == LevelState.Reunlock);
        area.Find("LevelStarStates")!.SetActive(state != LevelState.Reunlock);
        var isNormal = state is >= LevelState.Normal and <= LevelState.Star3;
        view.__Normal.SetActive(isNormal);
        // Star i is won once the state is past Normal + i, so Star2 gives won, won, missing. This
        // rests on Normal to Star3 being consecutive values. In other states the loop is skipped,
        // and the stars keep what they last showed.
        for (var i = 0; isNormal && i < _stars.Length; i++)
            _stars[i].Show(state > LevelState.Normal + i, model.TheLevelModel.GetSublevelConfig(i));
    }

    /// <summary>A star with the gems and the key that it pays.</summary>
    private sealed record Star(SceneObject Won, SceneObject Doing, SceneObject ToDo, SceneObject Gem, Label GemText, SceneObject Key)
    {
        public void Show(bool isWon, CopyConfig level)
        {
            Won.SetActive(isWon);
            Doing.SetActive(isWon);
            ToDo.SetActive(!isWon);
            Gem.SetActive(!isWon);
            GemText.Text = $"{level.BonusDiamond}";
            Key.SetActive(!isWon && level.UnlockFragment > 0);
        }
    }
}
