namespace Thornvale.Core.Rules;

/// <summary>The tickets that pay for battles which nobody watches. Each day brings new ones.</summary>
public static class SpeedTickets
{
    public const string Item = "speedbattle_ticket";
    /// <summary>The name under which the server tells when the next ones come.</summary>
    public const string Stamp = "REFRESH_SPEED_TICKETS";
}
