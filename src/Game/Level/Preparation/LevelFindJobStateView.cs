/*
 * Refresh looks up another level that still pays and keeps it in _extra. The button's handler
 * reads that field only when tapped, so a tap leads to the level found at the last Refresh, not to
 * a newly searched one. If none was found, the tap opens a notice whose confirmation goes to the
 * newest level.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Preparation;

/// <summary>All stars of a level are won: the player may look for one that pays once more.</summary>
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

        // The button leads somewhere in any case.
        var isAnythingLeft = _extra is not null || LevelRoad.Next is not null;
        // Without a paying level and without a next one on the road, the group goes and takes the
        // button with it, so a tap needs no third case. The hint may be absent from the panel, but
        // the group must exist.
        _panel.Find("Hint")?.SetActive(isAnythingLeft);
        _panel.Find(Group)!.SetActive(isAnythingLeft);
    }

    private void OnBtnFindJob()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (_extra is null)
            TellThatNonePays();
        else
            RestaurantUtils.OnLevelFound(Manager<ClientMgr>.Instance.WorldController, _extra);
    }

    private static void TellThatNonePays() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = "&key.UI_game_level_tips_1",
        OKButtonText = "&key.UI_gallery_go_level",
        OKCallback = static () => RestaurantUtils.FindLevelNewest(),
    });
}
