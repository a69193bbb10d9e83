using Quillo.Game.Home.Stories;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Home;

public sealed class TalkOrderTests : HomeTest
{
    private const int JunoComes = 1000131;
    private const string Pans = "1501";

    /// <summary>Who improves the pans in the first minutes has not met the carpenter. The next step brings her talk.</summary>
    [Fact]
    public void A_talk_waits_until_its_speaker_is_known()
    {
        var stories = GlobalSystem<StorySubSystem>.Instance;
        Play("guides on");
        Assert.False(stories.StartTamselStory(TamselStoryType.UpgradeCook, Pans, onDialogExit: null));
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().DialogData.FinishedDialog[$"{JunoComes}"] = JunoComes;
        Assert.True(stories.IfCanStartTamselStory(TamselStoryType.UpgradeCook, Pans));
        Assert.True(stories.StartTamselStory(TamselStoryType.UpgradeCook, Pans, onDialogExit: null));
    }
}
