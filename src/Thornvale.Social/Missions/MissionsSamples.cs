using Thornvale.Client.Services.Quests;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Social.Missions;

[GallerySamples]
static class MissionsSamples
{
    public static MissionsPanel Missions(MissionsPanel panel, Gamestate gamestate, IServerClock clock)
    {
        gamestate.DailyMissions.ResetTimestamp = clock.CurrentServerTime + 26_000;
        gamestate.DailyMissions.Missions =
        [
            Mission("daily_all", "claim_missions", 3, 8, ("gold", 6), ("coin", 50)),
            Mission("daily_win", "win_battle", 5, 5, ("gold", 3)),
            Mission("daily_buy", "buy_item", 1, 1, ("coin", 20)),
            Mission("daily_scroll", "open_scroll", 0, 1, ("gold", 2)),
            Mission("daily_teach", "upgrade_creature_level", 2, 3, ("coin", 20)),
            Mission("daily_hammer", "upgrade_gear_attempt", 1, 4, ("coin", 20)),
            Mission("daily_energy", "spend_energy", 40, 40, ("gold", 2), ("coin", 20)),
        ];
        gamestate.DailyMissions.Missions[^1].Claimed = true;
        panel.SetMissions(MissionsGroupType.DAILY);
        return panel;
    }

    static Mission Mission(string id, string type, int counter, int target, params (string Name, int Amount)[] prizes) => new()
    {
        Id = id, Type = type, Counter = counter, Target = target, Prizes = [.. prizes.Select(prize => new RewardItem { Name = prize.Name, Amount = prize.Amount })],
    };
}
