namespace Thornvale.Client.Services.Localization;

/// <summary>
/// Collects for translators which keys the game really asks for, in the file UsedIds.txt of the given folder. Whoever wants the
/// list creates one; disposing it writes the last keys.
/// </summary>
public sealed class LocalizationLogger : IDisposable
{
    const int KeysPerWriting = 300;

    readonly LocalizationManager _localizationManager;
    readonly string _file;
    readonly HashSet<string> _pending = [];

    public LocalizationLogger(LocalizationManager localizationManager, string folder)
    {
        _localizationManager = localizationManager;
        _file = Path.Combine(folder, "UsedIds.txt");
        Directory.CreateDirectory(folder);
        File.AppendAllText(_file, "");
        localizationManager.OnTranslate += Collect;
    }

    public void Dispose()
    {
        _localizationManager.OnTranslate -= Collect;
        Write();
    }

    /// <summary>Numbers are looked up like keys, since they are parameters of texts.</summary>
    void Collect(string key)
    {
        if (!char.IsDigit(key[0]) && _pending.Add(key) && _pending.Count >= KeysPerWriting) Write();
    }

    void Write()
    {
        File.AppendAllLines(_file, _pending.Except(File.ReadLines(_file)).ToArray());
        _pending.Clear();
    }
}
