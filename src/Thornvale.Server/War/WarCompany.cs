using Thornvale.Combat.Engine;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Pvp;

namespace Thornvale.Server.War;

/// <summary>The computed members fight, too: real battles, by the rules for people.</summary>
public sealed class WarCompany(GameWorld world, ComputedPlayers company, WarSquads squads, WarTeams teams, WarFields fields, WarFights fights,
    SilentBattles battles, GuildBook guilds)
{
    /// <summary>Whom they attack first, by the marks that leaders set.</summary>
    static readonly FieldAimType[] Wanted = [FieldAimType.ATTACK_FIRST, FieldAimType.ATTACK_SECOND,
        FieldAimType.ATTACK_THIRD, FieldAimType.ATTACK, FieldAimType.WEAKEN, FieldAimType.NONE];

    /// <returns>Whether it was anybody's turn.</returns>
    public bool Fight(Consequences what, WarRecord war)
    {
        var due = WarPlans.Take(war, what.Now);
        foreach (var plan in due)
            if (WarJudge.IsDecided(war) || !Attack(what, war, plan.Player)) WarPlans.PutOff(war, plan, what.Now);
        return due.Length > 0;
    }

    /// <returns>Whether he has found somebody to fight.</returns>
    bool Attack(Consequences what, WarRecord war, int attacker)
    {
        var side = war.Sides.Find(side => side.Has(attacker))!;
        var targets = war.Fields.Keys.Where(field => IsWanted(war, field) && fields.CanReach(war, side, field, what.Now)).ToList();
        if (targets.Find(field => !war.Standing(field).Any()) is { } free)
        {
            fields.Take(what, war, side, free);
            targets.Remove(free);
        }
        foreach (var squad in targets.SelectMany(war.Standing).Where(squad => fights.CanAttack(war, side, squad, attacker, what.Now))
            .OrderBy(squad => Array.IndexOf(Wanted, AimAt(war, war.FieldOf(squad)))).ThenBy(squad => StrengthOf(war, squad)))
        {
            if (Choose(war, attacker, fields.RulesOf(war, war.FieldOf(squad)).MaxRarity) is not { } team) continue;
            Attack(what, war, attacker, team, squad);
            guilds.Open(side.GuildId)?.Details.MembersDetails.GetValueOrDefault(attacker)?.LastActivityTimestamp = what.Now;
            return true;
        }
        return false;
    }

    void Attack(Consequences what, WarRecord war, int attacker, TeamData team, string squad)
    {
        war.Use(attacker, team.Heroes.OfType<GuildWarHero>().Select(hero => hero.Id));
        var battle = battles.Fight(teams.Attackers(team), teams.Defenders(war, squad), teams.RulesFor(war, squad));
        var health = BattleStatsHelper.GetCreaturesHealthData(battle.EnemyTeam).Points.ToDictionary(enemy => -enemy.Key, enemy => enemy.Value);
        fights.End(what, war, squad, attacker, battle.BattleStatus == BattleStatus.WON, health);
    }

    static bool IsWanted(WarRecord war, string field) => AimAt(war, field) switch
    {
        FieldAimType.DONT_ATTACK => false,
        FieldAimType.WEAKEN => war.Standing(field).Skip(1).Any(), // the last squad stays, or the field would fall and all its squads recover
        _ => true,
    };

    static FieldAimType AimAt(WarRecord war, string field) => war.Fields.GetItem(field)!.AimType;

    static double StrengthOf(WarRecord war, string squad)
    {
        var (team, left) = (war.OwnerOf(squad).Squads[squad], war.Squads.GetItem(squad)!.HeroesHealth);
        return team.Heroes.OfType<GuildWarHero>().Sum(hero => (double)hero.CreatureData!.Attack * left.GetValueOrDefault(hero.Id, hero.CreatureData.Health));
    }

    /// <summary>His strongest heroes who have not attacked yet, and are not too rare for the field; null when they are too few.</summary>
    public TeamData? Choose(WarRecord war, int attacker, CreatureRarity rarity)
    {
        if (company.Find(attacker) is not { } player) return null;
        var (used, rules) = (war.HeroesUsedBy(attacker), world.Config.GuildWarConfig);
        if (used.Length + rules.MaxHeroesInTeam > rules.MaxUniqueAttackingHeroes) return null;
        int[] heroes =
        [
            .. player.State.HeroCollection.AllItems.Where(hero => hero.Rarity <= rarity && !used.Contains(hero.Id))
                .OrderByDescending(hero => hero.Power).DistinctBy(hero => hero.CreatureConfigId).Take(rules.MaxHeroesInTeam).Select(hero => hero.Id),
        ];
        return heroes.Length < rules.MaxHeroesInTeam ? null : squads.Describe(player.State, attacker, heroes, player.BestTeam.DragonId);
    }
}
