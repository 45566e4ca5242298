namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>A squad of the war as its attacker meets it.</summary>
static class WarDefenders
{
    /// <summary>Who has fallen in the fights before is not there.</summary>
    public static List<GuildWarHero> FindStanding(TeamData squad, TeamState? state) =>
        [.. squad.Heroes.OfType<GuildWarHero>().Where(hero => state?.HeroesHealth.GetValueOrDefault(hero.Id, 1) != 0)];

    public static SimplePlayerTeam Describe(TeamData squad, TeamState? state)
    {
        var standing = FindStanding(squad, state);
        var leader = squad.Heroes.ElementAtOrDefault(squad.LeaderIndex)?.Id;
        return new()
        {
            Heroes = standing.ConvertAll(Describe), Dragon = squad.Dragon, LeaderSlot = standing.FindIndex(hero => hero.Id == leader), TeamPower = squad.Power,
        };
    }

    static PvpSimpleHero Describe(GuildWarHero hero) => new()
    {
        Id = -hero.Id, CreatureConfigId = hero.CreatureConfigId, Relic = hero.Relic,
        Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars,
        CreatureData = hero.CreatureData,
    };
}
