using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Sales;
using Quillo.Protocol;

namespace Quillo.Game.Activities.Prizes;

/// <summary>
/// What was earned waits for nobody: once an event is over, the player gets at the next homecoming what they have won in it
/// and not fetched. The save keeps each round with its table until then, however long that takes: the server may tell of
/// another round by that time, or of none. The same holds for sales of gems and for the golden spoon.
/// </summary>
public sealed class LatePrizes
{
    /// <summary>Rounds whose tables this version of the game can't read. Each is reported once.</summary>
    private readonly HashSet<string> _unreadable = [];

    private static StorageDictionary<string, StorageCookEventRound> Rounds =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.UnpaidRounds;

    /// <summary>Keeps the round that an event is in, as the server tells of it now.</summary>
    public void Keep(ResActivity round)
    {
        if (Find(round.ActivityType) is null || ((long)round.RewardEndTime <= Clock.ServerNow && !Rounds.ContainsKey(round.ActivityId)))
            return;
        if (!Rounds.TryGetValue(round.ActivityId, out var kept))
            Rounds[round.ActivityId] = kept = new StorageCookEventRound();
        (kept.Type, kept.SubType, kept.Config) = (round.ActivityType, round.ActivitySubType, round.Config);
        (kept.StartTime, kept.EndTime, kept.RewardEndTime) = (round.StartTime, round.EndTime, round.RewardEndTime);
    }

    /// <summary>The player is on the way home: rounds that have ended find out what was won in them, where that takes a while.</summary>
    public void Count()
    {
        // The save may have taken the place of another since the server has told.
        foreach (var round in Manager<ActivityList>.Instance.All.Select(static activity => activity.Told).OfType<ResActivity>())
            Keep(round);
        Visit(static _ => { });
    }

    /// <summary>Pays what ended events still owe, and tells it as windows show it.</summary>
    public IReadOnlyList<LatePrize> Pay()
    {
        var paid = new List<LatePrize>();
        Visit(activity =>
        {
            var rewards = ((IPrizeEvent)activity).PayRest();
            if (rewards.Count > 0)
                paid.Add(LatePrize.Of(activity, Sum(rewards)));
            if (activity.RewardEndTime <= Clock.ServerNow)
                Rounds.Remove(activity.ActivityId);
        });
        Stage.Current.Guard(paid, PaySales);
        Stage.Current.Guard(paid, PaySpoons);
        return [.. paid.SelectMany(static prize => prize.ByWindow())];
    }

    private static void PaySales(List<LatePrize> paid)
    {
        foreach (var sale in Manager<StoreSaleModel>.Instance.PayRest().GroupBy(static one => one.Kind, static one => (one.Id, one.Count)))
            paid.Add(new LatePrize($"&key.UI_sale_title_{sale.Key}", "LobbyAtlas/disc-sale", Sum(sale)) { Text = "&key.UI_late_sale" });
    }

    private static void PaySpoons(List<LatePrize> paid)
    {
        var fund = Manager<CookingFundModel>.Instance;
        if (fund.PayRest() is { Count: > 0 } rewards)
            paid.Add(new LatePrize("&key.UI_Cooking_Fund_Title", fund.HomeButton.Picture, rewards));
    }

    private static IReadOnlyList<(int Id, int Count)> Sum(IEnumerable<(int Id, int Count)> rewards) =>
        [.. rewards.GroupBy(static one => one.Id).Select(static same => (same.Key, same.Sum(static one => one.Count)))];

    /// <summary>Goes to all rounds that are due, one after the other. What only another version of the game can pay waits for that.</summary>
    private void Visit(Action<ActivityEntityBaseModel> settle)
    {
        foreach (var (id, round) in Rounds.Where(static round => (long)round.Value.EndTime <= Clock.ServerNow).ToList())
        {
            if (Find(round.Type ?? "") is { } activity)
                Stage.Current.Guard(activity, _ => Visit(activity, id, round, settle));
        }
    }

    /// <summary>A round whose table can't be read any more is paid by that of the event's present round, as soon as there is one.</summary>
    private void Visit(ActivityEntityBaseModel activity, string id, StorageCookEventRound round, Action<ActivityEntityBaseModel> settle)
    {
        try
        {
            activity.Revisit(Read(id, round), () => Settle(activity, settle));
        }
        catch (JsonException error)
        {
            if (_unreadable.Add(id))
                Stage.Current.Log.Error(error, $"The table of the ended round {id}");
            if (activity.Told is { } present)
                round.Config = present.Config;
        }
    }

    private static void Settle(ActivityEntityBaseModel activity, Action<ActivityEntityBaseModel> settle)
    {
        var prizes = (IPrizeEvent)activity;
        if ((!prizes.PaysByItself || activity.RewardEndTime <= Clock.ServerNow) && prizes.TryCount())
            settle(activity);
    }

    /// <summary>Null for a kind of event that owes nothing, or that this version of the game does not know.</summary>
    private static ActivityEntityBaseModel? Find(string type) =>
        Enum.TryParse<EActivityType>(type, out var known) && Manager<ActivityList>.Instance.Find(known) is { } activity and IPrizeEvent ? activity : null;

    private static ResActivity Read(string id, StorageCookEventRound round) => new()
    {
        ActivityId = id,
        ActivityType = round.Type ?? "",
        ActivitySubType = round.SubType ?? "",
        StartTime = round.StartTime,
        EndTime = round.EndTime,
        RewardEndTime = round.RewardEndTime,
        Config = round.Config ?? "{}",
    };
}
