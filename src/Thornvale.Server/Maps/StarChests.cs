using Thornvale.Server.Quests;

namespace Thornvale.Server.Maps;

/// <summary>Marks each map on which stars have earned a chest, for as long as it is closed.</summary>
public sealed class StarChests : Tally
{
    public override void Count(PlayerRequest player)
    {
        var marked = player.State.NotificationCollection.GetNotifications<StarRewardNotificationDetails>().Values
            .Select(news => (news.RegionId, news.Difficulty)).ToHashSet();
        foreach (var stars in player.Config.StarsProgressConfig.Maps)
        {
            var place = (stars.Id, stars.Difficulty);
            var waits = player.Config.HexMapsConfig.GetHexMapConfig(stars.Id) is { } map && new MapProgress.Entered(player, map, stars.Difficulty).HasChest;
            if (waits == marked.Contains(place)) continue;
            if (waits) player.Notify(new StarRewardNotificationDetails { Type = NotificationType.STAR_REWARD, RegionId = stars.Id, Difficulty = stars.Difficulty });
            else player.Withdraw<StarRewardNotificationDetails>(news => (news.RegionId, news.Difficulty) == place);
        }
    }
}
