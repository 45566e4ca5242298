using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.War;

/// <summary>The fights of a war, from the reservation of a squad to what comes of it: the same for people and computed members.</summary>
public sealed class WarFights(GameWorld world, WarFields fields, WarPoints points, WarNews news, GuildMembers members,
    Connections connections)
{
    const string Victory = "victory", Capture = "field_capture", Defence = "defence";
    const int Patience = 60;

    /// <summary>The squad stands in the way, and nobody else fights it or is about to.</summary>
    public bool CanAttack(WarRecord war, WarSide side, string squadId, int attacker, long now) =>
        war.Squads.GetItem(squadId) is { IsDefeated: false, UniqueFieldId.Length: > 0 } squad && fields.CanReach(war, side, squad.UniqueFieldId, now)
            && (!war.Attacks.TryGetValue(squadId, out var attack) || attack.Attacker == attacker);

    /// <summary>The squad waits for him a little while, also when he has kept another one before.</summary>
    public void Reserve(WarRecord war, string squadId, int attacker, long now)
    {
        if (war.Attacks.GetValueOrDefault(squadId) is { BattleId.Length: > 0 }) return;
        foreach (var (other, attack) in war.Attacks.ToArray())
            if (attack.Attacker == attacker && attack.BattleId.Length == 0) Release(war, other);
        war.Attacks[squadId] = new() { Attacker = attacker, Until = now + world.Economy.War.Reservation };
        var squad = war.Squads.GetItem(squadId)!;
        (squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (true, attacker);
    }

    public static void Release(WarRecord war, string squadId)
    {
        war.Attacks.Remove(squadId);
        if (war.Squads.GetItem(squadId) is { } squad) (squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (false, 0);
    }

    public void Begin(WarRecord war, string squadId, int attacker, string battleId, long now)
    {
        war.Attacks[squadId] = new()
        {
            Attacker = attacker, BattleId = battleId, Health = HealthLeft(war, squadId),
            Until = now + world.Config.GuildWarConfig.BattleMaxDuration + world.Economy.War.LateResults,
        };
        var squad = war.Squads.GetItem(squadId)!;
        (squad.InBattle, squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (true, false, attacker);
    }

    /// <summary>
    /// Nobody has to wait for those who take too long, or have left their guild and so fight no more for it, nor at the end for somebody whose program has ended.
    /// </summary>
    /// <returns>Whether there were any.</returns>
    public bool EndLate(Consequences what, WarRecord war)
    {
        var isDecided = WarJudge.IsDecided(war);
        var late = war.Attacks.Where(attack => attack.Value.Until <= what.Now || HasLeft(war, attack.Value.Attacker)
            || isDecided && IsAway(attack.Value, what.Now)).ToArray();
        foreach (var (squad, attack) in late)
        {
            if (attack.BattleId.Length > 0) Lose(what, war, squad);
            else Release(war, squad);
        }
        return late.Length > 0;
    }

    bool HasLeft(WarRecord war, int attacker) => !ComputedPlayers.Has(attacker) && war.SideOf(members.GuildOf(attacker))?.Has(attacker) != true;

    /// <summary>A lost connection is soon there again.</summary>
    bool IsAway(WarAttack attack, long now)
    {
        if (connections.IsOnline(attack.Attacker)) attack.AwaySince = null;
        else attack.AwaySince ??= now;
        return now - attack.AwaySince > Patience;
    }

    /// <summary>The attacker has left the battle. What he has done until then remains.</summary>
    public void Lose(Consequences what, WarRecord war, string squadId) => End(what, war, squadId, war.Attacks[squadId].Attacker, isWon: false, []);

    /// <summary>A battle has ended.</summary>
    /// <param name="health">What the defenders have left, by hero.</param>
    public WarFightEnd End(Consequences what, WarRecord war, string squadId, int attacker, bool isWon, Dictionary<int, int> health)
    {
        var before = war.Attacks.Remove(squadId, out var attack) && attack.Health > 0 ? attack.Health : HealthLeft(war, squadId);
        Hurt(war, squadId, health);
        var left = HealthLeft(war, squadId);
        isWon |= left == 0; // nobody holds the field, also when the last attacker has fallen with the last defender
        var harm = Math.Clamp(1 - left / Math.Max(1.0, before), 0, 1);
        var squad = war.Squads.GetItem(squadId)!;
        Count(squad, isWon);

        var defender = war.OwnerOf(squadId);
        var (side, owner) = (war.Against(defender), defender.Squads[squadId].OwnerId);
        var end = new WarFightEnd { IsWon = isWon, ChestPoints = points.Attacked(what, war, side, attacker, isWon, harm) };
        points.Defended(what, war, defender, owner, hasHeld: !isWon);
        if (!isWon)
        {
            end.DefencePoints[Defence] = world.Economy.War.Defence;
            war.PointsOf(defender).GuildPoints += end.DefencePoints[Defence];
            news.Fought(what, war, defender, owner, attacker, squad.UniqueFieldId, isAttack: false, end.DefencePoints[Defence]);
            return end;
        }
        end.Points[Victory] = squad.PointsForVictory;
        war.PointsOf(side).GuildPoints += squad.PointsForVictory;
        news.Fought(what, war, side, attacker, owner, squad.UniqueFieldId, isAttack: true, squad.PointsForVictory);
        if (!war.Standing(squad.UniqueFieldId).Any()) end.Points[Capture] = fields.Take(what, war, side, squad.UniqueFieldId);
        return end;
    }

    static void Count(TeamState squad, bool isBeaten)
    {
        (squad.InBattle, squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (false, false, 0);
        (squad.UseCount, squad.IsDefeated) = (squad.UseCount + 1, isBeaten);
        if (isBeaten) (squad.LostFights, squad.WinStreak) = (squad.LostFights + 1, 0);
        else (squad.WonFights, squad.WinStreak) = (squad.WonFights + 1, squad.WinStreak + 1);
    }

    /// <summary>Whoever has fallen stays out, also when the attack is lost.</summary>
    public static void Hurt(WarRecord war, string squadId, Dictionary<int, int> health)
    {
        var (squad, team) = (war.Squads.GetItem(squadId)!, war.OwnerOf(squadId).Squads[squadId]);
        squad.HeroesHealth = team.Heroes.OfType<GuildWarHero>().ToDictionary(hero => hero.Id, hero =>
        {
            var full = hero.CreatureData!.Health;
            var before = squad.HeroesHealth.GetValueOrDefault(hero.Id, full);
            return before == 0 ? 0 : Math.Clamp(health.GetValueOrDefault(hero.Id, before), 0, full);
        });
    }

    static int HealthLeft(WarRecord war, string squadId)
    {
        var health = war.Squads.GetItem(squadId)!.HeroesHealth;
        return war.OwnerOf(squadId).Squads[squadId].Heroes.OfType<GuildWarHero>().Sum(hero => health.GetValueOrDefault(hero.Id, hero.CreatureData!.Health));
    }
}

/// <summary>What a battle has brought: by its reason, and for the attacker's own chest.</summary>
public sealed class WarFightEnd
{
    public bool IsWon { get; init; }
    public Dictionary<string, int> Points { get; } = [];
    public Dictionary<string, int> DefencePoints { get; } = [];
    public int ChestPoints { get; init; }
}
