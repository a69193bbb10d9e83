using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.DevTools.Career;

/// <summary>Plays for days, and tells how they went: whether there is enough to do, to earn and to buy.</summary>
internal static class CareerCommands
{
    private const float LongestSitting = 15 * 60;

    /// <summary>A person plays at breakfast, at noon and in the evening.</summary>
    private static readonly TimeSpan[] Sittings = [TimeSpan.FromHours(8), TimeSpan.FromHours(12.5), TimeSpan.FromHours(20)];

    /// <summary>
    /// "career 7": plays that many days. "career 7 120 10 2" does so with a slower hand: it taps every 120 hundredths of a
    /// second, one tap in 10 comes late, and it improves the kitchen only after losing a level 2 times.
    /// </summary>
    public static IEnumerator<Wait?> Career(DriveContext context, IReadOnlyList<string> arguments)
    {
        var days = DriveContext.Int(arguments, 0);
        var diary = new CareerDiary();
        var hand = arguments.Count > 1
            ? new PlayerHand(DriveContext.Int(arguments, 1) / 100f, DriveContext.Int(arguments, 2, otherwise: 0), DriveContext.Int(arguments, 3, otherwise: 0))
            : LevelTrial.CalmHand;
        var player = new CareerPlayer(context, diary, hand);
        var time = context.Stage.Time;
        var firstDay = time.UtcNow.Date;
        CareerDiary.WriteHead(context.Output);
        for (var day = 0; day < days; day++)
        {
            diary.BeginDay(day + 1);
            foreach (var hour in Sittings)
            {
                var away = new DateTimeOffset(firstDay.AddDays(day) + hour, TimeSpan.Zero) - time.UtcNow;
                if (away > TimeSpan.Zero)
                    time.Shift += away;
                var began = time.Now;
                var sitting = player.Sit(LongestSitting);
                while (sitting.MoveNext())
                    yield return sitting.Current;
                diary.EndSitting((time.Now - began) / 60);
            }

            diary.Write(context.Output);
        }
    }
}
