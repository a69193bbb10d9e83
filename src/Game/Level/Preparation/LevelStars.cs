/*
 * Refresh writes the title and then picks one of two groups by the state of the level: the extra
 * group for Reunlock, the star states for everything else. The three stars are filled in only from
 * Normal to Star3. Each Star finds its own objects by its number and shows either the won look or
 * the reward still to be had.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Preparation;

/// <summary>The name of a level, its stars, and what the missing ones pay.</summary>
public sealed class LevelStars(SceneObject area)
{
    private readonly SceneObject _normal = area.FindDeep("__Normal")!;
    /// <summary>
    /// The objects are numbered from 1 to 3, while Refresh counts sublevels from 0, so _stars[0] is
    /// the star with number 1.
    /// </summary>
    private readonly Star[] _stars = [.. Enumerable.Range(1, 3).Select(number => new Star(area, number))];

    public void Refresh(LevelStartModel model)
    {
        var word = Texts.Get("&key.UI_levelstart_level_empty");
        area.Find("TitleText")!.Get<Label>()!.Text = $"{word}{model.LevelIdx}-{model.SubLevelIdx}";
        var state = model.TheLevelModel.LevelState;
        area.Find("LevelExtraGroup")!.SetActive(state == LevelState.Reunlock);
        area.Find("LevelStarStates")!.SetActive(state != LevelState.Reunlock);
        var isNormal = state is >= LevelState.Normal and <= LevelState.Star3;
        _normal.SetActive(isNormal);
        area.Find("DoubleRewardLabel")!.SetActive(isNormal && Manager<FSModel>.Instance.IsCurrentFSOpenNow);
        // The states from Normal upwards count the stars won. At Normal + 2, indexes 0 and 1 are
        // won and index 2 is not. In other states the loop doesn't run, as _normal is hidden.
        for (var i = 0; isNormal && i < _stars.Length; i++)
            _stars[i].Show(state > LevelState.Normal + i, model.TheLevelModel.GetSublevelConfig(i));
    }

    /// <summary>A star with the gems and the key that it pays, or the money of the Food Street.</summary>
    private sealed class Star(SceneObject area, int number)
    {
        private readonly SceneObject _won = area.FindDeep($"__Star_{number}")!;
        private readonly SceneObject _doing = area.FindDeep($"__DoingLevelInfoCell_{number}")!;
        private readonly SceneObject _toDo = area.FindDeep($"__ToDoLevelInfoCell_{number}")!;
        private readonly SceneObject _gem = area.FindDeep($"__NormalGem_{number}")!;
        private readonly SceneObject _key = area.FindDeep($"__Key{number}")!;

        public void Show(bool isWon, CopyConfig level)
        {
            _won.SetActive(isWon);
            _doing.SetActive(isWon);
            _toDo.SetActive(!isWon);
            _gem.SetActive(!isWon);
            // The key needs both: a star still missing and a level whose config gives a fragment.
            _key.SetActive(!isWon && level.UnlockFragment > 0);
            var street = Manager<FSModel>.Instance;
            _gem.Find($"__NormalText{number}")!.Get<Label>()!.Text = $"{(street.IsInFSHome ? street.UsualPayOf(level) : level.BonusDiamond)}";
            if (street.IsInFSHome)
                _gem.Find($"__NormalGem{number}")!.Get<Image>()!.Sprite = GlobalSystem<UserData>.Instance.GetResourceIcon(street.GetCurrentFSCurrencyId());
        }
    }
}
