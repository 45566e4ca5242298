using Thornvale.Server.Days;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes the prize of a mission, whichever group it belongs to.</summary>
sealed class ClaimMission(Missions missions) : Route<ClaimMissionMessage.Request, ClaimMissionMessage.Response>
{
    protected override ClaimMissionMessage.Response Handle(PlayerRequest player, ClaimMissionMessage.Request request) =>
        new() { Rewards = missions.Claim(player, request.MissionId) };
}

/// <summary>The player takes today's prize of a calendar.</summary>
sealed class ClaimCalendarPrize(Calendars calendars) : Route<ClaimCalendarPrizeMessage.Request, ClaimCalendarPrizeMessage.Response>
{
    protected override ClaimCalendarPrizeMessage.Response Handle(PlayerRequest player, ClaimCalendarPrizeMessage.Request request) =>
        new() { Reward = calendars.Claim(player, request.CalendarConfigId) };
}

/// <summary>The player has played on.</summary>
sealed class SyncPlaytime(PlaytimeClock playtime) : Route<PlaytimeRewardsSyncTimeMessage.Request, PlaytimeRewardsSyncTimeMessage.Response>
{
    protected override PlaytimeRewardsSyncTimeMessage.Response Handle(PlayerRequest player, PlaytimeRewardsSyncTimeMessage.Request request) =>
        new() { SyncedTime = playtime.Report(player, request.PlaytimeRewardsId, request.TimeToSync) };
}

/// <summary>He takes what he has got for it.</summary>
sealed class ClaimPlaytimeReward(PlaytimeClock playtime) : Route<ClaimPlaytimeRewardMessage.Request, ClaimPlaytimeRewardMessage.Response>
{
    protected override ClaimPlaytimeRewardMessage.Response Handle(PlayerRequest player, ClaimPlaytimeRewardMessage.Request request)
    {
        playtime.Report(player, request.PlaytimeRewardsId, request.TimeToSync);
        var (prize, primePrize) = playtime.Claim(player, request.RewardId);
        return new() { RewardId = request.RewardId, Reward = prize, PrimeReward = primePrize };
    }
}
