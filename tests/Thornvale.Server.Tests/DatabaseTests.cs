using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public sealed class DatabaseTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-database-").FullName;
    string StoreFile => Path.Combine(_folder, "server.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    static Task Store(Database database, string value) =>
        database.Write(connection => connection.Run("INSERT OR REPLACE INTO setting (name, value) VALUES ('kept', @0)", value));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_copy_takes_the_place_of_a_damaged_file(bool copied)
    {
        await using (var first = new Database(StoreFile)) await Store(first, "yesterday");
        if (copied)
        {
            File.WriteAllText(StoreFile + ".copy", "");
            File.SetLastWriteTimeUtc(StoreFile + ".copy", new(2020, 1, 1)); // so that the next write makes a new one
            await using var second = new Database(StoreFile);
            await Store(second, "yesterday");
        }
        await using (var today = new Database(StoreFile)) await Store(today, "today");
        using (var file = File.OpenWrite(StoreFile))
        {
            file.Position = 4096;
            file.Write(new byte[8192]);
        }

        Assert.Equal(copied, Assert.Throws<DamagedDataException>(() => new Database(StoreFile)).Copied != null);
        Database.Replace(StoreFile);
        await using var database = new Database(StoreFile);
        Assert.Equal(copied ? "yesterday" : null, database.Read(connection => connection.Value<string>("SELECT value FROM setting WHERE name = 'kept'")));
    }
}
