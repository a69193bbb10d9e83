/*
 * Checks when reminders are handed to the system and how they become commands. The test class is
 * itself the IReminders service, set in AddServices, so what the game schedules on a pause lands
 * in _scheduled and a cancel empties it. The second test leaves the game aside and gives
 * SystemdReminders a delegate that records commands instead of running them.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Popups.Reminders;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Services.Reminders;

namespace Quillo.Game.Tests.Popups;

/// <summary>What the system is told to remind the player of while the game is closed.</summary>
public sealed class ReminderTests : HomeTest, IReminders
{
    private IReadOnlyList<Reminder> _scheduled = [];

    void IReminders.Schedule(IReadOnlyList<Reminder> reminders) => _scheduled = reminders;

    void IReminders.Cancel() => _scheduled = [];

    [Fact]
    public void Whoever_has_agreed_is_reminded_of_energy_and_on_some_evenings_until_the_game_runs_again()
    {
        // Two units short of full, so the energy reminder must be due two refills after the pause.
        // Before the player has agreed, the same pause schedules nothing.
        Manager<EnergyModel>.Instance.SetEnergy(Manager<EnergyModel>.Instance.MaxEnergy - 2);
        Stage.Pause(true);
        Assert.Empty(_scheduled);
        Stage.Pause(false);

        Play("open Common/Set\nwait 30\ntap Set/Rows/Reminders/Switch");
        Assert.Equal(1, Manager<PreferenceStore>.Instance.GetInt("Reminders"));
        Stage.Pause(true);
        var energy = Assert.Single(_scheduled, static reminder => reminder.Id == 1);
        // Five seconds of tolerance cover the game time that passes between setting the energy and
        // pausing.
        Assert.Equal(2 * Manager<EnergyModel>.Instance.RefillMilliseconds, (energy.Time - Stage.Time.UtcNow).TotalMilliseconds, 5000.0);
        Assert.Equal([2, 3, 4], _scheduled.Skip(1).Select(static reminder => reminder.Id));
        Assert.All(_scheduled.Skip(1), static reminder => Assert.Equal(19, reminder.Time.LocalDateTime.Hour));

        Stage.Pause(false);
        Assert.Empty(_scheduled);
    }

    [Fact]
    public void A_text_stays_one_word_of_the_command_whatever_is_in_it()
    {
        List<string> commands = [];
        var system = new SystemdReminders((program, arguments) =>
        {
            commands.Add(program + "|" + string.Join('|', arguments));
            return true;
        });
        // 21:00 at two hours ahead of UTC must come out as 19:00 UTC. The text begins like an
        // option, so it has to follow the lone "--", and its dollar sign is doubled because
        // systemd would otherwise expand $HOME.
        system.Schedule([new Reminder(3, new DateTimeOffset(2026, 5, 2, 21, 0, 0, TimeSpan.FromHours(2)), "--help; $HOME \"soup\"")]);
        Assert.StartsWith("systemctl|--user|--quiet|stop|quillo-reminder-1.timer|", commands[0], StringComparison.Ordinal);
        Assert.EndsWith("--unit=quillo-reminder-3|--timer-property=AccuracySec=1min|--on-calendar=2026-05-02 19:00:00 UTC|notify-send|--app-name=Quillo|--|Quillo|--help; $$HOME \"soup\"", commands[1], StringComparison.Ordinal);
    }

    protected override void AddServices() => Stage.Services.Set<IReminders>(this);
}
