using Thornvale.Client.App;
using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Client.Services.Sparring;

/// <summary>Teams that players post in the chat, and friendly fights against them.</summary>
public sealed class SparringService(SetSparringTeamMessage setTeam, GetSparringTeamMessage getTeam, StartSparringBattleMessage start,
    ShareSparringResultMessage shareResult, GetSparringResultMessage getResult, Gamestate gamestate, GameConfig config, ClientOptions options)
{
    readonly Dictionary<string, GetSparringResultMessage.Response> _battleResults = [];

    /// <returns>The id of the posted team.</returns>
    public async Task<Result<string>> SendTeamToChat(Team team, ChatChannelType channelType, string language, int channel)
    {
        var posted = await setTeam.SendAsync(new()
        {
            Heroes = [.. team.Heroes], DragonId = team.DragonId, LeaderId = team.LeaderSlot,
            ChannelType = NameOf(channelType), Language = language, Channel = channel,
        });
        if (!posted.Success) return posted;
        return new(posted.Response.SparringTeamId);
    }

    /// <summary>Leads others to the team from outside the game; nothing where the game has no page for that.</summary>
    public string? GetTeamLink(string teamId) =>
        options.InvitationHost.Length == 0 ? null : $"https://{options.InvitationHost}/app-qx/Sparring?SparringTeamId={teamId}";

    public async Task<Result<SparringTeam>> GetSparringTeam(string teamId)
    {
        var found = await getTeam.SendAsync(new() { TeamId = teamId });
        return found.Response.SparringTeam is { } team ? new Result<SparringTeam>(team) : found;
    }

    /// <returns>Both teams as they fight.</returns>
    public async Task<Result<BattleFieldInput>> StartBattle(SparringTeam enemy, Team team)
    {
        var started = await start.SendAsync(new()
        {
            Heroes = [.. team.Heroes], DragonId = team.DragonId, LeaderSlot = team.LeaderSlot, BattleType = BattleType.SPARRING, DefenderUserId = enemy.OwnerId,
            SparringTeam = enemy, LastUsedTeamId = team.IndexPerType,
        });
        if (!started.Success) return started;
        var reply = started.Response;
        return new(new BattleFieldInput
        {
            BattleId = reply.BattleId, BattleConfig = reply.BattleConfig ?? new(), PlayerTeam = reply.PlayerTeam ?? new(), EnemyTeam = reply.EnemyTeam ?? new(),
            BattleSpecialRules = [.. reply.BattleSpecialRules],
        });
    }

    /// <param name="fight">How it has ended, and what everybody has done.</param>
    public async Task<Result> ShareBattleResult(ShareSparringResultMessage.Request fight, ChatChannelType channelType, string language, int channel)
    {
        (fight.ChannelType, fight.Language, fight.Channel) = (NameOf(channelType), language, channel);
        return await shareResult.DecideAsync(fight);
    }

    /// <summary>What has been seen once is remembered.</summary>
    public async Task<Result<GetSparringResultMessage.Response>> GetSparringResultData(string sparringId)
    {
        if (_battleResults.TryGetValue(sparringId, out var known)) return new(known);
        var found = await getResult.DecideAsync(new() { BattleId = sparringId });
        if (!found.Success) return found;
        return new(_battleResults[sparringId] = found.Response);
    }

    public bool IsSetTeamOnCooldown(long now) => GetCooldownTime(now) >= 0;

    /// <summary>Seconds until the player may post another team; below 0 when he may.</summary>
    public long GetCooldownTime(long now) => gamestate.SparringData.LastSparringSetTeamTimestamp + config.SparringConfig.SetTeamCooldown - now;

    static string NameOf(ChatChannelType type) => type.ToString().ToLowerInvariant();
}
