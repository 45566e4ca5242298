namespace Thornvale.Guilds.War;

/// <summary>What somebody has given to the guild, at once or together.</summary>
/// <param name="Key">Tells the row again.</param>
/// <param name="Place">Counted from 0; nothing for a single donation.</param>
/// <param name="Donor">Nothing for those who don't want to be named.</param>
public sealed record DonationItem(int Key, int? Place, ProfileInfo? Donor, int Amount)
{
    public bool HasLeft { get; init; }
    /// <summary>Of a single donation.</summary>
    public long Timestamp { get; init; }
    /// <summary>Nobody has ever given more at once.</summary>
    public bool IsBest { get; init; }
}
