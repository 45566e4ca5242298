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

    /// <summary>The team of the last battle, whatever its kind: its heroes were there, and few others are among them. Nothing before the first battle.</summary>
    public Team? FindLast(MainHeroCollection heroes)
    {
        var last = heroes.AllItemsEnumerable.Select(hero => hero.LastUsed).DefaultIfEmpty().Max();
        return Teams.Where(team => team.IsUsedLast).MaxBy(team => heroes.GetCreaturesWithIds(team.Heroes).Sum(hero => hero.LastUsed == last ? 1 : -1));
    }

    public IEnumerator<Team> GetEnumerator() => Teams.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

sealed class PlayerTeamsConverter : PartConverter<PlayerTeams, List<Team>>
{
    protected override void Fill(PlayerTeams part, List<Team> json) => part.SetTeams(json);
    protected override List<Team> ToJson(PlayerTeams part) => part.Teams;
}
