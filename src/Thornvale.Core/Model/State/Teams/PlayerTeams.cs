using System.Collections;

namespace Thornvale.Core.Model.State;

/// <summary>The player's saved teams. There is always one.</summary>
[JsonConverter(typeof(PlayerTeamsConverter))]
public class PlayerTeams : IEnumerable<Team>
{
    public List<Team> Teams { get; private set; } = [new()];

    public void SetTeams(List<Team> teams)
    {
        if (teams.Count > 0) Teams = teams;
    }

    /// <summary>This team fights now. Each kind of battle remembers its own.</summary>
    public void UseTeam(string name, int indexPerType)
    {
        foreach (var team in Teams.Where(team => team.Name == name)) team.IsUsedLast = team.IndexPerType == indexPerType;
    }

    public IEnumerator<Team> GetEnumerator() => Teams.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

sealed class PlayerTeamsConverter : PartConverter<PlayerTeams, List<Team>>
{
    protected override void Fill(PlayerTeams part, List<Team> json) => part.SetTeams(json);
    protected override List<Team> ToJson(PlayerTeams part) => part.Teams;
}
