namespace Thornvale.Arena.Dragons;

/// <summary>A dragon at one of his levels. Those behind him are quiet, and his own is marked.</summary>
public sealed class DragonLevelRow : Component
{
    [SceneField] SceneObject _current = null!;
    [SceneField] Text _level = null!, _attack = null!, _criticalRate = null!, _criticalDamage = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(DragonConfig.StatsData stats, int currentLevel)
    {
        _current.SetActive(stats.Level == currentLevel);
        _level.Value = $"{stats.Level}";
        _attack.Value = _texts.FormatAsNumber(stats.Attack);
        _criticalRate.Value = _texts.FormatAsPercent(stats.CriticalRateFactor);
        _criticalDamage.Value = _texts.FormatAsPercent(stats.CriticalDamageFactor);
        foreach (var text in (Text[])[_level, _attack, _criticalRate, _criticalDamage]) text.Color = stats.Level < currentLevel ? Palette.TextOff : Palette.Text;
    }
}
