using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>Whom the player sends next in a war of guilds. They wait before a field, and the fight begins with them.</summary>
public sealed class WarAttackers(GuildWarService war, PlayerTeamsService teams, Gamestate gamestate)
{
    /// <summary>
    /// The team of the last attack, or the next one that may go as it is. Without any, the first of which somebody may, without the others, or one that
    /// nobody belongs to.
    /// </summary>
    /// <param name="most">The rarest heroes that may attack there.</param>
    public Team Choose(CreatureRarity most)
    {
        var (last, count) = (teams.GetLastUsedTeamIdForBattleType(BattleType.GUILD_WAR), teams.GetTeamsCount(BattleType.GUILD_WAR));
        return Enumerable.Range(0, count).Select(step => teams.GetTeamByIndex(BattleType.GUILD_WAR, (last + step) % count))
            .Select(team => (Left: Reduce(team, most), Size: gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes).Count()))
            .MaxBy(team => (!team.Left.IsEmpty(), CountHeroes(team.Left) == team.Size)).Left;
    }

    Team Reduce(Team team, CreatureRarity most)
    {
        var going = gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes)
            .Where(hero => hero.Rarity <= most && war.GetAttackLock(hero) == CapturingFeature.NONE).Take(war.GetAvailableHeroesCount()).ToArray();
        var reduced = team.Clone();
        reduced.Heroes = [.. reduced.Heroes.Select(id => going.Any(hero => hero.Id == id) ? id : Team.Nobody)];
        reduced.Power = going.Sum(hero => hero.Power);
        if (reduced.GetLeaderHero() == Team.Nobody && going.MaxBy(hero => !string.IsNullOrEmpty(hero.LeaderSkillConfigId)) is { } leader)
            reduced.LeaderSlot = Array.IndexOf(reduced.Heroes, leader.Id);
        return reduced;
    }

    static int CountHeroes(Team team) => team.Heroes.Count(hero => hero > 0);
}
