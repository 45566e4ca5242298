using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public sealed class DatabaseTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-database-").FullName;
    string StoreFile => Path.Combine(_folder, "server.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    static Task Store(Database database, string value) =>
        database.Write(connection => connection.Run("INSERT OR REPLACE INTO setting (name, value) VALUES ('kept', @0)", value));

    /// <summary>By the day's first write.</summary>
    async Task Copy(string value, int lastYear = 2020)
    {
        if (!File.Exists(StoreFile + ".copy")) File.WriteAllText(StoreFile + ".copy", "");
        File.SetLastWriteTimeUtc(StoreFile + ".copy", new(lastYear, 1, 1));
        await using var database = new Database(StoreFile);
        await Store(database, value);
    }

    [Theory]
    [InlineData(true, 2020, 4096)]
    [InlineData(true, 2020, 0)] // nothing tells any more what sort of file it was
    [InlineData(true, 2120, 4096)] // the clock was ahead
    [InlineData(false, 0, 4096)]
    public async Task A_copy_takes_the_place_of_a_damaged_file(bool copied, int lastYear, int damaged)
    {
        await using (var first = new Database(StoreFile)) await Store(first, "yesterday");
        if (copied) await Copy("yesterday", lastYear);
        await using (var today = new Database(StoreFile)) await Store(today, "today");
        using (var file = File.OpenWrite(StoreFile))
        {
            file.Position = damaged;
            file.Write(new byte[8192]);
        }

        Assert.Equal(copied, Assert.Throws<DamagedDataException>(() => new Database(StoreFile)).Copied != null);
        if (OperatingSystem.IsLinux()) // Windows would not replace a file that is still open
            Assert.DoesNotContain(StoreFile, Directory.GetFiles("/proc/self/fd").Select(file => new FileInfo(file).LinkTarget));
        Database.Replace(StoreFile);
        await using var database = new Database(StoreFile);
        Assert.Equal(copied ? "yesterday" : null, database.Read(connection => connection.Value<string>("SELECT value FROM setting WHERE name = 'kept'")));
    }

    [Fact]
    public async Task Older_versions_leave_a_world_as_it_is()
    {
        await using (var database = new Database(StoreFile))
        {
            await Store(database, "new");
            Assert.Equal(1, database.Read(connection => connection.Value<int>("PRAGMA user_version"))); // the first ones empty others
            await database.Write(connection => connection.Run("PRAGMA user_version = 99"));
        }
        for (var i = 0; i < 2; i++) Assert.Contains("newer version", Assert.Throws<StartException>(() => new Database(StoreFile)).Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("empty")]
    [InlineData("unreadable")]
    public async Task Nothing_begins_anew_beside_a_copy(string damage)
    {
        await Copy("kept");
        switch (damage)
        {
            case "gone": File.Delete(StoreFile); break;
            case "empty": File.WriteAllText(StoreFile, ""); break;
            default:
                File.SetLastWriteTimeUtc(StoreFile + ".copy", new(2020, 1, 1));
                await using (var database = new Database(StoreFile)) // which does not copy that
                    await database.Write(connection => connection.Run("INSERT INTO part (player, name, json) VALUES (1, 'Commander', @0)", "{\"Level\":\0\0\0\0"));
                break;
        }

        for (var i = 0; i < 2; i++) Assert.NotNull(Assert.Throws<DamagedDataException>(() => new Database(StoreFile)).Copied);
        Database.Replace(StoreFile);
        await using var restored = new Database(StoreFile);
        Assert.Equal("kept", restored.Read(connection => connection.Value<string>("SELECT value FROM setting WHERE name = 'kept'")));
    }
}
