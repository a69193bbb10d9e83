using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Preparation;

/// <summary>All stars of a level are won: the player is led to one that pays once more.</summary>
public sealed class LevelFindJobStateView
{
    private readonly SceneObject _panel;
    private LevelModel _model = null!;

    public LevelFindJobStateView(SceneObject panel)
    {
        _panel = panel;
        panel.Find("ShowRewardGroup/FindButton")!.Get<Button>()!.Clicked += OnBtnFindJob;
    }

    public void SetActive(bool active) => _panel.SetActive(active);

    public void Refresh(LevelModel model)
    {
        _model = model;
        var word = Texts.Get("&key.UI_levelstart_level_empty");
        _panel.Find("TitleText")!.Get<Label>()!.Text = $"{word}{model.Idx}";
    }

    private void OnBtnFindJob()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        RestaurantUtils.FindExtraLevel(_model);
    }
}
