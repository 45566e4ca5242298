using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>The points that each member earns in a war. Those of people fill their own chests at once.</summary>
public sealed class WarPoints(GameWorld world)
{
    const int CoinsPerPoints = 100;

    IndividualChestPoints Rules => world.Config.GuildWarPointsConfig.IndividualChestPoints;

    /// <param name="harm">The share of their health that the defenders have lost.</param>
    /// <returns>What he has gained.</returns>
    public int Attacked(Consequences what, WarRecord war, WarSide side, int attacker, bool isWon, double harm) => Earn(what, war, side, attacker, points =>
    {
        points.UncappedOffensePoints += isWon ? Rules.Offense.Win : (int)Math.Ceiling(Rules.Offense.Loss * harm);
        points.OffensePoints = Math.Min(Rules.Offense.Limit, points.UncappedOffensePoints);
    });

    public void Defended(Consequences what, WarRecord war, WarSide side, int owner, bool hasHeld) => Earn(what, war, side, owner, points =>
    {
        points.UncappedDefensePoints += hasHeld ? Rules.Defense.Win : Rules.Defense.Loss;
        points.DefensePoints = Math.Min(Rules.Defense.Limit, points.UncappedDefensePoints);
    });

    public void Won(Consequences what, WarRecord war, WarSide side, bool hasTreasury)
    {
        var reward = Math.Min(Rules.WarVictory.Limit, hasTreasury ? Rules.WarVictory.WithTreasury : Rules.WarVictory.WithoutTreasury);
        foreach (var user in war.PointsOf(side).UsersPoints.Keys.ToArray()) Earn(what, war, side, user, points => points.WarVictoryPoints = reward);
    }

    /// <summary>Coins for the guild bring points, too.</summary>
    public void Thank(Consequences what, WarRecord war, GuildRecord guild, int member)
    {
        if (war.SideOf(guild.Id) is not { } side || !side.Has(member)) return;
        var given = guild.Details.DonationHistory.Where(gift => gift.MemberId == member && gift.Timestamp > guild.War.LastWarEnded).Sum(gift => gift.Donation);
        Earn(what, war, side, member, points =>
            points.BankDonationPoints = Math.Min(Rules.BankDonation.Limit, given / CoinsPerPoints * Rules.BankDonation.PointsPerHundredCoins));
    }

    int Earn(Consequences what, WarRecord war, WarSide side, int user, Action<WarState.UserPointsType> earn)
    {
        var users = war.PointsOf(side).UsersPoints;
        if (!users.TryGetValue(user, out var points)) users[user] = points = new();
        var before = points.GetTotalPointsForChest(Rules.TotalLimit);
        earn(points);
        var gained = points.GetTotalPointsForChest(Rules.TotalLimit) - before;
        if (gained <= 0 || ComputedPlayers.Has(user)) return gained;
        var earned = new WarPointsEarned(war.Id, gained, new()
        {
            OffensePoints = points.OffensePoints, DefensePoints = points.DefensePoints,
            WarVictoryPoints = points.WarVictoryPoints, BankDonationPoints = points.BankDonationPoints,
        });
        if (what is PlayerRequest player && player.PlayerId == user) WarPointsArrive.Give(world, player, earned);
        else what.Do(user, earned);
        return gained;
    }
}
