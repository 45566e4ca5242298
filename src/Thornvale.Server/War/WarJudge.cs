using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Server.War;

/// <summary>Decides how a war has ended for a guild.</summary>
public sealed class WarJudge(GameWorld world, WarRanking ranking, WarPoints points)
{
    /// <summary>A guild that is so many points ahead is expected to win ten times as often as to lose.</summary>
    const double PointsForTenfold = 400;

    /// <summary>One side holds no field any more.</summary>
    public static bool IsDecided(WarRecord war) => war.Sides.Exists(side => !war.Fields.Keys.Any(field => war.IsHeldBy(side, field)));

    public static bool HasTreasury(WarRecord war, WarSide side) => war.IsHeldBy(side, WarRecord.FieldId(war.Against(side), WarMap.TreasureHouse));

    public WarOutcome Judge(Consequences what, WarRecord war, WarSide side)
    {
        var (own, foreign, hasTreasury) = (war.PointsOf(side), war.PointsOf(war.Against(side)), HasTreasury(war, side));
        var status = own.GuildPoints > foreign.GuildPoints ? BattleStatus.WON : own.GuildPoints < foreign.GuildPoints ? BattleStatus.LOSS : BattleStatus.DRAW;
        if (status == BattleStatus.WON) points.Won(what, war, side, hasTreasury);
        var change = ChangeScore(side.Score, war.Against(side).Score, status);
        return new()
        {
            Status = status, HasTakenTreasury = hasTreasury, Points = own.GuildPoints,
            ScoreChange = change, League = ranking.LeagueOf(side.Score + change),
            Users = side.Players.ConvertAll(player => new GuildGetWarResultMessage.UserResult
            {
                Member = player, UserPointsType = own.UsersPoints.GetValueOrDefault(player.UserId) ?? new(),
                HeroesUsedCount = war.HeroesUsedBy(player.UserId).Length, SquadsCount = side.Squads.Values.Count(squad => squad.OwnerId == player.UserId),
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

    /// <summary>The less a victory was expected, the more it brings. Nobody falls below nothing.</summary>
    int ChangeScore(int own, int foreign, BattleStatus status)
    {
        var expected = 1 / (1 + Math.Pow(10, (foreign - own) / PointsForTenfold));
        var reached = status switch { BattleStatus.WON => 1, BattleStatus.DRAW => .5, _ => 0 };
        return Math.Max(-own, (int)Math.Round(world.Economy.War.Stake * (reached - expected)));
    }
}
