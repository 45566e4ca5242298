using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;

namespace Thornvale.Server.Pvp;

/// <summary>A player's team as others fight it.</summary>
public static class PvpTeams
{
    /// <summary>The team that he has chosen, or else the one that fights for him on the maps.</summary>
    public static Team DefenceOf(Gamestate state) => Saved(state)
        ?? state.Teams.Teams.Find(team => team.Name == nameof(BattleType.HEX_MAP) && HasHeroes(state, team)) ?? Strongest(state);

    /// <summary>Nothing until he has saved one.</summary>
    public static Team? Saved(Gamestate state) => state.Teams.Teams.Find(team => team.Name == nameof(BattleType.PVP_DEFENSE) && HasHeroes(state, team));

    static bool HasHeroes(Gamestate state, Team team) => team.Heroes.Any(state.HeroCollection.ContainsKey);

    static Team Strongest(Gamestate state)
    {
        var team = Team.Empty(Team.HERO_SLOTS, nameof(BattleType.PVP_DEFENSE), state.DragonCollection.Keys.FirstOrDefault());
        state.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).Take(Team.HERO_SLOTS).Select(hero => hero.Id).ToArray().CopyTo(team.Heroes, 0);
        return team;
    }

    /// <summary>It stays as it is, whatever its owner does with his heroes.</summary>
    public static SimplePlayerTeam Describe(GameConfig config, Gamestate state, Team team)
    {
        var (heroes, leader) = (team.Heroes.Select(state.HeroCollection.GetItem).OfType<Creature>().ToList(), team.GetLeaderHero());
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
        CreatureData = new()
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
        },
    };
}
