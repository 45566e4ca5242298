namespace Thornvale.Server.Days;

/// <summary>Words that are worth something: a present in the inbox, or a calendar. Each works once for a player.</summary>
public sealed class Codes(GameWorld world, GameClock clock)
{
    public CrmCodeRedeemedMessage.Response Redeem(PlayerRequest player, string written)
    {
        var name = written.Trim().ToUpperInvariant();
        if (!world.Codes.TryGetValue(name, out var code)) return new() { ClaimStatus = CrmCodeRedeemedMessage.Response.INVALID_CODE };
        if (player.Memory<Used>().Codes.Contains(name)) return new() { ClaimStatus = CrmCodeRedeemedMessage.Response.USED_CODE };
        var day = clock.DayOf(player.Now).DayNumber - player.FirstDay(clock).DayNumber + 1;
        if (code.LastDay > 0 && day > code.LastDay) return new() { ClaimStatus = CrmCodeRedeemedMessage.Response.EXPIRED_CODE };

        player.Remember<Used>().Codes.Add(name);
        var waiting = code.Rewards.ConvertAll(prize => Prizes.Send(player, prize, WaitingRewardType.REDEEM_CODE));
        if (code.Calendar is { } calendar) Calendars.Open(player, calendar);
        return new()
        {
            Claimed = true,
            ClaimStatus = code.Calendar == null ? CrmCodeRedeemedMessage.Response.CLAIMED : CrmCodeRedeemedMessage.Response.CLAIMED_CALENDAR,
            Rewards = waiting, WindowTitle = code.Title, Description = code.Description,
            ButtonLabel = code.Button, RedirectLink = code.Calendar == null ? "" : $"app-qx://open/CalendarsScene/{code.Calendar.Config.Id}",
        };
    }

    [StoredAs("Used")]
    sealed class Used
    {
        public HashSet<string> Codes { get; set; } = [];
    }
}
