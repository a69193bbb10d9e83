using System.Security.Cryptography;
using System.Text;

namespace Quillo.Engine.Web;

/// <summary>Keeps answers on disk, so that the next run need not ask again. Only successful ones are worth keeping.</summary>
public sealed class WebCache(string folder, TimeSpan maxAge, long maxSize)
{
    private const int Ok = 200;

    /// <summary>The kept answer of an address, or a new one.</summary>
    /// <exception cref="WebFailureException">There is no answer.</exception>
    public async Task<WebAnswer> FetchAsync(WebTransport web, WebCall call)
    {
        var file = new FileInfo(Path.Combine(folder, KeyOf(call.Address)));
        if (file.Exists && IsFresh(file))
            return new WebAnswer(Ok, new Dictionary<string, IReadOnlyList<string>>(), await File.ReadAllBytesAsync(file.FullName).ConfigureAwait(false));

        var answer = await web.FetchAsync(call).ConfigureAwait(false);
        if (answer.IsSuccess)
            Keep(file, answer.Body);
        return answer;
    }

    /// <summary>Deletes what is too old, and the oldest of what is too much.</summary>
    public void Clean()
    {
        if (!Directory.Exists(folder))
            return;
        var size = 0L;
        foreach (var file in new DirectoryInfo(folder).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
        {
            size += file.Length;
            if (size > maxSize || !IsFresh(file))
                file.Delete();
        }
    }

    public static string KeyOf(string address) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(address)));

    private bool IsFresh(FileInfo file) => DateTime.UtcNow - file.LastWriteTimeUtc < maxAge;

    /// <summary>A cache that can't be written is no reason to fail.</summary>
    private static void Keep(FileInfo file, byte[] body)
    {
        try
        {
            file.Directory!.Create();
            var part = $"{file.FullName}.{Guid.NewGuid():N}";
            File.WriteAllBytes(part, body);
            File.Move(part, file.FullName, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }
}
