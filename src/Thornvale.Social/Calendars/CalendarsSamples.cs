using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Calendars;

[GallerySamples]
static class CalendarsSamples
{
    public static CalendarPrizePanel FirstWeek() => Calendar(CalendarType.WEEKLY, ("coin", 1000), ("mother-thaw", 1), ("gold", 60), ("scroll_silver", 2), ("gold", 150), ("power_up_upgrade_gear_booster", 5), ("sunhorn", 1));

    public static CalendarPrizePanel Month() => Calendar(CalendarType.MONTHLY, [.. Enumerable.Range(1, 30).Select(day => (day % 7 == 0 ? "scroll_gold" : "gold", day % 7 == 0 ? 1 : 10))]);

    public static PlaytimeRewardsPanel Playtime(PlaytimeRewardsPanel panel, Gamestate gamestate)
    {
        (gamestate.PlaytimeRewards.SyncedTime, gamestate.PlaytimeRewards.ClaimedRewards) = (1000, [1]);
        return panel;
    }

    static CalendarPrizePanel Calendar(CalendarType type, params (string Name, int Amount)[] prizes)
    {
        var panel = new CalendarPrizePanel(type);
        panel.Update(new() { Day = 2, Config = new() { Id = "sample", Days = [.. prizes.Select((prize, index) => new SingleDayData { Id = index + 1, Prize = new() { Name = prize.Name, Amount = prize.Amount } })] } });
        return panel;
    }
}
