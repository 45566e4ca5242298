namespace Thornvale.Guilds.War;

/// <summary>All donations one by one, or by member, as they were when it was opened.</summary>
public sealed class DonationResultWindow(WindowStack windowStack, Donations donations)
{
    public const int HISTORY = 0, RESULT = 1;

    readonly List<DonationItem>[] _tabs = [donations.Read(), donations.Sum()];

    public GenericTabBar TabBar => field ??= new(tab => TabBar.SelectTab(tab), "guild_war.donation.history", "guild_war.donation.by_member");
    public IReadOnlyList<DonationItem> Items => _tabs[TabBar.CurrentTab];

    public Task Close() => windowStack.Close(this);
}
