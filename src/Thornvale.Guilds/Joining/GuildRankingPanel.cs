using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>The strongest guilds of the vale.</summary>
public sealed class GuildRankingPanel(GuildsService guilds, GuildJoinPanel joinPanel, UserDetailsService userDetails, WindowStack windowStack)
    : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    const int Places = 100;

    public IReadOnlyList<Guild> Top100 { get; private set; } = [];
    public bool IsLoading { get; private set; }

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.RANKING;

    public override void Selected()
    {
        base.Selected();
        Load().Forget();
    }

    public void Open(Guild guild) => joinPanel.Open(guild, viewOnly: true);

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        IsLoading = Top100.Count == 0;
        NotifyChanges();
        var list = await Guilds.GetGuildsList(cancel);
        IsLoading = false;
        if (cancel.IsCancellationRequested) return;
        if (list.Success) Top100 = [.. list.Data!.OrderByDescending(guild => guild.GuildPower).Take(Places)];
        NotifyChanges();
        if (!list.Success) await WindowsHelper.PushErrorWindow(windowStack, list.Error);
    }
}
