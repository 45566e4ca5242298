namespace Thornvale.Server.War;

/// <summary>A player's squads or battles have earned him something.</summary>
[StoredAs("WarPointsEarned")]
sealed record WarPointsEarned(string WarId, int Gained, IndividualWarPoints Total);

/// <summary>Every hundred points fill one chest.</summary>
sealed class WarPointsArrive : Deed<WarPointsEarned>
{
    const string Item = "guild_war_points", Chest = "individual";
    const int KeptWars = 10;

    protected override void Reach(PlayerRequest receiver, WarPointsEarned what)
    {
        Give(receiver, what);
        receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
    }

    public static void Give(PlayerRequest player, WarPointsEarned what)
    {
        var wars = player.Change(s => s.Wars);
        foreach (var old in wars.IndividualPoints.Keys.Where(id => id != what.WarId).SkipLast(KeptWars).ToArray()) wars.IndividualPoints.Remove(old);
        wars.IndividualPoints[what.WarId] = what.Total;
        var items = player.Change(s => s.GameItems);
        items.Add(Item, what.Gained);
        var chests = items.GetAmount(Item) / player.Config.GuildWarIndividualChestConfig.PointsForReward;
        if (chests == 0) return;
        wars.IndividualRewardsStatus = wars.IndividualRewardsStatus.Where(war => wars.IndividualPoints.ContainsKey(war.Key)).ToDictionary();
        wars.IndividualRewardsStatus[what.WarId] = false;
        items.Add(Item, -chests * player.Config.GuildWarIndividualChestConfig.PointsForReward);
        player.Change(nameof(Gamestate.IndividualChestTypesToClaim));
        player.State.IndividualChestTypesToClaim = [.. player.State.IndividualChestTypesToClaim, .. Enumerable.Repeat(Chest, chests)];
    }
}
