using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Missions;

/// <summary>One mission: where it can be done, and its prize.</summary>
public sealed class MissionItem(Mission mission, MissionsService missions, ApplicationNavigation navigation, ItemTooltipHelper itemWindows,
    ClaimRewardHelper rewards, AnalyticsManager analytics, Gamestate gamestate)
{
    public const string Source = "missions";

    public Mission Mission => mission;
    public bool CanClaim => mission is { Completed: true, Claimed: false };

    public void GoAction()
    {
        analytics.Send(analytics.GamePreparationEvents.DailyMissionGoTo(mission.Id));
        switch (mission.Type)
        {
            case "upgrade_creature_level" or "upgrade_creature" or "ascend_creature" or "levelup_hero_arena"
                or "upgrade_gear_attempt" or "upgrade_gear" or "spend_coins":
                navigation.OpenHeroes();
                break;
            case "buy_item":
                navigation.OpenMarket();
                break;
            case "open_scroll":
                navigation.OpenAltar();
                break;
            case "complete_daily":
                navigation.OpenMissions(new MissionsParameters { OpenOnTab = MissionsParameters.Tab.DAILY });
                break;
            case "fight_duel":
                navigation.OpenPvP();
                break;
            case "win_dungeon":
                navigation.OpenDungeonMap();
                break;
            case "take_gift":
                navigation.OpenCalendars();
                break;
            default:
                navigation.OpenRegionMap();
                break;
        }
    }

    public void PrizeDetailsAction(RewardItem reward) => itemWindows.OpenItemWindowAsync(reward, CreatureWindowLocation.MISSIONS).Forget();

    public async Task<Result> Claim()
    {
        var claimed = await missions.ClaimMission(mission.Id);
        if (!claimed.Success) return claimed;
        analytics.Send(analytics.GamePreparationEvents
            .ClaimDailyMission(GamePreparationEvents.EventAction.CLAIM, mission.Id, MissionsService.GetMissionType(mission.Id)));
        if (mission.MetaMission && !string.IsNullOrEmpty(gamestate.Commander.ClanId))
            analytics.Send(analytics.GamePreparationEvents.GuildCheckIn(GamePreparationEvents.CheckInType.mission_end));
        rewards.ShowClaimRewards(claimed.Data is { Count: > 0 } received ? received : mission.Prizes, Source);
        return Result.Ok;
    }
}
