using System.Threading.Channels;
using Microsoft.Data.Sqlite;
using Thornvale.Core.Shared;

namespace Thornvale.Server.Storage;

/// <summary>
/// The server's memory. A write is done when its task ends: it then survives the end of the process at any moment. Writes that wait
/// together share one transaction, which makes them cheap.
/// </summary>
public sealed class Database : IAsyncDisposable
{
    const string Schema = """
        CREATE TABLE IF NOT EXISTS player (id INTEGER PRIMARY KEY AUTOINCREMENT, installation TEXT NOT NULL UNIQUE, country TEXT NOT NULL DEFAULT '');
        CREATE TABLE IF NOT EXISTS login (method TEXT NOT NULL, identity TEXT NOT NULL, player INTEGER NOT NULL, PRIMARY KEY (method, identity)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS session (id TEXT PRIMARY KEY, player INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS part (player INTEGER NOT NULL, name TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (player, name)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS answer (session TEXT NOT NULL, request INTEGER NOT NULL, payload TEXT NOT NULL, response TEXT, parts TEXT NOT NULL,
            PRIMARY KEY (session, request)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS deed (id INTEGER PRIMARY KEY AUTOINCREMENT, player INTEGER NOT NULL, name TEXT NOT NULL, json TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS deeds_to ON deed (player);
        CREATE TABLE IF NOT EXISTS standing (player INTEGER PRIMARY KEY, points INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS score (tournament TEXT NOT NULL, player INTEGER NOT NULL, name TEXT NOT NULL, points INTEGER NOT NULL, time INTEGER NOT NULL,
            PRIMARY KEY (tournament, player));
        CREATE TABLE IF NOT EXISTS shared (kind TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (kind, id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS setting (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
        """;

    /// <summary>Raise it when older versions of the game can't go on with what this one writes. The first ones empty a world that has none.</summary>
    const int Version = 1;

    /// <summary>SQLite checks how the file is built, not what it holds.</summary>
    const string Unreadable =
        "SELECT count(*) FROM (SELECT json FROM part UNION ALL SELECT json FROM shared UNION ALL SELECT json FROM deed) WHERE NOT json_valid(json)";

    /// <summary>SQLite's word for it.</summary>
    public const int DiskFull = 13;
    /// <summary>And those for a damaged file.</summary>
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>With less room players would be let in, and their first request would fail.</summary>
    const long Least = 2 << 20;

    static readonly TimeSpan CopyEvery = TimeSpan.FromDays(1);

    readonly string _source, _file;
    readonly FileStream _lock;
    readonly Channel<Work> _queue = Channel.CreateUnbounded<Work>(new() { SingleReader = true });
    readonly Task _writer;
    DateTime _nextCopy;

    sealed record Work(Action<SqliteConnection> Write)
    {
        public TaskCompletionSource Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }

    public Database(string file)
    {
        _source = new SqliteConnectionStringBuilder { DataSource = file, Pooling = true }.ToString();
        try
        {
            var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
            Directory.CreateDirectory(folder);
            if (!Disk.HasRoom(folder, Least)) throw new StartException("The disk is full, and {0} can't grow.", file);
            KeepPrivate(file);
        }
        catch (Exception e) when (e is IOException and not StartException or UnauthorizedAccessException) { throw Unusable(file, e); }
        _lock = Claim(file);
        _file = file;
        var copied = File.Exists(CopyOf(file)) ? File.GetLastWriteTimeUtc(CopyOf(file)) : File.GetCreationTimeUtc(file);
        _nextCopy = copied <= Now ? copied + CopyEvery : Now; // a clock that was ahead would put off the next one for as long
        SqliteConnection? connection = null;
        try
        {
            if (!HasContent(file) && HasContent(CopyOf(file))) throw Damaged(file); // a new world would soon take the place of the copy
            connection = Open();
            connection.Run("PRAGMA journal_mode = WAL");
            if (connection.Value<int>("PRAGMA user_version") > Version)
                throw new StartException("A newer version of the game has written {0}. This one would spoil it: start the newer one.", file);
            connection.Run(Schema);
            connection.Run($"PRAGMA user_version = {Version}");
            if (!IsSound(connection)) throw Damaged(file);
            _writer = Task.Run(() => WriteAll(connection));
        }
        catch (Exception e) when (e is SqliteException or StartException)
        {
            connection?.Dispose();
            SqliteConnection.ClearPool(new SqliteConnection(_source)); // or the next try would find the same file again
            _lock.Dispose();
            throw e is not SqliteException { SqliteErrorCode: var code } ? e : code is Corrupt or NoDatabase ? Damaged(file, e) : Unusable(file, e);
        }
    }

    /// <summary>Puts the copy in the place of a damaged file, which is kept aside. Without a copy all begins anew.</summary>
    public static void Replace(string file)
    {
        using var claim = Claim(file);
        var (fresh, copied) = (file + ".new", HasContent(CopyOf(file)));
        if (copied) File.Copy(CopyOf(file), fresh, overwrite: true); // whole before it gets its name, whenever the power fails
        if (HasContent(file)) File.Move(file, file + ".damaged", overwrite: true);
        foreach (var rest in (string[])["-wal", "-shm"]) File.Delete(file + rest);
        if (copied) File.Move(fresh, file, overwrite: true);
    }

    public T Read<T>(Func<SqliteConnection, T> read)
    {
        using var connection = Open();
        return read(connection);
    }

    public Task Write(Action<SqliteConnection> write)
    {
        var work = new Work(write);
        if (!_queue.Writer.TryWrite(work)) throw new ObjectDisposedException(nameof(Database));
        return work.Done.Task;
    }

    public async Task<T> Write<T>(Func<SqliteConnection, T> write)
    {
        T result = default!;
        await Write(connection => { result = write(connection); });
        return result;
    }

    public async ValueTask DisposeAsync()
    {
        _queue.Writer.TryComplete();
        await _writer;
        SqliteConnection.ClearPool(new SqliteConnection(_source));
        await _lock.DisposeAsync();
    }

    /// <summary>Two servers would each overwrite what the other one stores. The system lets go of the file when the process ends, however it ends.</summary>
    static FileStream Claim(string file)
    {
        try { return new(Path.ChangeExtension(file, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) { throw new DataInUseException($"Another server runs on the data in {file}. End it first, or choose another folder.", e); }
        catch (UnauthorizedAccessException e) { throw Unusable(file, e); }
    }

    /// <summary>It holds the keys to the accounts. What SQLite puts beside it gets the same rights.</summary>
    static void KeepPrivate(string file)
    {
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var options = new FileStreamOptions
        {
            Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.ReadWrite, UnixCreateMode = Owner,
        };
        using (new FileStream(file, options)) { }
        foreach (var name in (string[])[file, file + "-wal", file + "-shm"])
            if (File.Exists(name)) File.SetUnixFileMode(name, Owner);
    }

    /// <summary>As the times of files, which tests can't move.</summary>
    static DateTime Now => TimeProvider.System.GetUtcNow().UtcDateTime;

    static string CopyOf(string file) => file + ".copy";
    static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };
    static bool IsSound(SqliteConnection connection) => connection.Value<string>("PRAGMA quick_check(1)") == "ok" && connection.Value<int>(Unreadable) == 0;
    static DamagedDataException Damaged(string file, Exception? e = null) => new(file, HasContent(CopyOf(file)) ? File.GetLastWriteTimeUtc(CopyOf(file)) : null, e);
    static StartException Unusable(string file, Exception e) =>
        new StartException("The server can't keep its data here: {0}", $"{file}: {e.Message}", e);

    async Task WriteAll(SqliteConnection connection)
    {
        using var writing = connection;
        var together = new List<Work>();
        while (await _queue.Reader.WaitToReadAsync())
        {
            together.Clear();
            while (together.Count < 500 && _queue.Reader.TryRead(out var work)) together.Add(work);
            try { Commit(connection, together); }
            catch (Exception) when (together.Count > 1)
            {
                // One of them is at fault: each alone, so that only that one fails.
                foreach (var work in together) CommitAlone(connection, work);
                continue;
            }
            catch (Exception e)
            {
                together[0].Done.SetException(e);
                continue;
            }
            foreach (var work in together) work.Done.SetResult();
            if (Now >= _nextCopy) Copy(connection);
        }
    }

    /// <summary>The old copy stays until the new one is whole, and while there is nothing sound to copy.</summary>
    void Copy(SqliteConnection connection)
    {
        _nextCopy = Now + CopyEvery;
        var fresh = CopyOf(_file) + ".new";
        try
        {
            File.Delete(fresh);
            KeepPrivate(fresh);
            bool isSound;
            using (var copy = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = fresh, Pooling = false }.ToString()))
            {
                copy.Open();
                connection.BackupDatabase(copy);
                isSound = IsSound(copy);
            }
            if (isSound) File.Move(fresh, CopyOf(_file), overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException) { } // tomorrow there may be room for it
    }

    static void CommitAlone(SqliteConnection connection, Work work)
    {
        try { Commit(connection, [work]); }
        catch (Exception e)
        {
            work.Done.SetException(e);
            return;
        }
        work.Done.SetResult();
    }

    static void Commit(SqliteConnection connection, List<Work> together)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var work in together) work.Write(connection);
        transaction.Commit();
    }

    SqliteConnection Open()
    {
        var connection = new SqliteConnection(_source);
        try
        {
            connection.Open();
            // The journal holds every commit once it is written, whatever happens to this process.
            connection.Run("PRAGMA synchronous = NORMAL; PRAGMA busy_timeout = 5000");
            return connection;
        }
        catch
        {
            connection.Dispose(); // under Windows nothing could take the place of a file that is open
            throw;
        }
    }
}
