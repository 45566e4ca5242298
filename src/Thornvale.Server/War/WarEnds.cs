using Thornvale.Core.Rules.GuildWar;
using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>The end of a war: who has won, what it brings, and what stays of it.</summary>
public sealed class WarEnds(GameWorld world, SharedStore store, WarFights fights, ChatBook chat, WarNews news)
{
    const int KeptWars = 10;
    const double PointsForTenfold = 400;

    /// <summary>One side holds no field any more.</summary>
    public static bool IsDecided(WarRecord war) => war.Sides.Exists(side => !war.Fields.AllItemsEnumerable.Any(field => field.GuildCurrentOwner == side.GuildId));

    public static bool HasTreasury(WarRecord war, WarSide side) =>
        war.Fields.GetItem(WarRecord.FieldId(war.Against(side), WarMap.TreasureHouse))?.GuildCurrentOwner == side.GuildId;

    public void End(Consequences what, WarRecord war, IReadOnlyCollection<GuildRecord> guilds)
    {
        foreach (var (squad, attack) in war.Attacks.ToArray())
            if (attack.BattleId.Length > 0) fights.End(what, war, squad, attack.Attacker, isWon: false, []);
        foreach (var side in war.Sides) side.Outcome = Judge(what, war, side);
        news.Ended(what, war);
        foreach (var guild in guilds) Remember(what, war, guild, war.SideOf(guild.Id)!);
        // Also to those whose guild is gone: they have fought for a chest.
        foreach (var person in war.Sides.SelectMany(side => side.Players).Where(player => !ComputedPlayers.Has(player.UserId)))
            what.Do(person.UserId, new WarOver(war.Id, what.Now));
        foreach (var side in war.Sides) side.Squads = [];
        (war.Attacks, war.Plans) = ([], []);
    }

    WarOutcome Judge(Consequences what, WarRecord war, WarSide side)
    {
        var other = war.Against(side);
        var (own, foreign) = (war.PointsOf(side), war.PointsOf(other).GuildPoints);
        var hasTreasury = HasTreasury(war, side);
        var status = own.GuildPoints > foreign ? BattleStatus.WON : own.GuildPoints < foreign ? BattleStatus.LOSS : BattleStatus.DRAW;
        var expected = 1 / (1 + Math.Pow(10, (other.Score - side.Score) / PointsForTenfold));
        var change = (int)Math.Round(world.Economy.War.Stake * ((status switch { BattleStatus.WON => 1, BattleStatus.DRAW => .5, _ => 0 }) - expected));
        var victory = world.Config.GuildWarPointsConfig.IndividualChestPoints.WarVictory;
        if (status == BattleStatus.WON)
            foreach (var (user, points) in own.UsersPoints)
                fights.Earn(what, war, user, points, () => points.WarVictoryPoints = Math.Min(victory.Limit, hasTreasury ? victory.WithTreasury : victory.WithoutTreasury));
        return new()
        {
            Status = status, HasTakenTreasury = hasTreasury, Points = own.GuildPoints, ScoreChange = Math.Max(-side.Score, change), League = LeagueOf(side.Score),
            Users = side.Players.ConvertAll(player => new GuildGetWarResultMessage.UserResult
            {
                Member = player, UserPointsType = own.UsersPoints.GetValueOrDefault(player.UserId) ?? new(),
                HeroesUsedCount = war.State.HeroesUsed.GetValueOrDefault(player.UserId)?.Used.Length ?? 0,
                SquadsCount = side.Squads.Values.Count(squad => squad.OwnerId == player.UserId),
            }),
            Chests = new()
            {
                RewardsInfo = side.Players.ConvertAll(_ => new RewardInfo
                {
                    State = hasTreasury ? RewardInfo.RewardState.CLOSED_TREASURE : RewardInfo.RewardState.CLOSED, ClaimedUserId = -1,
                }),
            },
        };
    }

    /// <summary>From 0, the lowest.</summary>
    public int LeagueOf(int score) => Math.Max(0, world.Config.GuildWarLobbyConfig.Leagues.FindLastIndex(league => league.RankingPoints <= score));

    /// <summary>What the war has meant for the guild's place in the leagues.</summary>
    /// <param name="guilds">All of them, as they stand now.</param>
    public GuildGetWarResultMessage.LeagueScore Describe(WarSide side, IEnumerable<GuildWarRankEntry> guilds)
    {
        var score = side.Score + side.Outcome!.ScoreChange;
        return new()
        {
            ScoreChange = side.Outcome.ScoreChange, CurrentPoints = score,
            RankingPlace = 1 + guilds.Count(other => other.GuildId != side.GuildId && other.Score > score),
            League = world.Config.GuildWarLobbyConfig.Leagues[LeagueOf(score)].Id,
        };
    }

    void Remember(Consequences what, WarRecord war, GuildRecord guild, WarSide side)
    {
        guild.War.Score = side.Score + side.Outcome!.ScoreChange;
        guild.War.WarsToday++;
        guild.War.LastWarEnded = what.Now;
        guild.War.Wars.Add(war.Id);
        while (guild.War.Wars.Count > KeptWars)
        {
            var old = guild.War.Wars[0];
            guild.War.Wars.RemoveAt(0);
            chat.Close(what, WarTalk.ForGuild(old, guild.Id));
            if (store.All<GuildRecord>().Any(other => other.War.Wars.Contains(old))) continue; // the opponent remembers it still
            store.Remove<WarRecord>(what, old);
            chat.Close(what, WarTalk.ForAll(old));
        }
        // Traps and machines are used up.
        var castle = guild.Details.WarData;
        (castle.SiegeBoosters, castle.TrapsCollection.Keys) = ([], []);
        foreach (var (id, squad) in castle.TeamsCollection.Keys.Select(id => (id, castle.TeamsCollection.GetItem(id)!)))
        {
            squad.TrapId = "";
            if (guild.IsLedByCompany) (squad.FieldId, squad.IsLocked) = ("", false); // a computed leader places all of them anew, and would let nobody else change them
            if (war.Squads.GetItem(id) is not { } fought) continue;
            (squad.WonFights, squad.LostFights) = (fought.WonFights, fought.LostFights);
        }
    }
}

/// <summary>A war in which the player has taken part.</summary>
sealed record WarOver(string WarId, long Time);

/// <summary>It waits for him in his history, with a chest.</summary>
sealed class WarIsOver : Deed<WarOver>
{
    const int KeptWars = 10;

    protected override void Reach(PlayerRequest receiver, WarOver what)
    {
        var wars = receiver.Change(s => s.Wars);
        wars.WarsHistory = [.. wars.WarsHistory.TakeLast(KeptWars - 1), new() { LocationId = what.WarId, EndTimestamp = what.Time }];
        wars.RewardsStatus = wars.WarsHistory.ToDictionary(war => war.LocationId, war => wars.RewardsStatus.GetValueOrDefault(war.LocationId));
        receiver.Change(s => s.Teams).UseTeam(nameof(BattleType.GUILD_WAR), 0); // the next war begins with his first team again
        receiver.Withdraw<GuildWarFinishedDetails>(_ => true); // only the newest result is shown, the others are in his history
        receiver.Notify(new GuildWarFinishedDetails { Type = NotificationType.GUILD_WAR_FINISHED, WarLocationId = what.WarId });
        receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
    }
}
