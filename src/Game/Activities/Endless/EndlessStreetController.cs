using Quillo.Game.Ads;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>
/// The street by night, where the evening begins and ends. Once a day the owl greets the player there. It is opened with
/// whether the player wants to see the ranks.
/// </summary>
public sealed class EndlessStreetController : UIWindowController
{
    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>The player wants to see how they have done.</summary>
    public bool ShowRanks { get; set; }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        Object.Add<ClipAfterBreak>();
    }

    protected override void OnOpenWindow()
    {
        Manager<AudioManager>.Instance.PlayMusic($"bgm_map{Evening.LevelConfig!.MapId}", goesOn: true);
        if (Evening.TellWhenOver())
            return;
        if (!Evening.IsTalkDue || !Evening.OpenWindow("EndlessTalk", () => Evening.OpenBoard(ShowRanks)))
            Evening.OpenBoard(ShowRanks);
    }
}
