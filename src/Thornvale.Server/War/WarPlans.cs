using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>When computed members attack.</summary>
public sealed class WarPlans(GameWorld world, Random random)
{
    /// <summary>The last ones begin before it is too late.</summary>
    const double ShareOfWar = .9;

    /// <summary>After so many seconds somebody looks again whether there is anybody to fight.</summary>
    const int Patience = 60;

    /// <summary>So many seconds lie between two attacks when they make up for lost time.</summary>
    const int Haste = 10;

    int AttacksEach => world.Config.GuildWarConfig.MaxUniqueAttackingHeroes / world.Config.GuildWarConfig.MaxHeroesInTeam;

    /// <summary>Their attacks are spread over the whole war.</summary>
    public void Make(WarRecord war, long start, int duration)
    {
        war.Plans =
        [
            .. from player in war.Sides.SelectMany(side => side.Players) where ComputedPlayers.Has(player.UserId)
            from attack in Enumerable.Range(0, AttacksEach)
            let time = start + (long)((attack + random.NextDouble()) / AttacksEach * duration * ShareOfWar)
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

    /// <summary>When people are ahead of them, the next ones attack soon, one after the other, and before the war ends.</summary>
    /// <param name="done">The share of their own attacks that people have behind them.</param>
    public void CatchUp(WarRecord war, double done, long now)
    {
        var all = war.Sides.SelectMany(side => side.Players).Count(player => ComputedPlayers.Has(player.UserId)) * AttacksEach;
        var late = war.Plans.Count - (int)(all * (1 - done));
        if (late <= 0) return;
        var pause = Math.Min(Haste, (war.PhaseEnd - now) / (late + 1.0));
        foreach (var (place, plan) in war.Plans.Take(late).Index()) plan.Time = Math.Min(plan.Time, now + (long)((place + 1) * pause));
    }
}
