/*
 * Checks when StorySubSystem lets a talk begin and what remains after one is cut off. Script
 * commands bring the game to the wanted state, and between them the tests call the story system
 * directly or mark a talk as heard in the save.
 */
using Quillo.Game.Data;
using Quillo.Game.Home.Stories;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Home;

public sealed class TalkOrderTests : HomeTest
{
    private const int JunoComes = 1000131;
    private const int NeighbourCannotSleep = 1000106;
    private const string Pans = "1501";

    /// <summary>Who improves the pans in the first minutes has not met the carpenter. The next step brings her talk.</summary>
    [Fact]
    public void A_talk_waits_until_its_speaker_is_known()
    {
        var stories = GlobalSystem<StorySubSystem>.Instance;
        Play("guides on");
        Assert.False(stories.StartTamselStory(TamselStoryType.UpgradeCook, Pans, onDialogExit: null));
        // This entry is all that changes between the refusal above and the consent below, so the
        // pans' talk depends on it.
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().DialogData.FinishedDialog[$"{JunoComes}"] = JunoComes;
        Assert.True(stories.IfCanStartTamselStory(TamselStoryType.UpgradeCook, Pans));
        Assert.True(stories.StartTamselStory(TamselStoryType.UpgradeCook, Pans, onDialogExit: null));
    }

    [Fact]
    public void Whoever_heard_the_level_speaks_also_when_it_was_not_won()
    {
        Play("reach 1041\nlevel 1041\nwait 150\nguides on");
        // The level was entered but no command won it. The video and the story that the next
        // script skips come up after this call.
        Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm());
        Play("until UICGVideo/SkipButton\nwait 30\nkey Escape\nuntil UIStory\nwait 60\nkey Escape");
        Assert.True(GlobalSystem<StorySubSystem>.Instance.IsStoryFinished(NeighbourCannotSleep));
    }

    /// <summary>The save of another device may come in at any time, and leads back to the front.</summary>
    [Fact]
    public void After_an_interrupted_talk_the_home_opens_its_windows_again()
    {
        Play("guides on");
        Assert.True(GlobalSystem<StorySubSystem>.Instance.StartDialog(JunoComes, onDialogExit: null));
        Play("wait 60");
        // The talk is still open here. Nothing it holds may survive the way through the login, or
        // IsHomeFree would stay false and block the home's windows.
        CookingDataUtils.BackToLogin();
        Play("until Login/PlayButton\nguides off\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton\nwait 120");
        Assert.True(PopVisit.IsHomeFree());
    }
}
