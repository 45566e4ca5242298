using Thornvale.Core.Model.Json;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>The state itself comes with a push.</summary>
sealed class GetWarState(WarBook wars) : Route<BaseRequestMsg, BaseResponseMsg>, ISharing
{
    public override string Name => NameOf<RequestWarStateMessage>();

    protected override BaseResponseMsg Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var (war, _) = wars.Watched(wars.Guild(player));
        player.Tell<GetWarStateBroadcast>(player.PlayerId, new { GuildWarState = war.State });
        return new() { Status = true };
    }
}

sealed class GetWarOpponents(WarBook wars) : Route<BaseRequestMsg, RequestWarOpponentDataMessage.Response>, ISharing
{
    public override string Name => NameOf<RequestWarOpponentDataMessage>();

    protected override RequestWarOpponentDataMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new()
        {
            Guilds =
            [
                .. (wars.Find(wars.Guild(player))?.Sides ?? [])
                    .Select(side => new RequestWarOpponentDataMessage.Guild { GuildId = side.GuildId, Name = side.Name, Banner = side.Banner }),
            ],
        };
}

/// <summary>The whole war, with both guilds and their squads.</summary>
sealed class GetWarCompleteData(WarBook wars) : Route<BaseRequestMsg, RequestWarCompleteDataMessage.Response>, ISharing
{
    public override string Name => NameOf<RequestWarCompleteDataMessage>();

    protected override RequestWarCompleteDataMessage.Response Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var guild = wars.Guild(player);
        var (war, own) = wars.Watched(guild);
        return new()
        {
            WarState = war.State, Fields = war.Fields.Keys, MapConnections = war.Connections,
            SiegeBoosters = own.Machines.GetValueOrDefault(player.PlayerId) ?? [], BonusTreasureChestAmount = own.Players.Count,
            Guilds =
            [
                .. war.Sides.Select(side => new RequestWarCompleteDataMessage.GuildInfo
                {
                    GuildId = side.GuildId, Name = side.Name, Banner = side.Banner, Teams = side.Squads, Players = [.. side.Players],
                    Traps = war.State.WarState.GuildTrapsStateCollection.GetItem(side.GuildId)?.Traps,
                    PlayersLastActivity = side.Players.ToDictionary(member => member.UserId,
                        member => side == own ? guild.Details.MembersDetails.GetValueOrDefault(member.UserId)?.LastActivityTimestamp ?? 0 : 0),
                    UsersParticipateStatus = side == own ? guild.Details.WarData.MembersParticipatedStatus
                        : side.Players.ToDictionary(member => member.UserId, _ => MemberParticipationStatus.ACTIVE),
                }),
            ],
        };
    }
}

/// <summary>How a war has ended: the latest one, or one of the past.</summary>
sealed class GetWarResult(WarBook wars, WarRanking ranking) : Route<GuildGetWarResultMessage.Request, GuildGetWarResultMessage.Response>, ISharing
{
    protected override GuildGetWarResultMessage.Response Handle(PlayerRequest player, GuildGetWarResultMessage.Request request)
    {
        var (war, side) = wars.Past(player, request.WarLocationId);
        var (result, other) = (side.Outcome!, war.Against(side));
        var (winner, loser) = result.Status == Core.Model.Battle.BattleStatus.LOSS ? (other, side) : (side, other);
        return new()
        {
            Status = result.Status, UsersResults = result.Users, UserGuildId = side.GuildId,
            CommonChestAmount = result.CommonChests, TreasureChestAmount = result.TreasureChests,
            GuildsResults = war.Sides.ToDictionary(guild => guild.GuildId, guild => new GuildGetWarResultMessage.GuildResult
            {
                Name = guild.Name, Banner = guild.Banner, Points = guild.Outcome!.Points, TreasureHouses = guild.Outcome.HasTakenTreasury ? 1 : 0,
            }),
            LeagueScore = ranking.Describe(side, player.Now), Mvp = Best(winner, "mvp"),
            Svp = Best(loser, result.Status == Core.Model.Battle.BattleStatus.DRAW ? "mvp" : "svp"),
        };
    }

    /// <param name="badge">He wears it here, and not for ever.</param>
    static GuildGetWarResultMessage.UserResult? Best(WarSide side, string badge)
    {
        if (side.Outcome!.Users.MaxBy(user => user.UserPointsType.UncappedOffensePoints + user.UserPointsType.UncappedDefensePoints) is not { } user)
            return null;
        var best = ModelJson.Read<GuildGetWarResultMessage.UserResult>(ModelJson.Write(user))!;
        if (best.Member != null) best.Member.Profile.Tags = [badge, .. best.Member.Profile.Tags];
        return best;
    }
}
