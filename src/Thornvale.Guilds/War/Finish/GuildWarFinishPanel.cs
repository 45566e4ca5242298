using Thornvale.Client.Services.GuildWar;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Net.Routes;

namespace Thornvale.Guilds.War;

/// <summary>How a war has ended for the guild and for the player.</summary>
public sealed class GuildWarFinishPanel(WarResultData result, string warId)
{
    readonly TaskCompletionSource _continued = new();

    public WarResultData Result => result;
    public string WarId => warId;
    public Task Continued => _continued.Task;

    public GuildGetWarResultMessage.GuildResult? OurGuild => result.GuildsResults.GetValueOrDefault(result.UserGuildId);
    public GuildGetWarResultMessage.GuildResult? OpponentGuild => result.GuildsResults.FirstOrDefault(guild => guild.Key != result.UserGuildId).Value;

    /// <summary>The points before the war, from which they count up.</summary>
    public int PointsBefore => result.LeagueScores.CurrentPoints - result.LeagueScores.ScoreChange;
    /// <summary>Who has not taken part has none.</summary>
    public int UserPoints => result.PlayerResults?.UserPointsType is { } points ? points.OffensePoints + points.DefensePoints : 0;

    public string TitleIds => result.Status switch
    {
        BattleStatus.WON => "guild_war.finish.won",
        BattleStatus.LOSS => "guild_war.finish.lost",
        _ => OpponentGuild == null ? "guild_war.finish.no_foe" : "guild_war.finish.draw",
    };

    public void Continue() => _continued.TrySetResult();
}
