using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Packages;

/// <summary>
/// The npm packages that hold the emoji pictures and the fonts. They are fetched once for each version of the
/// lock file and shared by all working copies on the machine.
/// </summary>
public sealed class PackageFolder(ContentFolders folders)
{
    /// <summary>Why a folder stays empty. All pictures want the same packages, and npm takes long to find out that there is no network.</summary>
    private static readonly ConcurrentDictionary<string, string> Failures = [];

    private readonly Lock _gate = new();
    private string? _modules;

    /// <summary>The packages are not there yet: to fetch them takes a while.</summary>
    public static event Action? Fetching;

    /// <summary>Changes when another version of a package is asked for.</summary>
    public string LockFile => Path.Combine(folders.Source, "package-lock.json");

    /// <summary>Changes with the version of the font in which drawings write.</summary>
    public string FontList => Find("@expo-google-fonts/fredoka", "package.json");

    /// <summary>The path of the picture that drawings call "emoji/1f354.webp".</summary>
    public string FindEmoji(string link) => Find("@lobehub/fluent-emoji-3d", "assets/" + link[Drawing.EmojiFolder.Length..]);

    /// <summary>The path of a file of a package, fetched before if need be.</summary>
    public string Find(string package, string file)
    {
        lock (_gate)
            _modules ??= Restore();
        return Path.Combine(_modules, package, file);
    }

    private string Restore()
    {
        var home = Path.Combine(folders.Cache, "packages", Fingerprint.OfFile(LockFile));
        using var turn = FileLock.Wait(home);
        var modules = Path.Combine(home, "node_modules");
        var finished = Path.Combine(home, "finished");
        if (File.Exists(finished) && Directory.Exists(modules))
            return modules;
        if (Failures.TryGetValue(home, out var reason))
            throw new ContentException(reason);

        foreach (var list in (string[])["package.json", "package-lock.json"])
            File.Copy(Path.Combine(folders.Source, list), Path.Combine(home, list), overwrite: true);
        Fetching?.Invoke();
        try
        {
            RunNpm(home);
        }
        catch (ContentException exception)
        {
            Failures[home] = exception.Message;
            throw;
        }

        File.Create(finished).Dispose();
        return modules;
    }

    private static void RunNpm(string folder)
    {
        var start = new ProcessStartInfo(OperatingSystem.IsWindows() ? "npm.cmd" : "npm")
        {
            ArgumentList = { "ci", "--ignore-scripts", "--no-audit", "--no-fund", "--no-update-notifier", "--loglevel=error", "--fetch-retry-maxtimeout=10000" },
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using var npm = Process.Start(start)!;
            var said = npm.StandardError.ReadToEndAsync();
            npm.StandardOutput.ReadToEnd();
            npm.WaitForExit();
            if (npm.ExitCode != 0)
                throw new ContentException($"npm could not fetch the emoji pictures and fonts. Is there a network? It says: {FirstLine(said.Result)}");
        }
        catch (Win32Exception)
        {
            throw new ContentException("npm is missing: install Node.js, which fetches the emoji pictures and fonts.");
        }
    }

    private static string FirstLine(string text) => text.Split('\n')[0].Trim();
}
