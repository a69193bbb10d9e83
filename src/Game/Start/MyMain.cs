using Quillo.Game.Popups;
using Quillo.Game.Popups.Reminders;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Start;

/// <summary>The root of this game. It also hears what the player has answered in windows that the platform itself shows.</summary>
public sealed class MyMain : Main, IPrivacyResponsor
{
    /// <summary>The platform opens the store's page by itself.</summary>
    public void RateUsNow()
    {
    }

    public void LaterOneDay() => AskForRatingAt(TimeUtils.LocalNow.AddDays(1));

    public void LaterOneMonth() => AskForRatingAt(TimeUtils.LocalNow.AddMonths(1));

    public override void OnQuit() => Manager<NotificationManager>.Instance.PushLocalNotifications();

    protected override States.Game CreateGame() => new MyGame();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Manager<NotificationManager>.Instance.ClearNotifications();
    }

    private static void AskForRatingAt(DateTime time) =>
        GlobalSystem<PopupSubSystem>.Instance.SetNextPopupTime(PopupType.RateUs, time);
}
