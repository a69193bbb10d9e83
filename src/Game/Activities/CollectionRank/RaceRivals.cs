using Quillo.Engine;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The neighbours in a race. They find something every hour; hours in which nobody played are made up for later.</summary>
internal sealed class RaceRivals(CollectionRankTables tables, StorageDictionary<string, StorageCookCollectionRankActivityRobot> rivals)
{
    private const long Hour = 3_600_000;
    private const int HoursOfDay = 24;

    /// <summary>No race is longer. What is left after this many hours waits for the next time.</summary>
    private const int MostHours = 721;

    /// <summary>Sends them to the start, unless they are on their way already.</summary>
    public void Start(long time)
    {
        if (rivals.Count > 0)
            return;
        if (tables.Robot.Count == 0 || tables.RobotBehavior.Count == 0)
        {
            Stage.Current.Log.Error("CollectionRankActivity config is error !");
            return;
        }

        var wanted = tables.RobotBehavior.Sum(static behavior => Math.Max(0, behavior.Number));
        if (wanted > tables.Robot.Count)
            Stage.Current.Log.Error($"CollectionRankActivity config is error ! {wanted} rivals are wanted, but there are only {tables.Robot.Count}.");
        var ids = new Queue<int>(CommonUtils.GenerateRandom(Math.Min(wanted, tables.Robot.Count), 1, tables.Robot.Count + 1));
        for (var row = 0; row < tables.RobotBehavior.Count; row++)
        {
            for (var i = 0; i < tables.RobotBehavior[row].Number && ids.TryDequeue(out var id); i++)
            {
                rivals[$"{id}"] = new StorageCookCollectionRankActivityRobot
                {
                    UserId = id,
                    BehaviorId = row + 1,
                    LastAddScoreTimeStamp = time,
                    Score = tables.RobotBehavior[row].DrawStart(),
                };
            }
        }
    }

    /// <summary>Gives them what they have found since the last time.</summary>
    /// <param name="until">Milliseconds since 1970. Hours that begin later do not count.</param>
    public void Advance(long until)
    {
        foreach (var (_, rival) in rivals)
        {
            if (tables.RobotBehavior.ElementAtOrDefault(rival.BehaviorId - 1) is { } behavior)
                Advance(rival, behavior, until);
        }
    }

    private static void Advance(StorageCookCollectionRankActivityRobot rival, RobotBehaviorConfig behavior, long until)
    {
        var hour = (rival.LastAddScoreTimeStamp / Hour) + 1;
        for (var step = 0; step < MostHours; step++, hour++)
        {
            if (hour * Hour >= until)
                return;
            rival.LastAddScoreTimeStamp = hour * Hour;
            var hourOfDay = (int)(hour % HoursOfDay);
            var gain = Math.Min(behavior.DrawGain(hourOfDay), behavior.Max - rival.AddScoreOneDay);
            if (gain > 0)
            {
                rival.Score += gain;
                rival.AddScoreOneDay += gain;
            }

            if (hourOfDay == HoursOfDay - 1)
                rival.AddScoreOneDay = 0;
        }

        Stage.Current.Log.Error("Can the race last longer than a month?");
    }
}
