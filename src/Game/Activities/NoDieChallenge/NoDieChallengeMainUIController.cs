using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data;
using Quillo.Game.World;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Around the map: the ways back and on, the tickets, and how long the trail is open.</summary>
public sealed class NoDieChallengeMainUIController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent("Back", static _ => Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm()));
        BindEvent("Help", static _ => Trail.OpenWindow("NoDieChallengeHelp"));
        BindEvent("PlayButton", static _ => PlayNext());
        GetItem("Tickets")!.Add<NoDieChallengeEnergyButtonController>();
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        ShowTime("Timer");
        var next = Trail.GetRecommendLevelId();
        GetItem("PlayButton")!.SetActive(Trail.IsActivityOpened && next > 0);
        GetItem<Label>("PlayButton/Text")!.Text = Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_levelstart_level_empty") + next;
    }

    /// <summary>The map stays; whoever taps on it reads that the trail is closed.</summary>
    protected override void OnEventEnded() => GetItem("PlayButton")!.SetActive(false);

    private static void PlayNext()
    {
        if (Trail.GetChallengeLevelModel(Trail.GetRecommendLevelId()) is { } level)
            NoDieChallengeStartUIController.Open(level);
    }
}
