using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>A squad of the war as its attacker meets it.</summary>
static class WarDefenders
{
    /// <param name="state">Who has fallen in the fights before is not there.</param>
    public static SimplePlayerTeam Describe(TeamData squad, TeamState? state)
    {
        var standing = squad.Heroes.OfType<GuildWarHero>().Where(hero => state?.HeroesHealth.GetValueOrDefault(hero.Id, 1) != 0).ToList();
        var leader = squad.Heroes.ElementAtOrDefault(squad.LeaderIndex)?.Id;
        return new()
        {
            Heroes = standing.ConvertAll(Describe), Dragon = squad.Dragon, LeaderSlot = standing.FindIndex(hero => hero.Id == leader), TeamPower = squad.Power,
        };
    }

    static PvpSimpleHero Describe(GuildWarHero hero) => new()
    {
        Id = -hero.Id, CreatureConfigId = hero.CreatureConfigId, Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars, Relic = hero.Relic,
        CreatureData = hero.CreatureData,
    };
}
