using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds.War;

/// <summary>The guild's own coins, and who has given some since the last wars.</summary>
public sealed class GuildWarBankTab(Donations donations, GuildDetails guild, GuildsService guilds, GuildWarService war, UserDetailsService userDetails,
    WindowStack windowStack, ToastManager2 toasts, SignalBus signals, AnalyticsManager analytics, Func<DonateWindow> donateWindow)
    : SelectableModelBase, IChanges
{
    public const string GuildCoin = "common_guild_coin", OwnCoin = "guild_coin";

    public event Action? OnChange;

    public IReadOnlyList<DonationItem> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        userDetails.OnUserDetailsUpdated += RefreshMember;
        DisposeOnDeselect(new GenericDisposable(() => userDetails.OnUserDetailsUpdated -= RefreshMember));
        Refresh();
    }

    public Task Donate() => windowStack.Push(donateWindow());

    public Task ShowHistory()
    {
        if (guilds.GetDonationHistory().Count == 0)
        {
            toasts.Show(new Toast { Description = "guild_war.history.empty_toast" });
            return Task.CompletedTask;
        }
        analytics.Send(analytics.GuildWarEvents.ViewHistory(war.CurrentWarId, war.CurrentPhase));
        return windowStack.Push(new DonationResultWindow(windowStack, donations));
    }

    void RefreshMember(int userId, UserDetails details)
    {
        if (guilds.IsMemberExist(userId)) Refresh();
    }

    void Refresh()
    {
        Items = donations.Sum(guild.WarData.StartWarCycleTimestamp);
        OnChange?.Invoke();
    }
}
