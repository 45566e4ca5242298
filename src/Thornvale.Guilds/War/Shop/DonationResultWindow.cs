namespace Thornvale.Guilds.War;

/// <summary>All donations one by one, or by member.</summary>
public sealed class DonationResultWindow(WindowStack windowStack, Donations donations)
{
    public const int HISTORY = 0, RESULT = 1;

    public GenericTabBar TabBar => field ??= new(tab => TabBar.SelectTab(tab), "guild_war.donation.history", "guild_war.donation.by_member");
    public IReadOnlyList<DonationItem> Items => TabBar.CurrentTab == HISTORY ? donations.Read() : donations.Sum();

    public Task Close() => windowStack.Close(this);
}
