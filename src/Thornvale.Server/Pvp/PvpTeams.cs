namespace Thornvale.Server.Pvp;

/// <summary>A player's team as others fight it.</summary>
public static class PvpTeams
{
    /// <summary>The team that he has chosen, or else the one that fights for him on the maps.</summary>
    public static Team DefenceOf(Gamestate state) => Saved(state)
        ?? state.Teams.Teams.Find(team => team.Name == nameof(BattleType.HEX_MAP) && HasHeroes(state, team)) ?? Strongest(state);

    /// <summary>Nothing until he has saved one.</summary>
    public static Team? Saved(Gamestate state) => state.Teams.Teams.Find(team => team.Name == nameof(BattleType.PVP_DEFENSE) && HasHeroes(state, team));

    static bool HasHeroes(Gamestate state, Team team) => team.Heroes.Any(state.HeroCollection.ContainsKey);

    static Team Strongest(Gamestate state)
    {
        var team = Team.Empty(Team.HERO_SLOTS, nameof(BattleType.PVP_DEFENSE), state.DragonCollection.Keys.FirstOrDefault());
        state.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).Take(Team.HERO_SLOTS).Select(hero => hero.Id).ToArray().CopyTo(team.Heroes, 0);
        return team;
    }
}
