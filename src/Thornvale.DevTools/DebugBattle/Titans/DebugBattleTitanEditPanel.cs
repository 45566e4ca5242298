namespace Thornvale.DevTools;

/// <summary>The developer chooses the titan of a titan battle.</summary>
public sealed class DebugBattleTitanEditPanel(DebugBattleMode mode, DebugCreatureCollection creatures) : IChanges
{
    int _chosen = mode.Setup.Titan;

    public event Action? OnChange;

    public IReadOnlyList<TitanSlot> Titans => [.. creatures.Titans.Select(titan => mode.ShowTitan(titan, titan.Id == _chosen, Select))];

    void Select(Creature titan)
    {
        _chosen = titan.Id;
        OnChange?.Invoke();
    }

    public void Save()
    {
        mode.Setup.Titan = _chosen;
        mode.GoBack();
    }

    public void Back() => mode.GoBack();
}
