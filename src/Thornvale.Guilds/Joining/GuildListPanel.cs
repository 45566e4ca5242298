using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>The guilds that a player can join, and all others by their name.</summary>
public sealed class GuildListPanel(GuildsService guilds, GuildJoinPanel joinPanel, UserDetailsService userDetails, LocalizationManager texts, Gamestate gamestate,
    IServerClock clock, ActiveFeaturesService features, WindowStack windowStack, Func<GuildQuickJoinWindow> quickJoin)
    : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    const int ShortestName = 2;
    List<Guild> _all = [];

    public IReadOnlyList<Guild> FilteredGuilds { get; private set; } = [];
    public string SearchingName { get; set; } = "";
    public GuildSortBy SortBy { get; private set; }
    public bool IsLoading { get; private set; }
    public bool CanQuickJoin => features.IsFeatureActive(Features.GUILD_QUICK_JOIN);

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.LIST;

    public override void Selected()
    {
        base.Selected();
        Load().Forget();
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        IsLoading = _all.Count == 0;
        SortAndFilterGuild();
        var list = await Guilds.GetGuildsList(cancel);
        IsLoading = false;
        if (cancel.IsCancellationRequested) return;
        if (list.Success) _all = list.Data!;
        SortAndFilterGuild();
        if (!list.Success) await WindowsHelper.PushErrorWindow(windowStack, list.Error);
    }

    public void SortAction(GuildSortBy sortBy)
    {
        SortBy = sortBy;
        SortAndFilterGuild();
    }

    public async Task SearchAction()
    {
        SortAndFilterGuild();
        if (SearchingName.Length == 0 || FilteredGuilds.Count > 0) return;
        var cancel = CancelOnDeselect();
        await Load(); // somebody may have founded it just now
        if (cancel.IsCancellationRequested || FilteredGuilds.Count > 0) return;
        await windowStack.Ask(new InformationWindow(windowStack)
        {
            Type = InformationWindow.WindowType.FAILURE, TitleIds = "guild.guild_search.title",
            DescriptionIds = "guild.guild_search.result_empty", ConfirmIds = "guild.button.ok",
        });
    }

    /// <summary>The player has said what he wants: its window only shows how it goes.</summary>
    public Task OpenQuickJoin()
    {
        var search = quickJoin();
        search.QuickJoin().Forget(); // whoever closes it can begin anew at once
        return windowStack.Push(search);
    }

    public void Open(Guild guild) => joinPanel.Open(guild);

    /// <summary>Full guilds are found by their names only.</summary>
    void SortAndFilterGuild()
    {
        var comparer = new GuildComparer(SortBy, GuildLanguages.Of(texts.CurrentLanguage), gamestate.Commander.HighestLevel, clock.CurrentServerTime);
        FilteredGuilds = [.. _all.OrderByDescending(guild => guild, comparer).Where(SearchingName.Length >= ShortestName ? HasName : GuildComparer.HasRoom)];
        NotifyChanges();
    }

    bool HasName(Guild guild) => texts.GetCultureInfo().CompareInfo.IndexOf(guild.Name, SearchingName, System.Globalization.CompareOptions.IgnoreCase) >= 0;
}
