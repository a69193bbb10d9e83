using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Remote;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Data.Difficulty;

/// <summary>
/// Gives players who have never paid levels that suit them. The group is settled some days after the installation;
/// from then on it only rises.
/// </summary>
public sealed class DynamicLevelModel
{
    private const float UsualDays = 3;
    private const long DayMilliseconds = 24 * 3_600_000;

    private readonly DynamicLevelConfigManager _configs = Manager<DynamicLevelConfigManager>.Instance;
    private readonly StorageManager _storage = Manager<StorageManager>.Instance;
    private readonly Stage _stage = Stage.Current;

    public DynamicLevelModel()
    {
        _configs.InitPackageConfig();
        _configs.ReplaceByRemoteConfig();
    }

    /// <summary>Levels may have changed: who keeps some must look them up again.</summary>
    public event Action? LevelsChanged;

    /// <summary>Takes in the settings that the game server sent, and the group it counts the player to.</summary>
    public void ReceiveClientConfig(string json, int group)
    {
        using var settings = Parse(json);
        if (settings is null)
            return;
        if (settings.RootElement.TryGetProperty("dynamiclevel", out var table))
            _configs.Store(table.GetRawText());
        RefreshLevelPredictUserGroup(group);
        _configs.ReplaceByRemoteConfig();
        LevelsChanged?.Invoke();
    }

    public int GetLevelPredictUserGroup() =>
        Manager<DebugModel>.Instance.DebugLevelGroup is >= 0 and var chosen ? chosen : _storage.GetStorage<StorageCook>().LevelPredictUserGroup;

    public void RefreshLevelPredictUserGroup(int group)
    {
        var save = _storage.GetStorage<StorageCook>();
        if (save.LevelPredictUserGroup == 0 ? MayJoinGroup() : group > save.LevelPredictUserGroup)
            save.LevelPredictUserGroup = group;
    }

    /// <summary>The level that takes the place of the usual one for this player, or null.</summary>
    public CopyConfig? GetDynamicCopyConfig(int levelId)
    {
        var group = GetLevelPredictUserGroup();
        var settings = _configs.CommonList.FirstOrDefault(row => row.UserGroup == group);
        return settings is { IsEnable: not 0, LevelConfigGroup.Length: > 0 } ? _configs.Find(settings.LevelConfigGroup, levelId) : null;
    }

    private bool MayJoinGroup()
    {
        var player = _storage.GetStorage<StorageCommon>();
        var days = player.AdsUserGroupMarketingOverride
            ? 0
            : _configs.DayList.FirstOrDefault(row => IsCountry(row.Code, player))?.GroupDefinitionDay ?? UsualDays;
        return Clock.Since(player.InstalledAt) > days * DayMilliseconds
            && player.RevenueUSDCents == 0
            && !_configs.CountryList.Any(row => IsCountry(row.Code, player));
    }

    private static bool IsCountry(string code, StorageCommon player) =>
        code.Equals(player.Country, StringComparison.OrdinalIgnoreCase);

    private JsonDocument? Parse(string json)
    {
        try
        {
            var settings = JsonDocument.Parse(json);
            if (settings.RootElement.ValueKind == JsonValueKind.Object)
                return settings;
            settings.Dispose();
        }
        catch (JsonException error)
        {
            _stage.Log.Error($"The settings from the game server are broken: {error.Message}");
        }
        return null;
    }
}
