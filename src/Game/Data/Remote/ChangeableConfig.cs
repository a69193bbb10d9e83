using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;

namespace Quillo.Game.Data;

/// <summary>Table files that the remote configuration may replace, always a whole file at a time.</summary>
public sealed class ChangeableConfig
{
    private readonly TableReader _tables = Manager<TableReader>.Instance;
    private readonly IRemoteConfig? _remote = Stage.Current.Services.Find<IRemoteConfig>();
    private readonly EngineLog _log = Stage.Current.Log;

    /// <summary>
    /// The packaged file, or the remote text in its place. A remote text that cannot be read or breaks a rule changes
    /// nothing: it would stop every start of the game.
    /// </summary>
    /// <param name="key">The name of the file in the remote configuration.</param>
    /// <param name="path">The packaged file, without its ending.</param>
    /// <param name="type">How to read both.</param>
    /// <param name="check">Finds the rows of a remote table that the game could not live with.</param>
    public T? AddChangeableConfig<T>(
        string key, string path, JsonTypeInfo<T> type, Func<T, IEnumerable<TableFault>>? check = null)
        where T : class =>
        _tables.Read(path, type) is { } packaged ? ReadRemote(key, type, check) ?? packaged : null;

    private T? ReadRemote<T>(string key, JsonTypeInfo<T> type, Func<T, IEnumerable<TableFault>>? check)
        where T : class
    {
        var text = _remote is { IsReady: true } ? _remote.GetText(key) : "";
        if (text.Length == 0)
            return null;
        try
        {
            var table = JsonSerializer.Deserialize(text, type);
            var fault = table is null ? null : check?.Invoke(table).FirstOrDefault();
            if (fault is null)
                return table;
            _log.Error($"The remote table '{key}' is not used: {fault}");
        }
        catch (JsonException error)
        {
            _log.Error($"The remote table '{key}' is not used: {error.Message}");
        }
        return null;
    }
}
