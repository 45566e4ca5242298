namespace Thornvale.Stage.Tests;

public sealed class SettingsStoreTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("settings").FullName;
    string StoreFile => Path.Combine(_folder, "new", "settings.json");
    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void Values_survive_the_run()
    {
        var store = new SettingsStore(StoreFile);
        store.SetInt("volume", 7);
        store.SetString("name", "Łucja \"Lu\"");
        store.SetBool("music", false);
        store.SetInt("gone", 1);
        store.Delete("gone", "never there");
        foreach (var s in new[] { store, new SettingsStore(StoreFile) })
        {
            Assert.Equal((7, "Łucja \"Lu\"", false), (s.GetInt("volume"), s.GetString("name"), s.GetBool("music", true)));
            Assert.Equal((false, 3, "x", 0), (s.Has("gone"), s.GetInt("gone", 3), s.GetString("volume", "x"), s.GetInt("name")));
        }
        Assert.Equal([StoreFile], Directory.GetFiles(Path.GetDirectoryName(StoreFile)!));
    }

    [Fact]
    public void Programs_that_start_at_once_begin_with_the_same_value()
    {
        Parallel.For(0, 20, i => SettingsStore.Begin(StoreFile, "id", $"{i}"));
        var first = new SettingsStore(StoreFile).GetString("id");
        SettingsStore.Begin(StoreFile, "id", "late");
        Assert.NotNull(first);
        Assert.Equal(first, new SettingsStore(StoreFile).GetString("id"));
    }

    [Fact]
    public void Programs_that_share_a_file_keep_what_the_others_have_changed()
    {
        var first = new SettingsStore(StoreFile);
        first.SetString("id", "old");
        first.SetInt("gone", 1);
        var others = Enumerable.Range(0, 20).Select(_ => new SettingsStore(StoreFile)).ToArray();
        Parallel.For(0, others.Length, i => others[i].SetInt($"{i}", i));
        others[0].SetString("id", "new");
        others[1].Delete("gone");

        first.SetInt("volume", 7);
        foreach (var store in new[] { first, new SettingsStore(StoreFile) })
        {
            Assert.Equal(("new", false, 7), (store.GetString("id"), store.Has("gone"), store.GetInt("volume")));
            Assert.All(others.Index(), other => Assert.Equal(other.Index, store.GetInt($"{other.Index}", -1)));
        }
    }

    [Fact]
    public void A_program_that_hangs_with_the_file_in_its_hands_does_not_stop_the_others()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(StoreFile)!);
        File.WriteAllText(StoreFile, "");
        using var hangs = new ManualResetEventSlim();
        using var ends = new ManualResetEventSlim();
        var log = new MemoryLog();
        log.Written += _ => { hangs.Set(); ends.Wait(); }; // while it tells that the file is broken
        var other = new Thread(() => _ = new SettingsStore(StoreFile, log));
        other.Start();
        hangs.Wait();
        new SettingsStore(StoreFile).SetInt("volume", 2);
        Assert.Equal(2, new SettingsStore(StoreFile).GetInt("volume"));
        ends.Set();
        other.Join();
    }

    [Theory]
    [InlineData("{ \"volume\": ")]
    [InlineData("[1]")]
    [InlineData("{ \"volume\": 1, \"volume\": 1 }")]
    [InlineData("")]
    public void A_broken_file_is_kept_aside_and_told(string content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(StoreFile)!);
        File.WriteAllText(StoreFile, content);
        var log = new MemoryLog();
        var store = new SettingsStore(StoreFile, log);
        store.SetInt("volume", 2);
        Assert.Equal(2, new SettingsStore(StoreFile).GetInt("volume"));
        Assert.Equal(content, File.ReadAllText(StoreFile + ".broken"));
        Assert.Single(log.Entries);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData(null)]
    public void A_copy_takes_the_place_of_a_file_that_is_broken_or_gone(string? content)
    {
        var store = new SettingsStore(StoreFile);
        store.SetString("id", "own");
        store.Copy();
        File.Delete(StoreFile);
        if (content != null) File.WriteAllText(StoreFile, content);
        SettingsStore.Begin(StoreFile, "id", "other");
        new SettingsStore(StoreFile).SetInt("volume", 2);
        var again = new SettingsStore(StoreFile);
        Assert.Equal(("own", 2), (again.GetString("id"), again.GetInt("volume")));
    }

    [Fact]
    public void Another_copy_is_left_when_somebody_clears_the_settings_away()
    {
        var spare = Path.Combine(_folder, "world", "settings.copy");
        var store = new SettingsStore(StoreFile, spare: spare);
        store.SetString("id", "own");
        store.Copy();
        Directory.Delete(Path.GetDirectoryName(StoreFile)!, recursive: true);
        SettingsStore.Begin(StoreFile, "id", "other", spare);
        Assert.Equal("own", new SettingsStore(StoreFile, spare: spare).GetString("id"));
    }

    [Fact]
    public void A_value_that_cannot_be_stored_counts_all_the_same()
    {
        File.WriteAllText(Path.GetDirectoryName(StoreFile)!, "no folder can be made here");
        var log = new MemoryLog();
        var store = new SettingsStore(StoreFile, log);
        store.SetInt("volume", 3);
        Assert.Equal(3, store.GetInt("volume"));
        Assert.Single(log.Entries);
    }
}
