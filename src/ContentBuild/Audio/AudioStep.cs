/*
 * Plans one job that copies the sounds under their own names and one that copies each tune to
 * every place music.json lists for it. Plan only gathers paths; the copying waits until the
 * builder runs a job with its JobOutput. A tune without a place, or a place without a tune, is
 * reported while the other files are still copied, but malformed JSON throws and so fails the
 * whole music job.
 */
using System.Text.Json;
using Quillo.ContentBuild.Building;

namespace Quillo.ContentBuild.Audio;

/// <summary>
/// Puts the rendered sounds where the game looks for them. A tune may serve several places: audio/music.json says which.
/// </summary>
public sealed class AudioStep : IBuildStep
{
    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var audio = Path.Combine(folders.Source, "audio");
        if (!Directory.Exists(audio))
            return [];

        var sounds = Directory.GetFiles(Path.Combine(audio, "sounds"), "*.ogg");
        var tunes = Directory.GetFiles(Path.Combine(audio, "music"), "*.ogg");
        // The list is an input of the music job as well, so editing it alone makes that job run
        // again.
        var places = Path.Combine(audio, "music.json");
        return
        [
            new BuildJob("Sounds", sounds, output => CopySounds(sounds, output)),
            new BuildJob("Music", [places, .. tunes], output => CopyMusic(places, tunes, output)),
        ];
    }

    private static void CopySounds(IEnumerable<string> sounds, JobOutput output)
    {
        foreach (var sound in sounds)
            Copy(sound, $"Export/Audios/Sound/{Path.GetFileName(sound)}", output);
    }

    private static void CopyMusic(string placesFile, IEnumerable<string> tunes, JobOutput output)
    {
        var places = ReadPlaces(placesFile);
        foreach (var tune in tunes)
        {
            // Remove takes out each name that has a file, so the names left after the loop are
            // those without one.
            if (!places.Remove(Path.GetFileNameWithoutExtension(tune), out var targets))
                output.Report(new Problem($"No place plays the tune {Path.GetFileName(tune)}.", placesFile));
            foreach (var target in targets ?? [])
                Copy(tune, $"Audios/{target}.ogg", output);
        }

        foreach (var name in places.Keys)
            output.Report(new Problem($"There is no tune '{name}'.", placesFile));
    }

    private static Dictionary<string, string[]> ReadPlaces(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllBytes(file)) ?? [];
        }
        catch (JsonException error)
        {
            throw new ContentException(error.Message, file, (int)(error.LineNumber ?? -1) + 1);
        }
    }

    private static void Copy(string file, string path, JobOutput output)
    {
        using var source = File.OpenRead(file);
        using var target = output.Create(path);
        source.CopyTo(target);
    }
}
