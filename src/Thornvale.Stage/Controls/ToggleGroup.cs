namespace Thornvale.Stage;

/// <summary>The toggles below it: at most one is on.</summary>
public sealed class ToggleGroup : Component, IValue<Toggle?>
{
    readonly List<Toggle> _toggles = [];

    /// <summary>Clicking the chosen toggle switches it off.</summary>
    public bool AllowNone { get; set; }
    public Toggle? Selected => _toggles.Find(t => t.IsOn);
    internal bool Busy => Game.Actions.Runs(this);
    public event Action<Toggle?>? Changed;

    internal void Add(Toggle toggle) => _toggles.Add(toggle);
    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal void OnChanged(Toggle toggle)
    {
        if (toggle.IsOn) foreach (var other in _toggles.ToArray()) if (other != toggle) other.IsOn = false;
        if (toggle.IsOn || Selected == null) Changed?.Invoke(Selected);
    }
}
