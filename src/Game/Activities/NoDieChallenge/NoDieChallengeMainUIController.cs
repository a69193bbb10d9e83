using System.Numerics;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Around the map: the ways back and on, the tickets, and how long the trail is open.</summary>
public sealed class NoDieChallengeMainUIController : EventWindow
{
    public const string Path = "NoDieChallenge/NoDieChallengeMainUI";

    private const float FlightSeconds = 0.6f;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>Flies tickets, which the player holds already, to their counter.</summary>
    /// <param name="from">A place in the world.</param>
    /// <param name="count">How many.</param>
    public void FlyTickets(Vector2 from, int count) => Manager<EffectManager>.Instance.FlySprite(
        Stage.Assets.Sprite("NoDieChallengeAtlas/ticket", nameof(NoDieChallengeMainUIController)),
        from,
        GetItem("Tickets/Icon")!.Transform.Position,
        FlightSeconds,
        count);

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent("Back", static _ => Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm()));
        BindEvent("Help", static _ => Trail.OpenWindow("NoDieChallengeHelp"));
        BindEvent("PlayButton", static _ => PlayNext());
        GetItem("Tickets")!.Add<NoDieChallengeEnergyButtonController>();
    }

    protected override void OnOpenWindow()
    {
        ShowTime("Timer");
        var next = Trail.GetRecommendLevelId();
        GetItem<Label>("PlayButton/Text")!.Text = NoDieChallengeStartUIController.TitleOf(next);
        Manager<SecondClock>.Instance.Follow(Object, () => GetItem("PlayButton")!.SetActive(Trail.IsActivityOpened && next > 0));
    }

    /// <summary>The map stays, but the player reads that the trail is closed.</summary>
    protected override void OnEventEnded()
    {
        if (!GetItem("Timer")!.ActiveSelf || Manager<UIManager>.Instance.IsVeiled(this))
            return;
        GetItem("Timer")!.SetActive(false);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = EndText, HasCloseButton = false });
    }

    private static void PlayNext()
    {
        if (Trail.GetChallengeLevelModel(Trail.GetRecommendLevelId()) is { } level)
            NoDieChallengeStartUIController.Open(level);
    }
}
