namespace Thornvale.Client.Ui.Widgets;

/// <summary>
/// A gate for input that several parties hold: it is open while somebody asks for it and nobody blocks it. Parties are told apart by identity.
/// </summary>
public sealed class InputHandler : IDisposable
{
    readonly HashSet<object> _activators = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<object> _blockers = new(ReferenceEqualityComparer.Instance);

    public event Action<bool>? OnChange;

    public bool Active { get; private set; }
    public IReadOnlyCollection<object> Activators => _activators;
    public IReadOnlyCollection<object> Blockers => _blockers;

    public void Enable(object source) => Change(_activators.Add(source));
    public void Disable(object source) => Change(_activators.Remove(source));
    public void Block(object source) => Change(_blockers.Add(source));
    public void Unblock(object source) => Change(_blockers.Remove(source));

    public void Refresh()
    {
        var active = _activators.Count > 0 && _blockers.Count == 0;
        if (active == Active) return;
        Active = active;
        OnChange?.Invoke(active);
    }

    void Change(bool changed)
    {
        if (changed) Refresh();
    }

    /// <summary>Forgets everybody and closes, without a word.</summary>
    public void Dispose()
    {
        _activators.Clear();
        _blockers.Clear();
        Active = false;
    }
}
