using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>The guilds whose answer the player waits for.</summary>
public sealed class GuildSentRequestsPanel(GuildsService guilds, GuildJoinPanel joinPanel, UserDetailsService userDetails, WindowStack windowStack)
    : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    /// <summary>Nothing until they have come.</summary>
    public IReadOnlyList<Guild>? Requests { get; private set; }

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.SENT_REQUESTS;

    public override void Selected()
    {
        base.Selected();
        Load().Forget();
    }

    public void Open(Guild guild) => joinPanel.Open(guild);

    public async Task<Result> CancelRequest(Guild guild)
    {
        var cancelled = await joinPanel.Cancel(guild.Id);
        if (cancelled.Success) await Load();
        return cancelled;
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var requests = await Guilds.GetGuildPendingRequests(cancel);
        if (cancel.IsCancellationRequested) return;
        Requests = requests.Data ?? Requests ?? [];
        NotifyChanges();
        if (!requests.Success) await WindowsHelper.PushErrorWindow(windowStack, requests.Error);
    }
}
