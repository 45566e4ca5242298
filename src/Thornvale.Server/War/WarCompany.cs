using Thornvale.Combat.Engine;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Pvp;

namespace Thornvale.Server.War;

/// <summary>The computed members fight, too: real battles, by the rules for people, spread over the whole war.</summary>
public sealed class WarCompany(GameWorld world, ComputedPlayers company, WarSquads squads, WarFights fights, SilentBattles battles, GuildMembers members, GuildBook guilds, Random random)
{
    /// <summary>The last ones begin before it is too late.</summary>
    const double ShareOfWar = .9;

    /// <summary>After so many seconds somebody looks again whether there is anybody to fight.</summary>
    const int Patience = 60;

    /// <summary>So many seconds lie between two attacks when people have nobody left to send, and fields that change hands are left in peace.</summary>
    const int Haste = 10, ShortPeace = 60;

    static readonly FieldAimType[] Wanted = [FieldAimType.ATTACK_FIRST, FieldAimType.ATTACK_SECOND,
        FieldAimType.ATTACK_THIRD, FieldAimType.ATTACK, FieldAimType.WEAKEN, FieldAimType.NONE];

    public void Plan(WarRecord war, long start, int duration)
    {
        var attacks = world.Config.GuildWarConfig.MaxUniqueAttackingHeroes / world.Config.GuildWarConfig.MaxHeroesInTeam;
        war.Plans =
        [
            .. war.Sides.SelectMany(side => side.Players).Where(player => ComputedPlayers.Has(player.UserId))
                .SelectMany(player => Enumerable.Range(0, attacks).Select(attack => new WarPlan
                {
                    Player = player.UserId, Time = start + (long)((attack + random.NextDouble()) / attacks * duration * ShareOfWar),
                }))
                .OrderBy(plan => plan.Time),
        ];
    }

    /// <returns>Whether anything has happened.</returns>
    public bool Act(Consequences what, WarRecord war)
    {
        var late = war.Attacks.Where(attack => attack.Value.Until <= what.Now || HasLeft(war, attack.Value.Attacker)).ToArray();
        foreach (var (squad, attack) in late)
        {
            if (attack.BattleId.Length > 0) fights.End(what, war, squad, attack.Attacker, isWon: false, []);
            else Release(war, squad);
        }
        var isHurried = IsLeftToCompany(war) && Hurry(war, what.Now);
        var due = war.Plans.TakeWhile(plan => plan.Time <= what.Now).ToArray();
        war.Plans.RemoveRange(0, due.Length);
        foreach (var plan in due)
        {
            if (WarEnds.IsDecided(war) || Attack(what, war, plan.Player)) continue;
            plan.Time = what.Now + Patience;
            war.Plans.Insert(war.Plans.TakeWhile(other => other.Time <= plan.Time).Count(), plan);
        }
        return isHurried || late.Length + due.Length > 0;
    }

    /// <summary>Whoever leads still has time to place the squads that come home.</summary>
    /// <returns>Whether a field opens earlier than players' maps say.</returns>
    static bool Hurry(WarRecord war, long now)
    {
        foreach (var (place, plan) in war.Plans.Index()) plan.Time = Math.Min(plan.Time, now + (place + 1) * Haste);
        var closed = war.Fields.AllItems.Where(field => field.GracePeriodTimestamp > now + ShortPeace).ToArray();
        foreach (var field in closed) field.GracePeriodTimestamp = now + ShortPeace;
        return closed.Length > 0;
    }

    /// <summary>All people have sent as many heroes as they may, and nobody fights.</summary>
    bool IsLeftToCompany(WarRecord war) => war.Attacks.Count == 0 && war.Sides.SelectMany(side => side.Players).Where(player => !ComputedPlayers.Has(player.UserId))
        .All(player => war.State.HeroesUsed.GetValueOrDefault(player.UserId)?.Used.Length >= world.Config.GuildWarConfig.MaxUniqueAttackingHeroes);

    /// <summary>Nobody can change the war any more, neither now nor when the last field opens.</summary>
    public bool IsDone(WarRecord war, long now) =>
        IsLeftToCompany(war) && !war.Fields.AllItems.Any(field => field.GracePeriodTimestamp > now) && !war.Sides.Exists(side => CanGoOn(war, side, now));

    /// <summary>Somebody can still take a field that stands empty, or attack one. A leader may yet permit what he has forbidden.</summary>
    bool CanGoOn(WarRecord war, WarSide side, long now)
    {
        var fields = war.Fields.Keys.Where(field => fights.CanReach(war, side, field, now)).ToArray();
        var attackers = war.Plans.Select(plan => plan.Player).Where(side.Has).ToHashSet();
        return fields.Any(field => !war.Standing(field).Any()) && (attackers.Count > 0 || side.Players.Exists(player => !ComputedPlayers.Has(player.UserId)))
            || fields.Select(field => fights.FieldOf(war, field).MaxRarity).Distinct().Any(rarity => attackers.Any(attacker => Choose(war, attacker, rarity) != null));
    }

    /// <summary>Whoever leaves his guild fights no more for it.</summary>
    bool HasLeft(WarRecord war, int attacker) => !ComputedPlayers.Has(attacker) && war.SideOf(members.GuildOf(attacker)) == null;

    public static void Release(WarRecord war, string squad)
    {
        war.Attacks.Remove(squad);
        if (war.Squads.GetItem(squad) is { } state) (state.IsEnemyTeamPreparing, state.OffenderUserId) = (false, 0);
    }

    /// <returns>Whether he has found somebody to fight.</returns>
    bool Attack(Consequences what, WarRecord war, int attacker)
    {
        var side = war.Sides.Find(side => side.Has(attacker))!;
        var targets = war.Fields.Keys.Where(field => fights.CanReach(war, side, field, what.Now) && war.Fields.GetItem(field)!.AimType != FieldAimType.DONT_ATTACK).ToArray();
        if (Array.Find(targets, field => !war.Standing(field).Any()) is { } free)
        {
            fights.Take(what, war, side, free);
            targets = [.. targets.Where(field => field != free)];
        }
        var choice = targets.SelectMany(war.Standing).Where(squad => fights.CanAttack(war, side, squad, attacker, what.Now))
            .OrderBy(squad => Array.IndexOf(Wanted, war.Fields.GetItem(war.Squads.GetItem(squad)!.UniqueFieldId)!.AimType)).ThenBy(squad => Strength(war, squad))
            .Select(squad => (Squad: squad, Team: Choose(war, attacker, fights.FieldOf(war, war.Squads.GetItem(squad)!.UniqueFieldId).MaxRarity)))
            .FirstOrDefault(choice => choice.Team != null);
        if (choice is not { Squad: { } squad, Team: { } team }) return false;
        Use(war, attacker, team.Heroes.OfType<GuildWarHero>().Select(hero => hero.Id));
        var battle = battles.Fight(fights.Attackers(team), fights.Defenders(war, squad), fights.RulesFor(war, squad));
        fights.End(what, war, squad, attacker, battle.BattleStatus == BattleStatus.WON, HealthOf(battle));
        guilds.Open(side.GuildId)?.Details.MembersDetails.GetValueOrDefault(attacker)?.LastActivityTimestamp = what.Now;
        return true;
    }

    static Dictionary<int, int> HealthOf(IBattlefield battle) =>
        BattleStatsHelper.GetCreaturesHealthData(battle.EnemyTeam).Points.ToDictionary(enemy => -enemy.Key, enemy => enemy.Value);

    static double Strength(WarRecord war, string squad)
    {
        var (team, left) = (war.OwnerOf(squad).Squads[squad], war.Squads.GetItem(squad)!.HeroesHealth);
        return team.Heroes.OfType<GuildWarHero>().Sum(hero => (double)hero.CreatureData!.Attack * left.GetValueOrDefault(hero.Id, hero.CreatureData.Health));
    }

    /// <summary>The strongest who have not attacked yet, and are not too rare for the field.</summary>
    TeamData? Choose(WarRecord war, int attacker, CreatureRarity rarity)
    {
        if (company.Find(attacker) is not { } player) return null;
        var (used, rules) = (war.State.HeroesUsed.GetValueOrDefault(attacker)?.Used ?? [], world.Config.GuildWarConfig);
        int[] heroes = [.. player.State.HeroCollection.AllItems.Where(hero => hero.Rarity <= rarity && !used.Contains(hero.Id))
            .OrderByDescending(hero => hero.Power).DistinctBy(hero => hero.CreatureConfigId).Take(rules.MaxHeroesInTeam).Select(hero => hero.Id)];
        return heroes.Length < rules.MaxHeroesInTeam || used.Length + heroes.Length > rules.MaxUniqueAttackingHeroes
            ? null : squads.Describe(player.State, attacker, heroes, player.BestTeam.DragonId);
    }

    public static void Use(WarRecord war, int attacker, IEnumerable<int> heroes)
    {
        if (!war.State.HeroesUsed.TryGetValue(attacker, out var state)) war.State.HeroesUsed[attacker] = state = new();
        state.Used = [.. state.Used.Union(heroes)];
    }
}
