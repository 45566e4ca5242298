namespace Thornvale.Social.Calendars;

/// <summary>A calendar that a promotion sells.</summary>
/// <param name="Calendar">As it will begin.</param>
/// <param name="PriceFormatted">In the player's money.</param>
public sealed record CalendarOffer(Calendar Calendar, string PackageId, string PriceFormatted);
