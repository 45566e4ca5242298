using System.Text.Json;
using System.Text.Json.Nodes;

namespace Thornvale.Stage;

/// <summary>
/// Small values that survive the run, by key, in one JSON file. Every change is on the disk at once, and a crash while
/// writing leaves the old file whole. Without a file, or while it cannot be written, the values live as long as the store.
/// Programs may share a file: each writes only what was changed there.
/// </summary>
public sealed class SettingsStore
{
    static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };
    /// <summary>Whoever keeps the others from the file for longer hangs.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);
    readonly Lock _lock = new();
    readonly string? _file, _spare;
    readonly ILog? _log;
    /// <summary>Programs that share the file come to it one after the other.</summary>
    Mutex? _turn;
    /// <summary>The keys of what was changed here and is not in the file yet.</summary>
    readonly HashSet<string> _unwritten = [];
    JsonObject _values = new();

    /// <param name="spare">A second copy, for when somebody clears away the file with the first one beside it.</param>
    public SettingsStore(string? file = null, ILog? log = null, string? spare = null)
    {
        (_file, _log, _spare) = (file, log, spare);
        if (file == null) return;
        var number = Path.GetFullPath(file).Aggregate(0u, (number, letter) => number * 31 + letter); // two files with the same one would only wait for each other
        try { _turn = new(false, $"settings-{number}", new NamedWaitHandleOptions { CurrentSessionOnly = false }); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { log?.Warn("other programs may write the settings at the same time", e); }
        InTurn(() => _values = Read(file) ?? Read(CopyOf(file)) ?? Read(spare) ?? _values);
    }

    /// <summary>Begins a new file with this value. Of programs that start at once, one does so for all.</summary>
    public static void Begin(string file, string key, string value, string? spare = null)
    {
        if (File.Exists(file) || File.Exists(CopyOf(file)) || File.Exists(spare)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        string fresh = FreshName(file);
        try
        {
            Write(fresh, new() { [key] = value });
            File.Move(fresh, file);
        }
        catch (IOException) when (File.Exists(file)) { } // another program was faster
        finally { File.Delete(fresh); }
    }

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);
    public string? GetString(string key, string? fallback = null) => Get<string?>(key, fallback);
    public bool GetBool(string key, bool fallback = false) => GetInt(key, fallback ? 1 : 0) != 0;

    public void SetInt(string key, int value) => Set(key, value);
    public void SetString(string key, string value) => Set(key, value);
    public void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public bool Has(string key) { lock (_lock) return _values.ContainsKey(key); }
    public void Delete(params ReadOnlySpan<string> keys)
    {
        lock (_lock)
        {
            bool changed = false;
            foreach (string key in keys)
            {
                if (!_values.Remove(key)) continue;
                _unwritten.Add(key);
                changed = true;
            }
            if (changed) Store();
        }
    }

    /// <summary>Takes over what other programs have changed since.</summary>
    public void Refresh()
    {
        lock (_lock) Store();
    }

    /// <summary>Stores all values once more, for when the file is damaged or gone.</summary>
    public void Copy()
    {
        lock (_lock) Store(withCopy: true);
    }

    T Get<T>(string key, T fallback)
    {
        lock (_lock) return _values.TryGetPropertyValue(key, out var node) && node is JsonValue value && value.TryGetValue(out T? found) ? found : fallback;
    }

    void Set<T>(string key, T value)
    {
        lock (_lock)
        {
            _values[key] = JsonValue.Create(value);
            _unwritten.Add(key);
            Store();
        }
    }

    /// <summary>A full disk must not keep a switch from working now; the next change is written with all others.</summary>
    void Store(bool withCopy = false)
    {
        if (_file == null) return;
        try
        {
            InTurn(() =>
            {
                if (!Merge(Read(_file))) Write(_file);
                _unwritten.Clear();
                if (!withCopy) return;
                Write(CopyOf(_file));
                if (_spare != null) Write(_spare);
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { _log?.Error("the settings could not be stored", e); }
    }

    void InTurn(Action action)
    {
        var turn = _turn;
        try
        {
            if (turn?.WaitOne(Patience) == false)
            {
                _log?.Warn("another program keeps the settings to itself; nobody waits for it again");
                turn = _turn = null;
            }
        }
        catch (AbandonedMutexException) { } // another program has crashed, and the file is whole all the same
        try { action(); }
        finally { turn?.ReleaseMutex(); }
    }

    /// <summary>Takes over what is stored, except for what was changed here.</summary>
    /// <returns>Whether the file has all that already.</returns>
    bool Merge(JsonObject? stored)
    {
        if (stored == null) return false;
        bool complete = true;
        foreach (string key in _unwritten)
        {
            var value = _values[key];
            if (JsonNode.DeepEquals(stored[key], value)) continue;
            complete = false;
            if (value == null) stored.Remove(key);
            else stored[key] = value.DeepClone();
        }
        _values = stored;
        return complete;
    }

    JsonObject? Read(string? file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            // Whoever empties the file to begin with fresh settings doesn't mean to lose who he is: the copy knows it.
            return JsonNode.Parse(File.ReadAllText(file), documentOptions: new() { AllowDuplicateProperties = false }) is JsonObject { Count: > 0 } values
                ? values : throw new JsonException("no values");
        }
        catch (JsonException e)
        {
            File.Move(file, file + ".broken", overwrite: true);
            _log?.Warn($"the settings could not be read; they are kept in {file}.broken", e);
            return null;
        }
    }

    void Write(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        // Whose turn it is writes alone, over what somebody has left here who was killed meanwhile.
        string fresh = _turn != null ? file + ".new" : FreshName(file);
        Write(fresh, _values);
        File.Move(fresh, file, overwrite: true);
    }

    static string CopyOf(string file) => file + ".copy";

    /// <summary>Others may write at the same time.</summary>
    static string FreshName(string file) => $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";

    static void Write(string file, JsonObject values)
    {
        File.Delete(file); // one that somebody has left there may be open to others
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(file, options);
        JsonSerializer.Serialize(stream, values, Indented);
        stream.Flush(flushToDisk: true);
    }
}
