namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>Something happened to a file that is downloaded.</summary>
/// <param name="Name">Its name in the bundle folder.</param>
/// <param name="Stage">One of the constants.</param>
/// <param name="BytesDownloaded">How much of it is here.</param>
public sealed record DownloadFileEvent(string Name, string Stage, int BytesDownloaded)
{
    /// <summary>All of it was here and was checked, with whatever result.</summary>
    public const string Finish = "finish";

    public const string DiskFull = "DiskFullException";

    public const string CannotWrite = "IOException";
}
