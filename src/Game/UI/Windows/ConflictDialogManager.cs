using Quillo.Engine;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.UI.Windows;

/// <summary>Which windows may stay open below another one.</summary>
public sealed class ConflictDialogManager
{
    public const string Path = "Configs/Cooking/CommonConfig/conflict";

    private static readonly string[] FriendsOfAll =
    [
        "Common/Pause",
        "Common/Exit",
        "Common/BigMagicPuddingStore",
        "Common/Moreguest",
        "Common/LevelFailedUI",
        "Common/ChooseProgress",

        // Without them, the player would stand in a kitchen that is closed, or on an empty street.
        "Common/LevelRetry",
        "Common/LevelCompletedUI",
        "EndlessMode/EndlessMainUI",
    ];

    private IReadOnlyList<OrderConfig> _orders = [];

    public void InitConfigs()
    {
        if (Manager<ChangeableConfig>.Instance.AddChangeableConfig("conflict", Path, TableSetJson.Default.ConflictTables) is { } tables)
            _orders = tables.Orders;
        else
            Stage.Current.Log.Error("Load conflict config error!");
    }

    public IReadOnlyList<string> GetFrinends(string path) =>
        [.. FriendsOfAll, .. _orders.FirstOrDefault(order => order.DialogName == path)?.Friends ?? []];
}
