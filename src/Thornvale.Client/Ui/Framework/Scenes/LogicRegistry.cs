namespace Thornvale.Client.Ui.Framework;

/// <summary>Objects that scenes share by name: "RootScene", "TopBar", "NotificationSideBar"...</summary>
public sealed class LogicRegistry
{
    readonly Dictionary<string, object> _entries = [];

    public IDisposable Register(string name, object entry)
    {
        _entries.Add(name, entry);
        return new GenericDisposable(() =>
        {
            if (_entries.GetValueOrDefault(name) == entry) _entries.Remove(name); // another one may have taken the name
        });
    }

    public T? Get<T>(string name) where T : class => _entries.GetValueOrDefault(name) as T;
    public T? Get<T>() where T : class => _entries.Values.OfType<T>().FirstOrDefault();
}
