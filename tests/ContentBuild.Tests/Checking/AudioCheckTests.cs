/*
 * Tries AudioStep and AudioCheck on a tiny project in a temporary folder. The constructor lays out
 * two sounds, a tune, the places in music.json and the world and room tables that those places
 * belong to. Each test overwrites some files through Write, then reads the problems from
 * BuildAndCheck or the log from Build. xUnit makes a new instance for each test, so no test sees
 * the files of another.
 */
using Quillo.ContentBuild.Audio;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Checking;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class AudioCheckTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("audio");

    public AudioCheckTests()
    {
        Write("content/audio/sounds/sfx_win.ogg", "");
        Write("content/audio/sounds/coin_fly.ogg", "");
        Write("content/audio/music/walk.ogg", "");
        // The three places match the tables below: bgm_world1 is the WorldBGM of world 1, bgm_map1
        // goes with MapId 1, and Room7 with the room whose id is 7.
        Write("content/audio/music.json", """
            { "walk": ["BGM/bgm_world1/bgm_world1", "BGM/bgm_map1/bgm_map1", "RoomBGM/Room7/BGM_guanqiawai"] }
            """);
        Write("artifacts/content/Configs/Cooking/WorldConfig/world.json", """
            { "worlds": [{ "WorldId": 1, "WorldBGM": "bgm_world1" }], "world1": [{ "MapId": 1 }] }
            """);
        Write("artifacts/content/configs/home/room.json", """[{ "id": 7 }]""");
    }

    [Fact]
    public void Every_name_leads_to_a_sound_and_every_place_has_its_tune()
    {
        Write("content/ui/Shop.xml", """<Button sound="coin_fly"/>""");
        Write("src/Game/SfxNameConst.cs", """const string coin_fly = "coin_fly"; const string bgm_world1 = "bgm_world1";""");
        Assert.Empty(BuildAndCheck());

        // Room 8 has no entry in music.json, so this added row must bring the missing tune.
        Write("artifacts/content/configs/home/room.json", """[{ "id": 7 }, { "id": 8 }]""");
        Write("content/ui/Shop.xml", """<Button sound="clang"/>""");
        Write("src/Game/SfxNameConst.cs", """const string box_open = "box_open";""");
        // The plain "box" is no sound either, yet it must not be reported.
        Write("src/Game/Shop.cs", """Play("sfx_lose"); Say("box");""");

        // Ordinal order puts capitals first, so music.json comes last.
        Assert.Equal(
        [
            "SfxNameConst.cs: There is no sound 'box_open'.",
            "Shop.cs: There is no sound 'sfx_lose'.",
            "Shop.xml: There is no sound 'clang'.",
            "music.json: No tune is played at 'RoomBGM/Room8/BGM_guanqiawai'.",
        ],
        BuildAndCheck());
    }

    [Fact]
    public void A_tune_without_a_place_and_a_place_without_a_tune_fail_the_build()
    {
        // One renaming makes both faults: walk.ogg loses its place, and waltz has no file.
        Write("content/audio/music.json", """{ "waltz": ["BGM/bgm_world1/bgm_world1"] }""");

        var log = Build();

        Assert.Contains("No place plays the tune walk.ogg.", log);
        Assert.Contains("There is no tune 'waltz'.", log);
    }

    public void Dispose() => _project.Delete(recursive: true);

    private IEnumerable<string> BuildAndCheck()
    {
        Build();
        return new AudioCheck().Run(ContentFolders.Find(_project.FullName))
            .Select(problem => $"{Path.GetFileName(problem.File)}: {problem.Reason}")
            .Order(StringComparer.Ordinal);
    }

    private string Build()
    {
        using var log = new StringWriter();
        new Builder(ContentFolders.Find(_project.FullName), [new AudioStep()], log).Run();
        return log.ToString();
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(_project.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
