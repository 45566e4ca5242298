using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>How a war has ended for the guild and for the player.</summary>
/// <param name="team">The player's own heroes.</param>
public sealed class GuildWarFinishPanel(WarResultData result, string warId, IReadOnlyList<Creature> team, WarMemberWindows members)
{
    readonly TaskCompletionSource<bool> _continued = new();

    public WarResultData Result => result;
    public string WarId => warId;
    public IReadOnlyList<Creature> Team => team;
    /// <summary>Whether the player wants to see the chests.</summary>
    public Task<bool> Continued => _continued.Task;

    /// <summary>The points before the war, from which they count up.</summary>
    public int PointsBefore => result.LeagueScores.CurrentPoints - result.LeagueScores.ScoreChange;

    /// <summary>Without an opponent nobody has fought.</summary>
    public bool HasUsersInfo => result.GuildsResults.Count > 1;
    public Task ShowUsersInfo() => members.ShowAll(result);

    public void Continue() => _continued.TrySetResult(true);
    /// <summary>He is led away from the war.</summary>
    public void Leave() => _continued.TrySetResult(false);
}
