namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>What a change of the save asks for, beside being counted.</summary>
[Flags]
public enum SaveRequests
{
    None = 0,

    /// <summary>Save on the next frame.</summary>
    Save = 1,

    /// <summary>Upload on the next frame on which that is possible.</summary>
    Upload = 2,
}
