using Thornvale.Combat.Engine;
using Thornvale.Server.Company;
using Thornvale.Server.Pvp;

namespace Thornvale.Server.Guilds;

/// <summary>What computed members do in a day, each at his own hours: they hang up their shields, and fight the titan three times.</summary>
public sealed class CompanyHabits(GameWorld world, ComputedPlayers company, SilentBattles battles, GuildFair fair, GameClock clock, Random random)
{
    const int Fights = 3, Minute = 60, Hour = 60 * Minute;
    const double ComesAtAll = .85, PressesTheButton = .8;

    /// <summary>Everything between two moments of one day, in its order.</summary>
    public void Act(GuildRecord guild, long from, long to)
    {
        var day = clock.Day(from);
        foreach (var (_, act) in guild.Company.SelectMany(member => PlansOf(guild, member, day, isOver: to == day.End))
            .Where(plan => plan.Time > from && plan.Time <= to).OrderBy(plan => plan.Time).ToArray())
            act();
    }

    IEnumerable<(long Time, Action Act)> PlansOf(GuildRecord guild, int member, Period day, bool isOver)
    {
        var habits = HabitsOf(member, day);
        if (TimeOf(habits, day) is not { } comes) yield break;
        yield return (comes, () => HangUp(guild, member, comes, own: false));
        if (habits.NextDouble() < PressesTheButton) yield return (comes + Minute, () => HangUp(guild, member, comes + Minute, own: true));
        for (var fight = 1; fight <= Fights; fight++)
        {
            var time = comes + fight * habits.Next(2 * Minute, 3 * Hour);
            yield return (time, () => Fight(guild, member, time, isOver));
        }
    }

    /// <summary>When he came, today or on the last day on which he did.</summary>
    public static long LastVisitOf(int member, long now, GameClock clock)
    {
        long? comes;
        for (var day = clock.Day(now); (comes = TimeOf(HabitsOf(member, day), day)) == null || comes > now;) day = clock.Day(day.Start - 1);
        return comes.Value;
    }

    static Random HabitsOf(int member, Period day) => new(member * 397 ^ day.First.DayNumber);
    static long? TimeOf(Random habits, Period day) => habits.NextDouble() > ComesAtAll ? null : day.Start + habits.Next(Hour / 2, 14 * Hour);

    /// <param name="own">By the button; the other shield comes with the first visit of a day.</param>
    public static bool HangUp(GuildRecord guild, int member, long now, bool own)
    {
        var data = guild.Details.CheckInData.GetValueOrDefault(member) ?? new();
        var shield = own ? data.MemberCheckIn : data.DailyCheckIn;
        if (shield.CheckedIn) return false;
        (shield.CheckedIn, shield.Timestamp) = (true, now);
        guild.Details.CheckInData[member] = data;
        guild.Details.CheckInRewards.ReachTier++;
        guild[member].LastActivityTimestamp = now;
        return true;
    }

    void Fight(GuildRecord guild, int member, long time, bool isOver)
    {
        if (guild.Details.RaidBoss is not { } titan || company.Find(member) is not { } fighter) return;
        Titans.Add(titan, (isOver ? Guess(guild.Details, titan, member, time) : null) ?? Fight(titan, fighter, time));
        fair.Count(guild, member, time);
        guild[member].LastActivityTimestamp = time;
    }

    /// <summary>
    /// Only the damage is remembered of days that are over, and a member always does about the same to titans of a kind. Real battles would keep somebody who comes
    /// back after a week waiting for seconds. Null for a newcomer, of whom too little is known.
    /// </summary>
    TitanFightSummary? Guess(GuildDetails guild, RaidBoss titan, int member, long time)
    {
        const double Spread = .25;
        var known = guild.RaidBossHistory.AllItems.Prepend(titan).OrderByDescending(other => other.CreatureConfigId == titan.CreatureConfigId)
            .SelectMany(other => other.FightHistory.AllItems).Where(fight => fight.PlayerId == member).Take(Fights).ToArray();
        if (known.Length < Fights) return null;
        var luck = 1 + Spread * (2 * random.NextDouble() - 1);
        return Summarize(member, IdOf(titan, member, time), time - 2 * Minute, time, [], [], (long)(known.Average(fight => fight.TitanReceiveDamage) * luck));
    }

    TitanFightSummary Fight(RaidBoss titan, ComputedPlayer fighter, long time)
    {
        var stats = battles.Fight(fighter.BestTeam.Describe(fighter.State, world.Config), titan.Titan);
        var heroes = fighter.BestTeam.Heroes.Select(fighter.State.HeroCollection.GetItem).OfType<Creature>().ToArray();
        var fighters = BattleStatsHelper.GetCreaturesFightData(stats);
        // the battle has numbered them by their places
        foreach (var data in fighters.Where(data => data.HeroId > 0 && data.HeroId <= heroes.Length)) data.HeroId = heroes[data.HeroId - 1].Id;
        return Summarize(fighter.Id, IdOf(titan, fighter.Id, time), time - 2 * Minute, time, heroes, fighters,
            BattleStatsHelper.GetEnemyDamageReceivedPerCreature(stats).Values.Sum(damage => (long)damage));
    }

    static string IdOf(RaidBoss titan, int member, long time) => $"{titan.Id}.{member}.{time}";

    /// <summary>A fight as the guild remembers it, whoever has fought.</summary>
    public static TitanFightSummary Summarize(int player, string battleId, long start, long end,
        IEnumerable<Creature> heroes, List<FinishBattleMessage.CreatureFightData> fighters, long damage)
    {
        const int Dragon = TeamCommander.PLAYER_COMMANDER_ID;
        return new()
        {
            BattleId = battleId,
            PlayerId = player,
            StartTimestamp = start,
            EndTimestamp = end,
            TitanReceiveDamage = damage,
            PlayerHeroes = [.. heroes.Select(hero => Describe(hero, fighters.Find(fighter => fighter.HeroId == hero.Id)))],
            DragonDamageDealt = Dealt(fighter => fighter.HeroId == Dragon),
            BoostersDamageDealt = Dealt(fighter => fighter.HeroId > Dragon),
        };

        uint Dealt(Func<FinishBattleMessage.CreatureFightData, bool> who) => (uint)fighters.Where(who).Sum(fighter => Math.Max(0, fighter.DealtDamage));
    }

    static CreatureFightData Describe(Creature hero, FinishBattleMessage.CreatureFightData? did) => new()
    {
        Creature = new()
        {
            HeroId = hero.Id, CreatureConfig = hero.CreatureConfigId,
            Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars,
        },
        DealtDamage = (uint)Math.Max(0, did?.DealtDamage ?? 0),
        ReceiveDamage = (uint)Math.Max(0, did?.ReceiveDamage ?? 0),
        Healed = (uint)Math.Max(0, did?.Healed ?? 0),
    };
}
