using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Teams;

/// <summary>The player's saved teams: one or more for each type of battle, told apart by their index.</summary>
public sealed class PlayerTeamsService(Gamestate gamestate, GameConfig config, ActiveFeaturesService features, TeamsUpdateMessage teamsUpdateMessage)
{
    int FirstDragon => gamestate.DragonCollection.Keys.DefaultIfEmpty(1).First();

    // A reply may bring another list.
    List<Team> Teams => gamestate.Teams.Teams;

    /// <param name="id">Which dungeon; the other types need none.</param>
    public Team GetTeam(BattleType battleType, string id = "")
    {
        string name = Team.NameFor(battleType, id);
        return Teams.Find(team => team.Name == name && !CountsAsEmpty(team)) ?? AddTeam(battleType, name, 0);
    }

    public Team GetTeamByIndex(BattleType battleType, int indexPerType, string id = "")
    {
        string name = Team.NameFor(battleType, id);
        return Teams.Find(team => team.Name == name && team.IndexPerType == indexPerType) ?? AddTeam(battleType, name, indexPerType);
    }

    /// <summary>Keeps the team and tells the server of all teams.</summary>
    public async Task<Result> SaveTeam(Team team)
    {
        bool found = false;
        for (int i = 0; i < Teams.Count; i++)
        {
            if (!IsSame(Teams[i], team)) continue;
            Teams[i] = team.Clone();
            found = true;
        }
        if (!found) Teams.Add(team);
        return await teamsUpdateMessage.SendAsync(new() { Teams = Teams });
    }

    /// <summary>The server hears of it when the team fights.</summary>
    public void UpdateLastUsedTeamIndex(Team lastUsedTeam) => gamestate.Teams.UseTeam(lastUsedTeam.Name, lastUsedTeam.IndexPerType);

    public int GetLastUsedTeamIdForBattleType(BattleType battleType, string id = "") =>
        Teams.Find(team => team.Name == Team.NameFor(battleType, id) && team.IsUsedLast)?.IndexPerType ?? 0;

    /// <summary>How many the player may keep for such battles.</summary>
    public int GetTeamsCount(BattleType battleType) =>
        features.IsFeatureActive(Features.TEAM_PRESETS) ? config.TeamsSelectionConfig.GetConfig(battleType)?.AvailableTeamSlotsAmount ?? 1 : 1;

    /// <summary>A new team begins as the one that fights on the maps.</summary>
    Team AddTeam(BattleType battleType, string name, int index)
    {
        var team = battleType == BattleType.GUILD_WAR
            ? Team.Empty(Team.GUILD_WAR_HERO_SLOTS, name, FirstDragon)
            : Teams.Find(team => team.Name == Team.NameFor(BattleType.HEX_MAP))?.Clone() ?? Team.Empty(Team.HERO_SLOTS, name, FirstDragon);
        (team.Name, team.IndexPerType) = (name, index);
        Teams.Add(team);
        return team;
    }

    static bool IsSame(Team one, Team other) => one.Name == other.Name && one.IndexPerType == other.IndexPerType;
    /// <summary>A dragon alone: left over from a team whose heroes are gone.</summary>
    static bool CountsAsEmpty(Team team) => team.DragonId > 0 && team.Heroes.Count(hero => hero == -1) == Team.HERO_SLOTS;
}
