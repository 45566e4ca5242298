using Thornvale.Server.Company;
using Thornvale.Server.Days;

namespace Thornvale.Server.War;

/// <summary>The chests of wars: one for each participant, and those that members fill with their own points.</summary>
public sealed class WarPrizes(GameWorld world, GameClock clock, DayPay pay, Prizes prizes)
{
    Economy.WarRules Rules => world.Economy.War;

    /// <param name="league">From 0, the lowest.</param>
    /// <returns>What only wars bring comes first.</returns>
    public List<RewardItem> GuildChest(PlayerRequest player, bool isWon, bool isTreasure, int league)
    {
        var found = Fill(Rules.GuildChests[isWon ? "WIN" : "LOSS"], league, isTreasure ? Rules.TreasureTimes : 1);
        if (isWon) found.InsertRange(0, NewTo(player, Rules.Trophies));
        if (isTreasure) found.InsertRange(0, NewTo(player, Rules.Treasures));
        return found.ConvertAll(prize => pay.For(player, prize));
    }

    /// <summary>The first that he has never had, and that does not wait for him either. Pieces never end.</summary>
    IEnumerable<RewardItem> NewTo(PlayerRequest player, List<RewardItem> trophies)
    {
        var waiting = player.State.InboxRewardsCollection.AllItems.Select(reward => KeyOf(reward.Item)).ToHashSet();
        return trophies.Where(trophy => trophy is ShardReward || !waiting.Contains(KeyOf(trophy)) && !prizes.Has(player, trophy)).Take(1);

        static (string, string?) KeyOf(RewardItem prize) => (prize.Name, (prize as DefenseBackgroundRewardItem)?.Background);
    }

    /// <summary>What the player's next chest holds. The first one of each week is the full one.</summary>
    public List<RewardItem> OwnChest(PlayerRequest player, int league)
    {
        var found = Fill(Rules.OwnChest, league, 1);
        return GameClock.IsAhead(player.Memory<WarWeek>().Until, player.Now, clock.Week)
            ? found : [.. Rules.FirstOwnChestOfWeek, .. found.Select(prize => pay.For(player, prize))];
    }

    public List<RewardItem> OpenOwnChest(PlayerRequest player, int league)
    {
        var found = OwnChest(player, league);
        player.Remember<WarWeek>().Until = clock.Week(player.Now).End;
        return found;
    }

    /// <summary>What the server remembers of a player and his chests.</summary>
    [StoredAs("WarWeek")]
    sealed class WarWeek
    {
        /// <summary>Until then he has had the best one.</summary>
        public long Until { get; set; }
    }

    static List<RewardItem> Fill(Dictionary<string, Economy.Rising> prizes, int league, float times) =>
        [.. prizes.Select(prize => new RewardItem { Name = prize.Key, Amount = (int)(prize.Value.At(league) * times) }).Where(prize => prize.Amount > 0)];

    /// <summary>Their names follow the one that says nothing.</summary>
    public static int PlaceOf(GuildWarLeague league) => Math.Max(0, (int)league - 1);
    public static GuildWarLeague LeagueAt(int place) => (GuildWarLeague)(place + 1);

    /// <summary>As those see it who ask what a league brings: each thing is in every chest.</summary>
    public static List<PotentialRewardItem>[] Pools(List<RewardItem> chest) => [.. chest.Select(prize =>
    {
        var shown = prize is ShardReward shards ? new PotentialShardRewardItem { RelatedGameItem = shards.RelatedGameItem } : new PotentialRewardItem();
        (shown.Name, shown.Amount, shown.AmountMin, shown.AmountMax) = (prize.Name, prize.Amount, prize.Amount, prize.Amount);
        return new List<PotentialRewardItem> { shown };
    })];

    /// <summary>A chest of the player's choice. Each opens one, and whoever is first has it. Computed members wait until somebody begins.</summary>
    /// <returns>Nothing when somebody else was quicker.</returns>
    public List<RewardItem>? Open(PlayerRequest player, WarOutcome outcome, int index)
    {
        var chests = outcome.Chests.RewardsInfo;
        if (index < 0 || index >= chests.Count) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such chest.");
        if (chests.Exists(other => other.ClaimedUserId == player.PlayerId)) throw new RequestRefused(ServerError.LIMIT_REACHED, "You have opened yours already.");
        if (chests[index].ClaimedUserId != -1) return null;
        var found = Open(player, outcome, index, player.PlayerId, player.State.Commander.Nick);
        foreach (var member in outcome.Users.Select(user => user.Member!).Where(member => ComputedPlayers.Has(member.UserId)))
            if (!chests.Exists(other => other.ClaimedUserId == member.UserId))
                Open(player, outcome, chests.FindIndex(other => other.ClaimedUserId == -1), member.UserId, member.Username);
        return found;
    }

    /// <summary>Computed members find as much as the player with whom they come.</summary>
    List<RewardItem> Open(PlayerRequest player, WarOutcome outcome, int index, int userId, string name)
    {
        var chest = outcome.Chests.RewardsInfo[index];
        (chest.ClaimedUserId, chest.ClaimedUserName) = (userId, name);
        chest.State = outcome.HasTakenTreasury ? RewardInfo.RewardState.OPENED_TREASURE : RewardInfo.RewardState.OPENED_NORMAL;
        return outcome.Opened[index] = GuildChest(player, outcome.Status == BattleStatus.WON, outcome.HasTakenTreasury, outcome.League);
    }
}
