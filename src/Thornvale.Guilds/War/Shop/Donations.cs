using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds.War;

/// <summary>Who has given how much to the guild.</summary>
public sealed class Donations(GuildsService guilds, UserDetailsService userDetails)
{
    /// <summary>The most generous first; all who are not named stand in one row.</summary>
    public List<DonationItem> Sum(long since = -1) =>
        [.. guilds.GetWarDonationHistory(since).OrderByDescending(donor => donor.Value)
            .Select((donor, place) => Describe(donor.Key, donor.Key == GuildsService.ANONYMOUS_ID, donor.Value) with { Key = donor.Key, Place = place })];

    /// <summary>Each single one, the latest first.</summary>
    public List<DonationItem> Read()
    {
        var history = guilds.GetDonationHistory();
        var best = history.Index().Where(donation => donation.Item.Donation > 0).OrderByDescending(donation => donation.Item.Donation)
            .Select(donation => donation.Index).DefaultIfEmpty(-1).First();
        return [.. history.Select((donation, index) =>
            Describe(donation.MemberId, donation.Anonymous, donation.Donation) with { Key = index, Timestamp = donation.Timestamp, IsBest = index == best })
            .OrderByDescending(donation => donation.Timestamp)];
    }

    DonationItem Describe(int userId, bool isAnonymous, int amount)
    {
        if (isAnonymous) return new(0, null, null, amount);
        var member = userDetails.GetUserDetails(userId, UserDetails.Sections.BaseInfo).BaseInfo!;
        return new(0, null, ProfileInfo.FromUserDetailsBaseInfo(member), amount) { HasLeft = !guilds.IsMemberExist(userId) };
    }
}
