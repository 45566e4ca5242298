namespace Thornvale.DevTools;

/// <summary>One value of a creature, and the way back to what it was.</summary>
public sealed class EditCreatureStatFieldPresenter : Component
{
    [SceneField] DebugField _field = null!;
    [SceneField] DebugCell _backToDefaultButton = null!;

    public void Setup(DebugCreatureEditPanel panel, CreatureStat stat)
    {
        _field.Label = stat.Name;
        _field.NumberSet += value => panel.SetStat(stat, value).Forget();
        _backToDefaultButton.Subscribe(() => panel.ResetStat(stat));
    }

    public void Refresh(float value) => _field.Number = value;
}
