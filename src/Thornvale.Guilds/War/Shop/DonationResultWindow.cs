using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

/// <summary>All donations one by one, or by member, as they were when it was opened.</summary>
public sealed class DonationResultWindow
{
    public const int HISTORY = 0, RESULT = 1;

    readonly WindowStack _windowStack;
    readonly List<DonationItem>[] _tabs;

    public DonationResultWindow(WindowStack windowStack, Donations donations)
    {
        (_windowStack, _tabs) = (windowStack, [donations.Read(), donations.Sum()]);
        TabBar = new(tab => TabBar!.SelectTab(tab), "guild_war.donation.history", "guild_war.donation.by_member");
    }

    public GenericTabBar TabBar { get; }
    public IReadOnlyList<DonationItem> Items => _tabs[TabBar.CurrentTab];

    public Task Close() => _windowStack.Close(this);
}
