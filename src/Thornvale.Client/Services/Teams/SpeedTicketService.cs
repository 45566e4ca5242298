namespace Thornvale.Client.Services.Teams;

/// <summary>How many battles the player can still skip, and when there are more.</summary>
public sealed class SpeedTicketService(Gamestate gamestate)
{
    public int GetSpeedTicketsAmount() => gamestate.GameItems.GetAmount(SpeedTickets.Item);

    /// <summary>In the server's time; 0 when it is not known.</summary>
    public long GetSpeedTicketResetTimestamp() => gamestate.Stamps.Stamps.Find(stamp => stamp.Name == SpeedTickets.Stamp)?.Timestamp ?? 0;
}
