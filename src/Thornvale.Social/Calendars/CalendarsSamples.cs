using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Social.Calendars;

[GallerySamples]
static class CalendarsSamples
{
    public static CalendarPrizePanel FirstWeek() =>
        Calendar(CalendarType.WEEKLY, ("coin", 1000), ("mother-thaw", 1), ("gold", 60), ("scroll_silver", 2), ("gold", 150), ("power_up_upgrade_gear_booster", 5), ("sunhorn", 1));

    public static CalendarPrizePanel LastDayOfTheWeek()
    {
        var panel = FirstWeek();
        panel.Calendar.Day = 7;
        return panel;
    }

    public static CalendarPrizePanel Month() =>
        Calendar(CalendarType.MONTHLY, [.. Enumerable.Range(1, 30).Select(day => (day % 7 == 0 ? "scroll_gold" : "gold", day % 7 == 0 ? 1 : 10))]);

    /// <summary>With one that came by a code, and more tabs than one row holds.</summary>
    public static CalendarsPanel AllCalendars(CalendarsPanel panel, Gamestate gamestate)
    {
        gamestate.Calendars.Calendars = [FirstWeek().Calendar, Month().Calendar];
        gamestate.Calendars.Calendars.ForEach(calendar => calendar.Claimed = true);
        gamestate.Calendars.PromoCalendars =
        [
            new()
            {
                Config = new() { Id = "redeem_code_calendar_sample",
                    Days = [.. Enumerable.Range(1, 5).Select(day => new SingleDayData { Id = day, Prize = new() { Name = "coin", Amount = 100 * day } })] },
                Day = 2, NiceName = "calendars.owl_post", Layout = ["one_row_two_middle", "one_row_three_small"], BackgroundColorHex = "#4a7cc8",
                Texts = new() { ["d5_description_1"] = "calendars.owl_post.day_5" },
                Assets = new() { ["d3_icon_1"] = "bundle://offer_present", ["d3_icon_2"] = "bundle://offer_present", ["d4_background"] = "bundle://offer_doorstep" },
            },
        ];
        panel.Setup("redeem_code_calendar_sample");
        return panel;
    }

    public static PlaytimeRewardsPanel Playtime(PlaytimeRewardsPanel panel, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        store.SetState(StoreState.READY, new());
        gamestate.Calendars.ResetTimestamp = clock.CurrentServerTime + 26_000;
        (gamestate.PlaytimeRewards.SyncedTime, gamestate.PlaytimeRewards.ClaimedRewards) = (1000, [1]);
        return panel;
    }

    public static PlaytimeRewardsPanel PlaytimeIsOver(PlaytimeRewardsPanel panel, Gamestate gamestate, IServerClock clock)
    {
        (gamestate.PlaytimeRewards.SyncedTime, gamestate.PlaytimeRewards.ClaimedRewards) = (100_000, [.. panel.Rewards.Select(reward => reward.Id)]);
        gamestate.Calendars.Calendars = [FirstWeek().Calendar, Month().Calendar];
        gamestate.Calendars.Calendars.ForEach(calendar => calendar.Claimed = true);
        gamestate.Calendars.ResetTimestamp = clock.CurrentServerTime + 26_000;
        return panel;
    }

    static CalendarPrizePanel Calendar(CalendarType type, params (string Name, int Amount)[] prizes)
    {
        var panel = new CalendarPrizePanel(type);
        panel.Update(new()
        {
            Day = 2,
            Config = new()
            {
                Id = "sample",
                Days = [.. prizes.Select((prize, index) => new SingleDayData { Id = index + 1, Prize = new() { Name = prize.Name, Amount = prize.Amount } })],
            },
        });
        return panel;
    }
}
