using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Preparation;

/// <summary>All stars of a level are won: the player is led to one that pays once more, or else to the next level.</summary>
public sealed class LevelFindJobStateView
{
    private const string Group = "ShowRewardGroup";
    private const string Button = Group + "/FindButton";

    private readonly SceneObject _panel;
    private LevelModel? _extra;

    public LevelFindJobStateView(SceneObject panel)
    {
        _panel = panel;
        panel.Find(Button)!.Get<Button>()!.Clicked += OnBtnFindJob;
    }

    public void SetActive(bool active) => _panel.SetActive(active);

    public void Refresh(LevelModel model)
    {
        var word = Texts.Get("&key.UI_levelstart_level_empty");
        _panel.Find("TitleText")!.Get<Label>()!.Text = $"{word}{model.Idx}";
        _extra = RestaurantUtils.FindExtraLevel(model);
        var hasExtra = _extra is not null;
        _panel.Find("Hint")?.SetActive(hasExtra);
        _panel.Find(Group)!.SetActive(hasExtra || LevelRoad.Next is not null);
        _panel.Find(Button + "/Plate")!.SetActive(hasExtra);
        _panel.Find(Button + "/Arrows")!.SetActive(hasExtra);
        _panel.Find(Button + "/Text")!.SetActive(hasExtra);
        _panel.Find(Button + "/Next")!.SetActive(!hasExtra);
    }

    private void OnBtnFindJob()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (_extra is null)
            RestaurantUtils.FindLevelNewest();
        else
            RestaurantUtils.OnLevelFound(Manager<ClientMgr>.Instance.WorldController, _extra);
    }
}
