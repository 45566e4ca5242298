using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Where members give coins to the guild, and leaders spend them on machines and traps.</summary>
public sealed class GuildWarShopPanel : SelectableModelBase, IWarPanel, ITabbedPanel
{
    public const int BANK = 0, WAR_MACHINES = 1, TRAPS = 2;

    readonly object[] _tabs;
    readonly GuildsService _guilds;
    readonly GuildWarService _war;
    readonly BackButtonManager _back;

    public GuildWarShopPanel(GuildWarBankTab bank, MachineGoods machines, TrapGoods traps, Func<IWarGoods, GuildWarBattleItemsTab> goodsTab, GuildsService guilds,
        GuildWarService war, BackButtonManager back, WebContent help)
    {
        (_tabs, _guilds, _war, _back, WebContent) = ([bank, goodsTab(machines), goodsTab(traps)], guilds, war, back, help);
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS_BANK);
        TabBar = new(RequestTab, "guild_war.shop.bank", "guild_war.shop.machines", "guild_war.shop.traps");
        foreach (var goods in _tabs.OfType<GuildWarBattleItemsTab>()) goods.GoToBank = () => RequestTab(BANK);
    }

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.SHOP;
    public WebContent WebContent { get; }
    public GenericTabBar TabBar { get; }
    public object Content => _tabs[TabBar.CurrentTab];
    public int GuildCoins => _guilds.GetItemAmount(GuildWarBankTab.GuildCoin);

    /// <param name="parameters">A tab; otherwise the last one is still open.</param>
    public void Setup(object? parameters)
    {
        if (parameters is int tab) TabBar.SelectTab(tab);
    }

    public override void Selected() => DisposeOnDeselect(_war.SubscribeForChanges(() => OnChange?.Invoke()));

    void RequestTab(int tab)
    {
        if (tab == TabBar.CurrentTab) return;
        TabBar.SelectTab(tab);
        _back.SetActiveFeature(ApplicationFeatures.GUILD_WAR, new GuildWarsSceneParameters(Panel, tab)); // who returns finds it as it is
        OnChange?.Invoke();
    }
}
