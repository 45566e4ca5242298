namespace Thornvale.Arena.Dragons;

/// <summary>A dragon's attack and his critical values, at one level and perhaps at a higher one.</summary>
public sealed class DragonStats : Component
{
    [SceneField] SummaryStatIncreasePresenter _attack = null!, _criticalRate = null!, _criticalDamage = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(DragonData now, DragonData next)
    {
        _attack.Setup(Statistics.ATTACK, _texts.FormatAsNumber(now.Attack), _texts.FormatAsNumber(next.Attack));
        _criticalRate.Setup(Statistics.CRI_CHANCE, _texts.FormatAsPercent(now.CriticalRateFactor), _texts.FormatAsPercent(next.CriticalRateFactor));
        _criticalDamage.Setup(Statistics.CRI_DAMAGE, _texts.FormatAsPercent(now.CriticalDamageFactor), _texts.FormatAsPercent(next.CriticalDamageFactor));
    }

    /// <summary>What has changed appears, one after the other.</summary>
    public Sequence Reveal(DragonData before, DragonData now)
    {
        Setup(before, now);
        var reveal = new Sequence();
        foreach (var (row, changed) in ((SummaryStatIncreasePresenter, bool)[])[(_attack, before.Attack != now.Attack),
            (_criticalRate, before.CriticalRateFactor != now.CriticalRateFactor), (_criticalDamage, before.CriticalDamageFactor != now.CriticalDamageFactor)])
        {
            if (changed) reveal.Append(row.Reveal());
        }
        return reveal;
    }
}
