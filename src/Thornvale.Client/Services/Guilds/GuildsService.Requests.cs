namespace Thornvale.Client.Services.Guilds;

public sealed partial class GuildsService
{
    /// <summary>Brings the player's whole guild.</summary>
    public async Task<Result> GetGuild()
    {
        _isGetGuildInProgress = true;
        try { return await messages.GetGuild.SendAsync(new()); }
        finally { _isGetGuildInProgress = false; }
    }

    public async Task<Result<List<Guild>>> GetGuildsList(CancellationToken cancel = default)
    {
        var reply = await messages.List.SendAsync(new(), cancel);
        return new(reply, reply.Response.Guilds);
    }

    /// <summary>Those that suit the player, the best one first.</summary>
    public async Task<Result<List<Guild>>> GetBestPotentialGuilds(CancellationToken cancel = default)
    {
        var reply = await messages.BestPotentialGuilds.SendAsync(new(), cancel);
        return new(reply, [.. reply.Response.PotentialGuilds.Select(potential => potential.Guild).OfType<Guild>()]);
    }

    /// <summary>The members of any guild. What is not known of them yet comes with <see cref="Players.UserDetailsService"/>.</summary>
    public async Task<Result<List<MemberData>>> GetGuildDetails(string guildId, CancellationToken cancel = default)
    {
        var reply = await messages.Details.SendAsync(new() { ClanId = guildId }, cancel);
        return new(reply, reply.Response.Details is { } details ? [.. details.MembersIds.Select(id => GetMemberData(id, details))] : []);
    }

    /// <summary>The player leads it from then on.</summary>
    public async Task<Result<GuildDetails>> CreateGuild(GuildCreateMessage.Request request)
    {
        var reply = await messages.Create.DecideAsync(request);
        return new(reply, reply.Response.Details!);
    }

    public async Task<Result> UpdateGuild(GuildUpdateRequest request) => await messages.Update.DecideAsync(request);

    /// <summary>Joins an open guild, and asks the others. A full one refuses with <see cref="MaxAmountOfMembers"/>.</summary>
    public async Task<Result<GuildDetails>> JoinGuild(string guildId)
    {
        var reply = await messages.Join.DecideAsync(new() { ClanId = guildId });
        return new(reply, reply.Response.Details!);
    }

    /// <summary>The name of the error that says that a guild is full.</summary>
    public const string MaxAmountOfMembers = "MaxAmountOfMembers";

    public async Task<Result> CancelGuildRequest(string guildId) => await messages.JoinCancel.SendAsync(new() { ClanId = guildId });

    /// <summary>The guilds that have not answered the player yet.</summary>
    public async Task<Result<List<Guild>>> GetGuildPendingRequests(CancellationToken cancel = default)
    {
        var reply = await messages.PendingRequests.SendAsync(new(), cancel);
        return new(reply, reply.Response.Guilds);
    }

    public async Task<Result> ResponseJoinRequest(int userId, bool accept) =>
        await messages.JoinResponse.DecideAsync(new() { userId = userId, accept = accept });
    public async Task<Result> LeaveGuild() => await messages.Leave.DecideAsync(new());
    public async Task<Result> KickMember(int memberId, string reason) =>
        await messages.Kick.DecideAsync(new() { UserId = memberId, Reason = reason });

    /// <param name="swapRank">The leader hands his place over and takes the other's rank.</param>
    public async Task<Result> ChangeMemberRank(int userId, GuildMemberRank rank, Gender rankGender, bool swapRank = false) =>
        await messages.ChangeMemberRank.DecideAsync(new() { userId = userId, rank = rank, rankGender = rankGender, swapRank = swapRank });

    public async Task<Result> CheckIn() => await messages.CheckIn.SendAsync(new());

    /// <summary>The reward for yesterday's check-ins.</summary>
    public async Task<Result<List<RewardItem>>> ClaimReward()
    {
        var reply = await messages.ClaimReward.DecideAsync(new());
        return new(reply, reply.Response.Prizes);
    }

    public async Task<Result> EditGuildRules(string rules) => await messages.EditRules.DecideAsync(new() { Rules = rules });
    public async Task<Result> ViewGuildRules() => await messages.ViewRules.SendAsync(new());
    public async Task<Result> SetLeaderMessage(string message) => await messages.SetLeaderMessage.DecideAsync(new() { Message = message });
    public async Task<Result> MarkLeaderMessageRead() => await messages.LeaderMessageRead.SendAsync(new());
    public async Task<Result> SetWarMessage(string message) => await messages.SetWarMessage.DecideAsync(new() { Message = message });
    public async Task<Result> MarkWarMessageRead() => await messages.WarMessageRead.SendAsync(new());
    public async Task<Result> DonateGuildCoins(int amount) => await messages.DonateCoins.DecideAsync(new() { Amount = amount });

    /// <summary>What the damage done to the present titan may bring.</summary>
    public async Task<Result<GetGuildTitanPotentialRewardsResponse>> GetTitanPotentialRewards(CancellationToken cancel = default)
    {
        var reply = await messages.TitanPotentialRewards.SendAsync(new(), cancel);
        return new(reply, reply.Response);
    }

    public async Task<Result<List<GuildTitanTierPotentialRewards>>> GetAllTitansPotentialRewards(CancellationToken cancel = default)
    {
        var reply = await messages.AllTitansPotentialRewards.SendAsync(new(), cancel);
        return new(reply, reply.Response.TitansRewards);
    }

    /// <summary>What a titan of the past owes the player.</summary>
    public async Task<Result<ClaimGuildTitanRewardsMessage.Response>> ClaimTitanRewards(int raidBossId)
    {
        var reply = await messages.ClaimTitanRewards.SendAsync(new() { RaidBossId = raidBossId });
        return new(reply, reply.Response);
    }
}
