using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>When computed members attack.</summary>
public sealed class WarPlans(GameWorld world, Random random)
{
    /// <summary>The last ones begin before it is too late.</summary>
    const double ShareOfWar = .9;

    /// <summary>After so many seconds somebody looks again whether there is anybody to fight.</summary>
    const int Patience = 60;

    /// <summary>So many seconds lie between two attacks when people have nobody left to send, and fields that change hands are left in peace.</summary>
    const int Haste = 10, ShortPeace = 60;

    /// <summary>Their attacks are spread over the whole war.</summary>
    public void Make(WarRecord war, long start, int duration)
    {
        var attacks = world.Config.GuildWarConfig.MaxUniqueAttackingHeroes / world.Config.GuildWarConfig.MaxHeroesInTeam;
        war.Plans =
        [
            .. from player in war.Sides.SelectMany(side => side.Players) where ComputedPlayers.Has(player.UserId)
            from attack in Enumerable.Range(0, attacks)
            let time = start + (long)((attack + random.NextDouble()) / attacks * duration * ShareOfWar)
            orderby time
            select new WarPlan { Player = player.UserId, Time = time },
        ];
    }

    /// <summary>Takes those that are due.</summary>
    public static WarPlan[] Take(WarRecord war, long now)
    {
        var due = war.Plans.TakeWhile(plan => plan.Time <= now).ToArray();
        war.Plans.RemoveRange(0, due.Length);
        return due;
    }

    /// <summary>There was nobody to fight.</summary>
    public static void PutOff(WarRecord war, WarPlan plan, long now)
    {
        plan.Time = now + Patience;
        war.Plans.Insert(war.Plans.TakeWhile(other => other.Time <= plan.Time).Count(), plan);
    }

    /// <summary>Whoever leads still has time to place the squads that come home.</summary>
    /// <returns>Whether a field opens earlier than players' maps say.</returns>
    public static bool Hurry(WarRecord war, long now)
    {
        foreach (var (place, plan) in war.Plans.Index()) plan.Time = Math.Min(plan.Time, now + (place + 1) * Haste);
        var closed = war.Fields.AllItems.Where(field => field.GracePeriodTimestamp > now + ShortPeace).ToArray();
        foreach (var field in closed) field.GracePeriodTimestamp = now + ShortPeace;
        return closed.Length > 0;
    }
}
