using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Server.War;

/// <summary>How both sides of a fight in the war begin it.</summary>
public sealed class WarTeams(GameWorld world)
{
    GameConfig Config => world.Config;

    public BattlefieldTeamData Attackers(TeamData team) =>
        WarLine.Create(team.Heroes.ConvertAll(hero => hero?.ToCreature(Config.CreaturesConfig)), team.LeaderIndex, team.Dragon, team.Power);

    /// <summary>As the attacks before have left them.</summary>
    public BattlefieldTeamData Defenders(WarRecord war, string squadId)
    {
        var (team, health) = (war.OwnerOf(squadId).Squads[squadId], war.Squads.GetItem(squadId)!.HeroesHealth);
        return WarLine.Create(team.Heroes.ConvertAll(Stand), team.LeaderIndex, team.Dragon, team.Power);

        Creature? Stand(GuildWarHero? hero)
        {
            // The world may have lost him since the war began.
            if (hero == null || Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) == null) return null;
            var creature = hero.ToCreature(Config.CreaturesConfig);
            creature.StartHealth = health.GetValueOrDefault(hero.Id, creature.Health);
            creature.Id = -hero.Id; // by this the engine tells the sides apart
            return creature.StartHealth > 0 ? creature : null;
        }
    }

    /// <summary>The trap under the squad, and how tired it is.</summary>
    public BattleSpecialRule[] RulesFor(WarRecord war, string squadId)
    {
        var squad = war.Squads.GetItem(squadId)!;
        string[] abilities = [WarTraps.AbilityOf(squad.TrapId, Config), Config.GuildWarConfig.GetExhaust(squad.UseCount)];
        return [.. abilities.Where(ability => ability.Length > 0)
            .Select(ability => new BattleSpecialRule { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = ability })];
    }
}
