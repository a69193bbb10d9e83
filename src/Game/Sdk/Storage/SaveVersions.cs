namespace Quillo.Game.Sdk.Storage;

/// <summary>
/// How far the save has come, here and on the game server. All three live and are saved with the save itself, so
/// that an old save never passes for a newer one.
/// </summary>
/// <param name="LocalVersion">Grows by 1 with every change.</param>
/// <param name="RemoteVersionACK">The highest version that the server has confirmed.</param>
/// <param name="RemoteVersionSYN">
/// The version of the oldest upload that is not confirmed yet; none is while this is not above
/// <paramref name="RemoteVersionACK"/>.
/// </param>
public readonly record struct SaveVersions(ulong LocalVersion, ulong RemoteVersionACK, ulong RemoteVersionSYN)
{
    public bool IsUploadDue => LocalVersion > RemoteVersionACK;

    /// <summary>The save that the server has at this version has taken the place of the local one.</summary>
    public static SaveVersions OfServer(ulong version) => new(version, version, version);

    public SaveVersions UploadStarted() =>
        RemoteVersionACK >= RemoteVersionSYN ? this with { RemoteVersionSYN = LocalVersion } : this;

    public SaveVersions UploadConfirmed(ulong version) =>
        this with { RemoteVersionACK = Math.Max(version, RemoteVersionACK) };

    /// <summary>
    /// For a server that reports another version than expected: an upload that got lost, or whose answer did, needs
    /// no decision. Null when somebody has played elsewhere and the player must choose.
    /// </summary>
    public SaveVersions? Settled(ulong serverVersion)
    {
        if (serverVersion == RemoteVersionACK)
            return this with { RemoteVersionSYN = serverVersion };
        if (serverVersion == RemoteVersionSYN)
            return this with { RemoteVersionACK = serverVersion };
        return null;
    }

    /// <summary>The player keeps the local save: it becomes newer than the server's, so that it is uploaded.</summary>
    public SaveVersions KeptOver(ulong serverVersion) =>
        new(Math.Max(LocalVersion, serverVersion + 1), serverVersion, serverVersion);
}
