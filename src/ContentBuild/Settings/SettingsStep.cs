/*
 * Plans up to two jobs for the JSON files under "settings", one for each folder that holds any.
 * The first parses each file whose name the game knows and copies its bytes unchanged; the second
 * enciphers the text of each file in "enciphered". The key for that comes out of the plain
 * configuration file, read when the job runs and not while planning. Malformed JSON stops a job
 * with a ContentException that names file and line.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.ContentBuild.Building;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.ContentBuild.Settings;

/// <summary>
/// Checks the settings that ship with the program. What lies in the folder "enciphered" ships so, with the key that the
/// settings name.
/// </summary>
public sealed class SettingsStep : IBuildStep
{
    /// <summary>
    /// Keyed by the bare class name, which a settings file must bear exactly: AppInfo.json is read
    /// as AppInfo.
    /// </summary>
    private static readonly Dictionary<string, JsonTypeInfo> Classes = new JsonTypeInfo[]
    {
        SettingsJson.Default.ConfigurationController,
        SettingsJson.Default.AppInfo,
        SettingsJson.Default.DebugConfigController,
    }.ToDictionary(type => type.Type.Name);

    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var folder = Path.Combine(folders.Source, "settings");
        var plain = FilesIn(folder);
        if (plain.Length > 0)
            yield return new BuildJob("Settings", plain, output => Copy(plain, output));

        var secret = FilesIn(Path.Combine(folder, "enciphered"));
        var configuration = Path.Combine(folder, nameof(ConfigurationController) + ".json");
        // The configuration stands among the inputs because its key shapes the output, though it
        // is not itself enciphered here.
        if (secret.Length > 0)
            yield return new BuildJob("Enciphered settings", [configuration, .. secret], output => Encipher(secret, KeyIn(configuration), output));
    }

    /// <summary>
    /// Looks at the top level only, so the plain job does not pick up the files in "enciphered".
    /// </summary>
    private static string[] FilesIn(string folder) => Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];

    private static void Copy(IEnumerable<string> files, JobOutput output)
    {
        foreach (var file in files)
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // The parsed object is dropped: reading serves only to throw on bad JSON. An unknown
            // name is reported, and the file is still copied.
            if (Classes.TryGetValue(name, out var type))
                Read(file, type);
            else
                output.Report(new Problem($"The game has no settings called {name}.", file));
            using var target = output.Create(SettingsFile.PathOf(name));
            target.Write(File.ReadAllBytes(file));
        }
    }

    private static void Encipher(IEnumerable<string> files, string key, JobOutput output)
    {
        using var cipher = new EncryptDecrypt(key);
        foreach (var file in files)
        {
            using var target = new StreamWriter(output.Create(SettingsFile.EncipheredPathOf(Path.GetFileNameWithoutExtension(file))));
            target.Write(cipher.Encrypt(File.ReadAllText(file)));
        }
    }

    private static string KeyIn(string file) =>
        ((ConfigurationController)Read(file, SettingsJson.Default.ConfigurationController)).SettingsKey;

    private static object Read(string file, JsonTypeInfo type)
    {
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), type)!;
        }
        catch (JsonException error)
        {
            // JsonException counts lines from 0 and people from 1, so 4 becomes 5; an unknown line
            // becomes 0.
            throw new ContentException(error.Message, file, (int)(error.LineNumber ?? -1) + 1);
        }
    }
}
