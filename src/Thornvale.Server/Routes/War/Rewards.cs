using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>The chests of a war. While it is fought they are only a promise.</summary>
sealed class GetPotentialWarRewards(WarBook wars, WarRanking ranking)
    : Route<GuildWarGetPotentialRewardsMessage.Request, GuildWarGetPotentialRewardsMessage.Response>, ISharing
{
    protected override GuildWarGetPotentialRewardsMessage.Response Handle(PlayerRequest player, GuildWarGetPotentialRewardsMessage.Request request)
    {
        var (war, side) = wars.TakenPart(player, request.WarLocationId);
        var (other, outcome) = (war.Against(side), side.Outcome);
        var own = outcome?.Users.Find(user => user.Member?.UserId == player.PlayerId)?.UserPointsType;
        var (hasTreasury, chests) = (outcome?.HasTakenTreasury ?? WarJudge.HasTreasury(war, side), outcome?.Chests.RewardsInfo.Count ?? side.Players.Count);
        return new()
        {
            GuildWarRewards = outcome?.Chests ?? new(), CommonChestAmount = hasTreasury ? 0 : chests, TreasureChestAmount = hasTreasury ? chests : 0,
            OpponentGuildId = other.GuildId, OpponentGuildLeague = player.Config.GuildWarLobbyConfig.Leagues[ranking.LeagueOf(other.Score)].Id,
            DidWinWar = outcome?.Status == BattleStatus.WON, DidLoseWar = outcome?.Status == BattleStatus.LOSS, DidGuildCaptureTreasury = hasTreasury,
            DidCollectAnyPoints = own?.GetTotalPointsForChest(player.Config.GuildWarPointsConfig.IndividualChestPoints.TotalLimit) > 0,
        };
    }
}

sealed class ClaimWarReward(WarBook wars, WarPrizes chests, Prizes prizes)
    : Route<GuildWarClaimGuildChestsMessage.Request, GuildWarClaimGuildChestsMessage.Response>, ISharing
{
    protected override GuildWarClaimGuildChestsMessage.Response Handle(PlayerRequest player, GuildWarClaimGuildChestsMessage.Request request)
    {
        var (war, side) = wars.Past(player, request.WarLocationId);
        var (outcome, found) = (side.Outcome!, chests.Open(player, side.Outcome!, request.Index));
        if (found != null)
        {
            player.Change(s => s.Wars).RewardsStatus[war.Id] = true;
            wars.Keep(player, war);
        }
        return new()
        {
            Prizes = found == null ? [] : prizes.Give(player, found, WaitingRewardType.GUILD_WAR), ChestAlreadyClaimed = found == null,
            GuildWarRewards = outcome.Chests, CommonChestAmount = outcome.CommonChests, TreasureChestAmount = outcome.TreasureChests,
        };
    }
}

sealed class GetClaimedWarReward(WarBook wars) : Route<GuildWarGetClaimedRewardDetailsMessage.Request, GuildWarGetClaimedRewardDetailsMessage.Response>, ISharing
{
    protected override GuildWarGetClaimedRewardDetailsMessage.Response Handle(PlayerRequest player, GuildWarGetClaimedRewardDetailsMessage.Request request) =>
        new() { Rewards = wars.Past(player, request.WarLocationId).Side.Outcome!.Opened.GetValueOrDefault(request.Index) ?? [] };
}

/// <summary>Opens the player's own chests, for which he pays with his points.</summary>
class ClaimOwnWarChest(WarPrizes chests, Prizes prizes, WarRanking ranking)
    : Route<GuildWarClaimIndividualChestsMessage.Request, GuildWarClaimIndividualChestsMessage.Response>, ISharing
{
    protected override GuildWarClaimIndividualChestsMessage.Response Handle(PlayerRequest player, GuildWarClaimIndividualChestsMessage.Request request)
    {
        if (request.Amount < 1 || request.Amount > Count(player)) throw new RequestRefused(ServerError.NOT_FOUND, "No chest waits for you.");
        Take(player, request.Amount);
        var league = ranking.LeagueOf(ranking.ScoreOf(player));
        var found = Enumerable.Range(0, request.Amount).SelectMany(_ => chests.OpenOwnChest(player, league)).ToArray();
        return new() { Rewards = prizes.Give(player, found, WaitingRewardType.GUILD_WAR) };
    }

    protected virtual int Count(PlayerRequest player) => player.State.GameItems.GetAmount(WarPointsArrive.Item) / PriceOf(player);
    protected virtual void Take(PlayerRequest player, int amount) => Purse.Take(player, WarPointsArrive.Item, amount * PriceOf(player));
    static int PriceOf(PlayerRequest player) => player.Config.GuildWarIndividualChestConfig.PointsForReward;
}

/// <summary>His points have filled them already.</summary>
sealed class ClaimOwnWarChestNew(WarPrizes chests, Prizes prizes, WarRanking ranking) : ClaimOwnWarChest(chests, prizes, ranking)
{
    public override string Name => NameOf<GuildWarClaimIndividualChestsNewMessage>();

    protected override int Count(PlayerRequest player) => player.State.IndividualChestTypesToClaim.Length;

    protected override void Take(PlayerRequest player, int amount)
    {
        player.Change(nameof(Gamestate.IndividualChestTypesToClaim));
        player.State.IndividualChestTypesToClaim = player.State.IndividualChestTypesToClaim[amount..];
        if (Count(player) == 0)
            player.Change(s => s.Wars).IndividualRewardsStatus = player.State.Wars.IndividualRewardsStatus.ToDictionary(war => war.Key, _ => true);
    }
}

sealed class GetOwnWarChest(WarPrizes chests, WarRanking ranking) : Route<BaseRequestMsg, GuildWarGetIndividualChestRewardsMessage.Response>, ISharing
{
    public override string Name => NameOf<GuildWarGetIndividualChestRewardsMessage>();

    protected override GuildWarGetIndividualChestRewardsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { GrantedRewards = chests.OwnChest(player, ranking.LeagueOf(ranking.ScoreOf(player))) };
}

/// <summary>What the chests of a league hold.</summary>
sealed class GetGuildChestsOfLeague(WarPrizes chests) : Route<GuildWarGetPotentialGuildRewardsMessage.Request, GuildWarGetPotentialGuildRewardsMessage.Response>
{
    protected override GuildWarGetPotentialGuildRewardsMessage.Response Handle(PlayerRequest player, GuildWarGetPotentialGuildRewardsMessage.Request request)
    {
        List<PotentialRewardItem>[] Chest(bool isTreasure) =>
            WarPrizes.Pools(chests.GuildChest(player, request.ChestType != "LOSS", isTreasure, WarPrizes.PlaceOf(request.GuildWarLeague)));
        return new() { PotentialCommonChestRewardPools = Chest(false), PotentialTreasureChestRewardPools = Chest(true) };
    }
}

sealed class GetOwnChestsOfLeague(WarPrizes chests)
    : Route<GuildWarGetPotentialIndividualRewardsMessage.Request, GuildWarGetPotentialIndividualRewardsMessage.Response>
{
    protected override GuildWarGetPotentialIndividualRewardsMessage.Response Handle(PlayerRequest player,
        GuildWarGetPotentialIndividualRewardsMessage.Request request) =>
        new() { PotentialIndividualChestRewardPools = WarPrizes.Pools(chests.OwnChest(player, WarPrizes.PlaceOf(request.GuildWarLeague))) };
}

/// <summary>The guilds by what their wars have brought them, of one league or all.</summary>
sealed class GetWarRanking(WarRanking ranking) : Route<GetGuildWarRankingMessage.Request, GetGuildWarRankingMessage.Response>, ISharing
{
    const int Most = 100;

    protected override GetGuildWarRankingMessage.Response Handle(PlayerRequest player, GetGuildWarRankingMessage.Request request)
    {
        var all = ranking.Rank(player.Now);
        var rows = all.Where(guild => request.League == GuildWarLeague.UNDEFINED || guild.GuildWarLeague == request.League).ToArray();
        foreach (var (place, row) in rows.Index()) row.RankingPlace = place + 1;
        return new()
        {
            Ranking = [.. rows.Skip(Math.Max(0, request.Offset)).Take(Math.Clamp(request.Limit, 1, Most))],
            MyGuild = all.Find(guild => guild.GuildId == player.State.ClanId),
        };
    }
}
