using System.Security.Cryptography;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Assets;

public static class AssetUtils
{
    /// <summary>The MD5 of a file as 32 lower-case hexadecimal digits; null when it can't be read.</summary>
    public static string? BuildFileMd5(string path)
    {
        try
        {
            return File.Exists(path) ? ReadMd5(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Stage.Current.Log.Error(failure.Message);
            return null;
        }
    }

    /// <exception cref="IOException">The file can't be read.</exception>
    public static string ReadMd5(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>Deletes all that is in a folder; the folder itself stays.</summary>
    public static void Empty(string folder)
    {
        var content = new DirectoryInfo(folder);
        if (!content.Exists)
            return;
        foreach (var file in content.EnumerateFiles())
            file.Delete();
        foreach (var inner in content.EnumerateDirectories())
            inner.Delete(recursive: true);
    }
}
