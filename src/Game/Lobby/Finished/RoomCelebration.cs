using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Home.Stories;
using Quillo.Game.Lobby.Window;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Rewards;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Finished;

/// <summary>
/// What follows the last piece of a room: its talk, the show of how it came to be, the reward, a photo and the next door.
/// The save knows which steps are done, so that who quits in between goes on there.
/// </summary>
internal sealed class RoomCelebration(UIDecorationMainController home, RoomShow show)
{
    private static StorySubSystem Stories => GlobalSystem<StorySubSystem>.Instance;

    public IEnumerator<Wait?> Run(RoomLevel level)
    {
        // The home's window may just be opening, and a talk closes it; when it opens again, this begins anew.
        yield return Wait.Frame;
        if (Stories.StartDialog(level.FirstFinishDialog, HomeGuides.ReturnHome))
            yield break;

        if (!level.IsWatchedFinishShow && GlobalSystem<RoomManager>.Instance.GetCurrentRoom() is { } room)
        {
            yield return Wait.For(home.StartRoutine(show.Play(room)));
            level.SetWatchFinishShow();
        }

        if (level.IsRewarded)
        {
            ShowPhoto(level);
            yield break;
        }

        level.SetRewarded();
        Reward(level, () => ShowPhoto(level));
    }

    /// <summary>Gives the room's reward, and notes nothing: what follows it depends on whether the player has had it.</summary>
    /// <param name="level">The room.</param>
    /// <param name="closed">Runs when the player has seen it.</param>
    public static void Reward(RoomLevel level, Action? closed)
    {
        CurrencyUtils.Show(true, true, true);
        UIPublicRewardController.Show(
            new RewardWindowData(RewardViewType.Best, RoomRewards.Grant(level)) { HideCurrencyFinish = true },
            closed);
    }

    private void ShowPhoto(RoomLevel level) =>
        UIFinishedRoomSaveShareController.Open(() => GoOnToNextRoom(level));

    /// <summary>The room says good-bye, and the map shows the next door.</summary>
    private void GoOnToNextRoom(RoomLevel level) => Stories.StartDialog(FarewellOf(level), () =>
    {
        level.EndCelebration();
        if (Manager<FSModel>.Instance.IsInFSHome)
        {
            HomeGuides.ReturnHome();
            home.ShowRoomInfo(true);
            HomeStreet.AnnounceNext(level.GetID());
            return;
        }

        GlobalSystem<LevelManager>.Instance.OpenRoomAfter(level.GetID());
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_HOUSE_MAP);
        Main.Game.ChangeState(StateChapterMap.Instance());
    });

    private static int FarewellOf(RoomLevel level) => Manager<FSModel>.Instance.IsInFSHome
        ? Manager<FSModel>.Instance.GetFarewellDialog(GlobalSystem<LevelManager>.Instance.GetChapterIdByRoomId(level.GetID()))
        : level.FirstAfterShowDialog;
}
