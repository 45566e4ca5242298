namespace Thornvale.DevTools;

/// <summary>Leaves of a long list those whose id has the typed letters.</summary>
public sealed class DebugSearch
{
    string _text = "";

    /// <summary>Shows the list anew.</summary>
    public Action? Changed { get; set; }

    public bool Finds(Creature creature) => creature.CreatureConfigId.Contains(_text, StringComparison.Ordinal);
    public void Clear() => _text = "";

    public void ValueChanged(string text)
    {
        _text = text;
        Changed?.Invoke();
    }
}

public sealed class DebugSearchPresenter : PanelBase<DebugSearch>
{
    [SceneField] TextField _text = null!;

    protected override void BindModel()
    {
        _text.Value = "";
        DisposeOnUnbind(_text.Subscribe(Model.ValueChanged));
    }
}
