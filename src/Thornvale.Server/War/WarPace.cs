using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>
/// A war goes as fast as its people fight. Computed members keep pace with whoever has most before him, and when nobody of flesh and blood can fight any more,
/// the war comes to its end.
/// </summary>
public sealed class WarPace(GameWorld world, WarStore wars, WarFields fields, WarPlans plans)
{
    /// <summary>In the last minutes fields that change hands are left in peace for so many seconds. Whoever leads still has time to place squads there.</summary>
    const int ShortPeace = 30;

    GuildWarConfig Rules => world.Config.GuildWarConfig;

    /// <returns>Whether players' maps tell something else of the time.</returns>
    public bool Keep(WarRecord war, long now)
    {
        if (war.FullTime == 0) war.FullTime = war.PhaseEnd;
        var (before, done) = (war.PhaseEnd, ShareDone(war));
        // So shortly before the end nobody could begin a fight anyway. It is enough for the fights that are left, and to take what stands empty.
        war.PhaseEnd = done < 1 ? war.FullTime : Math.Min(war.PhaseEnd, now + Rules.BattleDurationGracePeriod);
        plans.CatchUp(war, done, now);
        return done == 1 && ShortenPeace(war, now) || war.PhaseEnd != before;
    }

    static bool ShortenPeace(WarRecord war, long now)
    {
        var closed = war.Fields.AllItems.Where(field => field.GracePeriodTimestamp > now + ShortPeace).ToArray();
        foreach (var field in closed) field.GracePeriodTimestamp = now + ShortPeace;
        return closed.Length > 0;
    }

    public bool IsLeftToCompany(WarRecord war) => ShareDone(war) == 1;

    /// <summary>How much of his attacks the slowest person has behind him; 1 when nobody can fight any more.</summary>
    double ShareDone(WarRecord war) => war.Sides.SelectMany(side => PeopleOf(side).Select(person => ShareDone(war, side, person))).DefaultIfEmpty(1).Min();

    double ShareDone(WarRecord war, WarSide side, int person)
    {
        var (sent, isFighting) = (war.HeroesUsedBy(person).Length, war.IsFighting(person));
        if (sent == 0) return 0; // he may still come
        var reserve = side.Reserves.GetValueOrDefault(person)
            ?? new() { Count = Rules.MaxUniqueAttackingHeroes - sent }; // the war began before they were counted
        if (!isFighting && !HasTarget(war, side, reserve)) return 1;
        return Math.Max(0, sent - (isFighting ? Rules.MaxHeroesInTeam : 0)) / (double)(sent + reserve.Count);
    }

    /// <summary>Whoever has left his guild fights no more.</summary>
    IEnumerable<int> PeopleOf(WarSide side) => wars.GuildOf(side) is not { } guild ? []
        : side.Players.Select(player => player.UserId).Where(player => !ComputedPlayers.Has(player) && WarParticipants.IsActive(guild, player));

    /// <summary>There is somebody whom they may fight, or an empty field that leads on.</summary>
    bool HasTarget(WarRecord war, WarSide side, WarReserve reserve) => reserve.Count > 0 && war.Fields.Keys.Any(field =>
        fields.CanReach(war, side, field, now: long.MaxValue) && (fields.RulesOf(war, field).MaxRarity >= reserve.Rarity || !war.Standing(field).Any()));

    /// <summary>Notes whom the player can still send after an attack.</summary>
    public void CountReserve(PlayerRequest player, WarRecord war, WarSide side)
    {
        var used = war.HeroesUsedBy(player.PlayerId);
        var fresh = player.State.HeroCollection.AllItems.Where(hero => !used.Contains(hero.Id)).ToArray();
        side.Reserves[player.PlayerId] = new()
        {
            Count = Math.Min(fresh.Length, Rules.MaxUniqueAttackingHeroes - used.Length), Rarity = fresh.Select(hero => hero.Rarity).DefaultIfEmpty().Min(),
        };
    }
}
