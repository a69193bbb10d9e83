using Quillo.Engine.Preferences;

namespace Quillo.Engine.Tests.Preferences;

public sealed class PreferenceFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("preferences").FullName;

    private string FileName => Path.Combine(_folder, "preferences.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Values_come_back_with_their_kind()
    {
        var preferences = Open();
        preferences.SetInt("whole", int.MinValue);
        preferences.SetFloat("round", 3);
        preferences.SetFloat("small", 1.5e-7f);
        preferences.SetString("text", "\"Crêpe\" \\ 寿司 🍣\n");
        preferences.SetString("gone", "x");
        preferences.DeleteKey("gone");
        Assert.True(preferences.Flush());

        preferences = Open();
        Assert.Equal(int.MinValue, preferences.GetInt("whole"));
        Assert.Equal(3f, preferences.GetFloat("round"));
        Assert.Equal(1.5e-7f, preferences.GetFloat("small"));
        Assert.Equal("\"Crêpe\" \\ 寿司 🍣\n", preferences.GetString("text"));
        Assert.False(preferences.HasKey("gone"));
        Assert.Equal(7, preferences.GetInt("round", 7));
        Assert.False(preferences.HasUnsaved);

        preferences.DeleteAll();
        preferences.Flush();
        Assert.False(Open().HasKey("whole"));
    }

    [Theory]
    [InlineData("""{"step":1}""", null, null, 1)]
    [InlineData("""{"step":1}""", """{"step":2""", null, 1)] // stopped while writing
    [InlineData("""{"step":1}""", null, """{"step":2}""", 2)] // stopped before the disk had confirmed
    [InlineData("""{"step":1}""", """{"step""", """{"step":2}""", 2)]
    [InlineData("""{"step":1}""", null, "\0\0\0\0\0\0\0\0\0\0", 1)] // power failed before the disk had confirmed
    [InlineData("""{"step":1}""", null, "", 1)]
    [InlineData(null, null, """{"step":2}""", 2)]
    [InlineData("""{"step":1}""", null, """{"step":2}""", 2, true)] // stopped while the disk confirmed
    [InlineData("""{"step":1}""", null, "\0\0\0", 1, true)]
    public void A_stop_at_any_moment_leaves_the_old_or_the_new_one_whole(string? old, string? part, string? next, int expected, bool confirms = false)
    {
        Leave("", old);
        Leave(".part", part);
        Leave(confirms ? ".confirming" : ".next", next);

        Assert.Equal(expected, Open().GetInt("step"));

        var preferences = Open();
        preferences.SetInt("step", 3);
        preferences.Flush();
        Assert.Equal(3, Open().GetInt("step"));
        Assert.Null(preferences.TakeNotice());
    }

    /// <summary>Windows replaces no file that is open.</summary>
    [Fact]
    public void What_the_disk_confirms_is_left_alone_by_the_next_save()
    {
        var confirmed = new List<string>();
        SafeFile file = null!;
        file = new SafeFile(FileName, open =>
        {
            var content = ReadFromStart(open);
            if (confirmed.Count == 0)
                file.Write("second"u8);
            Assert.Null(file.Failure);
            Assert.Equal(content, ReadFromStart(open));
            confirmed.Add(content);
        });
        file.Write("first"u8);

        // The second write comes while this waits for the first.
        file.Flush();
        file.Flush();
        Assert.Equal(["first", "second"], confirmed);
        Assert.Equal("second", File.ReadAllText(FileName));
        Assert.Equal([FileName], Directory.GetFiles(_folder));
    }

    /// <summary>A virus scanner or a backup opens a file, and Windows lets nobody replace it. No system replaces a folder.</summary>
    [Theory]
    [InlineData("")]
    [InlineData(".part")]
    [InlineData(".next")]
    [InlineData(".confirming")]
    public void A_file_that_is_held_for_a_moment_is_no_failure(string ending)
    {
        var preferences = Open();
        var held = Directory.CreateDirectory(FileName + ending);
        for (var coins = 1; coins < 4; coins++)
        {
            preferences.SetInt("coins", coins);
            preferences.Save();
            Thread.Sleep(20);
            Assert.Null(preferences.TakeNotice());
        }

        held.Delete();
        Assert.True(preferences.Flush());
        Assert.Null(preferences.TakeNotice());
        Assert.Equal(3, Open().GetInt("coins"));
    }

    [Fact]
    public void A_save_that_another_program_holds_for_some_seconds_is_read_all_the_same()
    {
        File.WriteAllText(FileName, """{"step":1}""");
        var held = new FileStream(FileName, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        _ = Task.Delay(1500).ContinueWith(_ => held.Dispose(), TaskScheduler.Default);
        var preferences = Open();
        Assert.Equal(1, preferences.GetInt("step"));
        Assert.Null(preferences.TakeNotice());
    }

    [Fact]
    public void A_save_that_another_program_does_not_let_go_of_is_not_taken_for_damaged()
    {
        File.WriteAllText(FileName, """{"step":1}""");
        using (new FileStream(FileName, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.True(DiskErrors.IsHeld(Record.Exception(Open)));
        Assert.Equal([FileName], Directory.GetFiles(_folder));
        Assert.Equal(1, Open().GetInt("step"));
    }

    /// <summary>A disk that has lost a write reports that once, and says afterwards that all is well.</summary>
    [Fact]
    public void What_the_disk_has_refused_never_takes_the_place_of_what_it_has()
    {
        File.WriteAllText(FileName, "first");
        var confirms = 0;
        var file = new SafeFile(FileName, _ =>
        {
            if (++confirms == 1)
                throw new IOException("The disk has lost it.");
        });
        file.Write("second"u8);
        file.Flush();
        Assert.NotNull(file.Failure);
        Assert.Equal("first", File.ReadAllText(FileName));

        file.Write("third"u8);
        file.Flush();
        Assert.Null(file.Failure);
        Assert.Equal("third", File.ReadAllText(FileName));
    }

    [Fact]
    public void What_a_power_failure_has_left_never_takes_the_place_of_the_last_whole_save()
    {
        Leave("", """{"step":1}""");
        Leave(".next", "\0\0\0");
        Directory.CreateDirectory(FileName + ".part");
        var preferences = Open();
        preferences.SetInt("step", 2);
        Assert.False(preferences.Flush());
        Assert.Equal(1, Open().GetInt("step"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"coins":12""")]
    [InlineData("""{"coins":{}}""")]
    [InlineData("[1]")]
    [InlineData("\0\0\0\0")]
    public void An_unreadable_file_is_kept_under_another_name(string broken)
    {
        for (var n = 1; n <= 2; n++)
        {
            File.WriteAllText(FileName, broken);
            var preferences = Open();
            var notice = preferences.TakeNotice();
            Assert.Equal(new PreferenceNotice(PreferenceProblem.Unreadable, $"{FileName}.unreadable-{n}"), notice);
            Assert.Null(preferences.TakeNotice());

            preferences.SetInt("coins", n);
            Assert.True(preferences.Flush());
            Assert.Equal(broken, File.ReadAllText(notice!.File));
            Assert.Equal(n, Open().GetInt("coins"));
        }
    }

    /// <summary>One value in it is damaged, and the next save comes too late.</summary>
    [Fact]
    public void A_file_that_is_kept_aside_stays_until_the_next_one_is_there()
    {
        var preferences = Open();
        preferences.SetInt("coins", 1);
        preferences.Flush();

        preferences.KeepAside();
        preferences.SetInt("coins", 2);
        var held = Directory.CreateDirectory(FileName + ".next");
        Assert.False(preferences.Flush());
        Assert.Equal(1, Open().GetInt("coins"));

        held.Delete();
        Assert.True(preferences.Flush());
        Assert.Equal("""{"coins":1,""", File.ReadAllText(preferences.TakeNotice()!.File)[..11]);
        Assert.Equal(2, Open().GetInt("coins"));
    }

    [Fact]
    public void A_full_disk_gives_one_notice_and_loses_nothing()
    {
        if (!OperatingSystem.IsLinux())
            return;

        Refuses(PreferenceProblem.DiskFull, () => File.CreateSymbolicLink(FileName + ".part", "/dev/full"));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_gives_one_notice_and_loses_nothing() =>
        Refuses(PreferenceProblem.NotWritable, () => Directory.CreateDirectory(FileName + ".part"));

    [Fact]
    public void Only_the_players_account_may_read_the_files()
    {
        if (OperatingSystem.IsWindows())
            return;

        var preferences = Open();
        preferences.SetInt("coins", 1);
        preferences.Flush();

        var files = Directory.GetFiles(_folder);
        Assert.Equal([FileName, FileName + ".key", FileName + ".key.copy"], files.Order());
        Assert.All(files, file => Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file)));
    }

    [Fact]
    public void The_secret_belongs_to_the_installation_and_outlives_either_of_its_files()
    {
        var preferences = Open();
        var secret = preferences.Secret.ToArray();
        Assert.Equal(PreferenceStore.SecretSize, secret.Length);
        preferences.SetInt("coins", 1);
        preferences.Flush();
        Assert.Equal(secret, Open().Secret.ToArray());

        var changed = secret.ToArray();
        changed[7]++;
        foreach (var file in new[] { FileName + ".key", FileName + ".key.copy" })
        {
            foreach (var damage in new[] { "broken"u8.ToArray(), changed })
            {
                File.WriteAllBytes(file, damage);
                Assert.Equal(secret, Open().Secret.ToArray());
                Assert.Equal(secret, File.ReadAllBytes(file));
            }

            File.Delete(file);
            Assert.Equal(secret, Open().Secret.ToArray());
        }

        File.WriteAllText(FileName + ".key", "broken");
        File.WriteAllText(FileName + ".key.copy", "broken as well");
        var other = Open().Secret.ToArray();
        Assert.NotEqual(secret, other);
        Assert.Equal("broken", File.ReadAllText(FileName + ".key.unreadable-3"));
        Assert.Equal(other, Open().Secret.ToArray());
    }

    private void Refuses(PreferenceProblem problem, Action refuse)
    {
        var preferences = Open();
        preferences.SetInt("coins", 1);
        preferences.Save();

        for (var coins = 2; coins < 5; coins++)
        {
            refuse();
            preferences.SetInt("coins", coins);
            Assert.False(preferences.Flush());
            Assert.True(preferences.HasUnsaved);
            Assert.Equal(coins == 2 ? new PreferenceNotice(problem, FileName) : null, preferences.TakeNotice());
            Assert.Equal(1, Open().GetInt("coins"));
        }

        if (Directory.Exists(FileName + ".part"))
            Directory.Delete(FileName + ".part");
        Assert.True(preferences.Flush());
        Assert.False(preferences.HasUnsaved);
        Assert.Equal(4, Open().GetInt("coins"));

        refuse();
        preferences.SetInt("coins", 5);
        preferences.Flush();
        Assert.NotNull(preferences.TakeNotice());
    }

    private static string ReadFromStart(FileStream open)
    {
        open.Position = 0;
        return new StreamReader(open).ReadToEnd();
    }

    private void Leave(string ending, string? text)
    {
        if (text is not null)
            File.WriteAllText(FileName + ending, text);
    }

    private PreferenceFile Open() => new(FileName);
}
