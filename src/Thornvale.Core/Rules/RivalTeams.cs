namespace Thornvale.Core.Rules;

/// <summary>A player's team as others meet it in a battle.</summary>
public static class RivalTeams
{
    /// <summary>A team of the player whose state this is. The description stays as it is, whatever he does with his heroes.</summary>
    public static SimplePlayerTeam Describe(this Team team, Gamestate state, GameConfig config)
    {
        var leader = team.GetLeaderHero();
        // Nobody can fight any more whom the world has lost.
        var heroes = team.Heroes.Select(state.HeroCollection.GetItem).OfType<Creature>()
            .Where(hero => config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) != null).ToList();
        return new()
        {
            Heroes = [.. heroes.Select((hero, slot) => Describe(config, hero, slot))],
            Dragon = state.DragonCollection.GetItem(team.DragonId) is { } dragon ? new(dragon.DragonConfigId, dragon.Level) : null,
            LeaderSlot = Math.Max(0, heroes.FindIndex(hero => hero.Id == leader)),
            TeamPower = heroes.Sum(hero => hero.Power),
        };
    }

    /// <summary>Enemies have negative ids, by which the engine tells the sides apart.</summary>
    static PvpSimpleHero Describe(GameConfig config, Creature hero, int slot) => new()
    {
        Id = -1 - slot,
        CreatureConfigId = hero.CreatureConfigId,
        Level = hero.Level,
        Ascension = hero.Ascension,
        Awakening = hero.Awakening,
        BloodStars = hero.BloodStars,
        Relic = hero.Relic,
        EquipmentStats = hero.EquipmentStats,
        CreatureData = hero.DescribeStrength(config),
    };

    /// <summary>All that the hero owes to his level, his gear and what he has learnt.</summary>
    public static CreatureData DescribeStrength(this Creature hero, GameConfig config) => new()
    {
        Health = hero.Health,
        Attack = hero.Attack,
        Defense = hero.Defense,
        CriticalDamageFactor = hero.CriticalDamageFactor,
        CriticalChanceFactor = hero.CriticalChanceFactor,
        SpeedGainFactor = hero.SpeedGainFactor,
        ManaGainFactor = hero.ManaGainFactor,
        Resistance = hero.Resistance,
        Accuracy = hero.Accuracy,
        SkillConfigId = hero.SkillConfigId,
        SkillLevel = hero.SkillLevel,
        PassiveAbilities = hero.GetBattleAbilities(config),
        PassiveSkillLevel = hero.PassiveSkillLevel,
    };
}
