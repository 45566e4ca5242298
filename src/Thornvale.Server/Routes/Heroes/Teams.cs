namespace Thornvale.Server.Routes.Heroes;

/// <summary>Keeps the player's teams, with those heroes, boosters and dragons that the player has.</summary>
sealed class UpdateTeams : Route<TeamsUpdateMessage.Request>
{
    const int Most = 200;
    const string Defence = nameof(BattleType.PVP_DEFENSE);

    protected override void Handle(PlayerRequest player, TeamsUpdateMessage.Request request)
    {
        if (request.Teams.Count is 0 or > Most || request.Teams.Exists(team => !IsTeam(team)))
            throw new RequestRefused(ServerError.BAD_REQUEST, "These are no teams.");
        // The client sends a copy of another team as the defence until there is one; only the arena's own routes save it.
        List<Team> teams = [.. request.Teams.Where(team => team.Name != Defence), .. player.State.Teams.Where(team => team.Name == Defence)];
        foreach (var team in teams) LeaveOutWhatIsGone(team, player);
        player.Change(s => s.Teams).SetTeams(teams);
    }

    static bool IsTeam(Team team) =>
        Enum.TryParse<BattleType>(team.Name.Split('+')[0], out _) && team.Name.Length <= 100
        && team.Heroes.Length <= Team.HERO_SLOTS && team.Boosters.Length <= Team.BOOSTER_SLOTS && team.IndexPerType is >= 0 and < Most;

    static void LeaveOutWhatIsGone(Team team, PlayerRequest player)
    {
        var state = player.State;
        var heroes = state.HeroCollection;
        var chosen = new HashSet<int>();
        for (int i = 0; i < team.Heroes.Length; i++)
            if (!heroes.ContainsKey(team.Heroes[i]) || !chosen.Add(team.Heroes[i])) team.Heroes[i] = -1;
        var isForWar = team.Name == nameof(BattleType.GUILD_WAR); // machines are no items of the player
        for (int i = 0; i < team.Boosters.Length; i++)
        {
            var isMachine = isForWar && player.Config.GuildWarSiegeBoostersConfig.ContainsKey(team.Boosters[i]);
            if (!isMachine && state.GameItems.GetAmount(team.Boosters[i]) == 0) team.Boosters[i] = "";
        }
        if (!state.DragonCollection.ContainsKey(team.DragonId)) team.DragonId = state.DragonCollection.Keys.FirstOrDefault();
        team.Power = heroes.GetCreaturesWithIds(chosen).Sum(hero => hero.Power);
    }
}
