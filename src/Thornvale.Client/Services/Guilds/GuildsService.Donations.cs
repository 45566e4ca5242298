namespace Thornvale.Client.Services.Guilds;

public sealed partial class GuildsService
{
    /// <summary>Under which the anonymous donations are summed up.</summary>
    public const int ANONYMOUS_ID = -1000;

    public IReadOnlyList<GuildCoinsDonation> GetDonationHistory() => guild.DonationHistory;

    /// <summary>What came after that time, by user id.</summary>
    public Dictionary<int, int> GetWarDonationHistory(long startTimestamp = -1) => Sum(guild.DonationHistory.Where(donation => donation.Timestamp > startTimestamp));

    static Dictionary<int, int> Sum(IEnumerable<GuildCoinsDonation> donations) => donations
        .GroupBy(donation => donation.Anonymous ? ANONYMOUS_ID : donation.MemberId)
        .ToDictionary(member => member.Key, member => member.Sum(donation => donation.Donation));
}
