namespace Quillo.Game.Activities.DailyTasks;

/// <summary>What a task may count, as the table calls it. Some kinds count nothing yet, and are never drawn.</summary>
public static class DailyTaskType
{
    public const string PASS = "pass";
    public const string STAR = "star";
    public const string SERVE = "serve";
    public const string VIP = "vip";
    public const string COIN = "coin";
    public const string TIPCOIN = "tipcoin";
    public const string NEWLEVEL = "newlevel";
    public const string UPGRADECOOKERCOIN = "upgradecookercoin";
    public const string UPGRADEFOODCOIN = "upgradefoodcoin";
    public const string SENDENERGY = "sendenergy";
    public const string INVITE = "invite";
    public const string SURPASS = "surpass";
    public const string STAR_3 = "3star";
    public const string LIKE = "like";
    public const string DISH = "dish";
    public const string BOOST = "boost";
    public const string COMBOCOIN = "combocoin";
}
