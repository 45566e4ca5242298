namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>A hero's own statistics, now and as they would be.</summary>
public sealed class HeroGains : Component
{
    [SceneField] SummaryStatIncreasePresenter _health = null!, _attack = null!, _defense = null!;

    public void Setup(Creature now, Creature then)
    {
        _health.Setup(Statistics.HEALTH, now.BaseHealth(), then.BaseHealth());
        _attack.Setup(Statistics.ATTACK, now.BaseAttack(), then.BaseAttack());
        _defense.Setup(Statistics.DEFENSE, now.BaseDefense(), then.BaseDefense());
    }

    /// <summary>What has changed appears value by value.</summary>
    public Sequence Reveal()
    {
        var all = new Sequence();
        foreach (var stat in (SummaryStatIncreasePresenter[])[_health, _attack, _defense]) all.Append(stat.Reveal());
        return all;
    }
}

public static class HeroGrowth
{
    /// <summary>What a hero gains with each level at his ascension: health, attack and defence.</summary>
    public static string[] FormatGrowth(this LocalizationManager texts, Creature hero) =>
        [.. new[] { hero.StatsIncrease.HealthIncrease, hero.StatsIncrease.AttackIncrease, hero.StatsIncrease.DefenseIncrease }
            .Select(gain => texts.FormatAsNumber((int)MathF.Round(gain)))];
}
