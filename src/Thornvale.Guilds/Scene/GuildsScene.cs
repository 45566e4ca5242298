using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Guilds;

/// <summary>The way to the guild. Who comes the first time is told what it is good for.</summary>
public sealed class GuildsScene(GuildsScenePanel panel, GuildTabs tabs, GuildJoinPanel joinPanel, GuildHistoryPanel history, BackButtonManager backButton,
    RootSceneHelper rootSceneHelper, WindowStack windowStack, WindowNotificationsManager news, SoundsManager sounds, AssetBundleManager bundles,
    FirstVisit firstVisit) : NavigationElementBase
{
    const string Art = "local_guild";
    static readonly Currency[] Currencies = [CurrencyType.GUILD_COIN, CurrencyType.APPLE, CurrencyType.TITAN_KEY];

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        news.AllowedNotification = [NotificationType.JOINED_A_GUILD, NotificationType.KICKED_FROM_GUILD, NotificationType.CRM_PROMOTION];
        sounds.PlayMusic(Music.Menu);
        tabs.Begin();
        await Open(parameters);
        tabs.Changed += Arrange;
        await Show();
        // Whoever reads his new guild's rules first hears of it the next time.
        if (windowStack.TopModel == null) await firstVisit.Greet(ContentType.GUILD, DialogPanel.NarratorType.ALEUS, "tutorial.dialogues.guild");
    }

    public override async Task Restart(object? parameters)
    {
        await Open(parameters);
        await Show();
    }

    public override Task TearDown()
    {
        tabs.Changed -= Arrange;
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }

    /// <summary>Also after a screen that has covered it.</summary>
    public Task Show()
    {
        var currencies = tabs.Current == GuildsScenePanelTab.CREATE ? [CurrencyType.COIN, .. Currencies] : Currencies;
        return panel.Content.BottomBar is { } bar
            ? rootSceneHelper.SetupDefault(panel, bar, showTopBar: false, isPlusVisible: true, currencies)
            : rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.GUILD, showTopBar: false, isPlusVisible: true, currencies);
    }

    /// <summary>It covers the tabs until the player goes back.</summary>
    public Task OpenHistory()
    {
        backButton.PushRestoreAction(Arrange);
        return rootSceneHelper.SetupDefault(history, showBack: true, BottomBar.Button.GUILD, showTopBar: false, isPlusVisible: true, Currencies);
    }

    void Arrange() => Show().Forget();

    async Task Open(object? parameters)
    {
        backButton.RemoveRestoreAction(Arrange); // he has gone on from the history
        var (tab, guild) = parameters is GuildParameters start ? (start.StartTab, start.GuildId) : (GuildsScenePanelTab.LIST, "");
        if (tab == GuildsScenePanelTab.JOIN && guild.Length > 0) await joinPanel.Find(guild);
        tabs.Switch(tab);
    }
}
