using Thornvale.Core.Shared;

namespace Thornvale.Server.War;

/// <summary>A player's squads or battles have earned him something.</summary>
[StoredAs("WarPointsEarned")]
sealed record WarPointsEarned(string WarId, int Gained, IndividualWarPoints Total);

/// <summary>Every hundred points fill one chest. In the older way the player keeps them, and pays with them for it.</summary>
sealed class WarPointsArrive(GameWorld world) : Deed<WarPointsEarned>
{
    public const string Item = "guild_war_points";
    const string Chest = "individual";
    const int KeptWars = 10;

    protected override void Reach(PlayerRequest receiver, WarPointsEarned what)
    {
        Give(world, receiver, what);
        receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
    }

    public static void Give(GameWorld world, PlayerRequest player, WarPointsEarned what)
    {
        var wars = player.Change(s => s.Wars);
        // Put together anew: where an entry was removed, the next one would take its place.
        wars.IndividualPoints = new(wars.IndividualPoints.Where(war => war.Key != what.WarId).TakeLast(KeptWars)) { [what.WarId] = what.Total };
        var items = player.Change(s => s.GameItems);
        items.Add(Item, what.Gained);
        var chests = items.GetAmount(Item) / player.Config.GuildWarIndividualChestConfig.PointsForReward;
        if (chests == 0 || !world.Switches.ActiveFeatures.Contains(Features.NEW_GUILD_WAR_REWARDS_SYSTEM)) return;
        wars.IndividualRewardsStatus = wars.IndividualRewardsStatus.Where(war => wars.IndividualPoints.ContainsKey(war.Key)).ToDictionary();
        wars.IndividualRewardsStatus[what.WarId] = false;
        items.Add(Item, -chests * player.Config.GuildWarIndividualChestConfig.PointsForReward);
        player.Change(nameof(Gamestate.IndividualChestTypesToClaim));
        player.State.IndividualChestTypesToClaim = [.. player.State.IndividualChestTypesToClaim, .. Enumerable.Repeat(Chest, chests)];
    }
}
