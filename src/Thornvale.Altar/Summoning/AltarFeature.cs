using Thornvale.Altar.Summoning.Choice;
using Thornvale.Altar.Summoning.Details;
using Thornvale.Altar.Summoning.Lessons;
using Thornvale.Altar.Summoning.Main;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning;

/// <summary>The screens of the altar and the ways between them. From each of them the player goes back to the list, and from there he leaves.</summary>
public sealed class AltarFeature(
    Summon summon, SummonGuard guard, AltarMainPanel mainPanel, ScrollsAltarDetailsPanel details, ScrollsAltarBottomBar bottomBar,
    HeroSummonSelectionPanel choicePanel, AltarItems items, RootSceneHelper rootSceneHelper, BackButtonManager backButtons, SoundsManager sounds,
    AssetBundleManager bundles, ScrollsBoostService boosts, ActiveFeaturesService features, AltarHandlers lessons)
    : NavigationElementBase
{
    const string Art = "local_scrolls";
    const float AmbienceFade = 1.5f;

    BottomBar.Button OwnButton => boosts.IsAnyBoostActive() ? BottomBar.Button.ALTAR_BOOST : BottomBar.Button.ALTAR;

    Currency[] Currencies => features.IsFeatureActive(Features.SELL_SHARDS)
        ? [CurrencyType.EVENT_COIN, CurrencyType.LEGEND_BLESSING, CurrencyType.COIN, CurrencyType.GOLD]
        : [CurrencyType.LEGEND_BLESSING, CurrencyType.COIN, CurrencyType.GOLD];

    public override async Task StartUp(object? parameters)
    {
        summon.Rest();
        guard.Begin();
        await bundles.HoldBundle(Art, this);
        sounds.StopMusic(AmbienceFade);
        sounds.PlayAmbient(Ambients.ScrollsPortal, AmbienceFade);
        summon.Changed += Follow;
        if (summon.TryResume()) await ShowChoice();
        else await Follow(parameters);
        lessons.Begin(this);
    }

    /// <summary>Whoever is called now comes first.</summary>
    public override Task Restart(object? parameters) => summon.IsIdle ? Follow(parameters) : Task.CompletedTask;

    async Task Follow(object? parameters)
    {
        if (parameters is Func<Task> reopen)
        {
            await ShowList(); // it may lead nowhere by now
            await reopen();
            return;
        }
        var link = parameters as AltarSceneParameters ?? new();
        var tab = mainPanel.GetTab(link.TabId);
        await ShowList(tab.IsScreen ? null : tab);
        await tab.Follow(link);
    }

    public override Task TearDown()
    {
        lessons.End();
        summon.Changed -= Follow;
        guard.End();
        sounds.StopAmbient();
        sounds.ResumeMusic(); // not every screen begins its own
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }

    /// <param name="tab">Or the one that was shown last.</param>
    public async Task ShowList(IAltarTab? tab = null)
    {
        tab ??= mainPanel.Tab;
        mainPanel.RequestTab(tab.IsEmpty ? mainPanel.GetTab(AltarPageIndex.SCROLLS) : tab);
        LeadOut();
        await rootSceneHelper.SetupDefault(mainPanel, showBack: true, OwnButton, showTopBar: false, isPlusVisible: true, Currencies);
        if (summon.IsIdle) summon.Rest(); // whoever came last is out of sight by now
    }

    public Task ShowScrolls() => ShowList(mainPanel.GetTab(AltarPageIndex.SCROLLS));

    /// <summary>What can be opened here: the player reads about it, opens it, and meets his heroes.</summary>
    public Task ShowDetails(AltarItem item)
    {
        if (summon.IsIdle) summon.Rest();
        return Show(item);
    }

    Task Show(AltarItem item)
    {
        details.Setup(item);
        bottomBar.Setup(item);
        return ShowScreen(details, bottomBar, () => ShowDetails(item));
    }

    /// <summary>A screen between the currencies and a bar of its own. Who leaves the altar from there comes back to it.</summary>
    /// <param name="reopen">Leads to it then.</param>
    /// <param name="currencies">The usual ones when there are none.</param>
    public Task ShowScreen(object panel, object bar, Func<Task> reopen, params Currency[] currencies)
    {
        StepFromList(reopen);
        return rootSceneHelper.SetupDefault(panel, bar, showTopBar: false, isPlusVisible: true, currencies.Length > 0 ? currencies : Currencies);
    }

    /// <summary>A screen over the main bar. Who leaves the altar from there comes back to it.</summary>
    /// <param name="link">What leads to it.</param>
    public Task ShowScreen(object panel, AltarSceneParameters link)
    {
        StepFromList(link);
        return rootSceneHelper.SetupDefault(panel, showBack: true, OwnButton, showTopBar: false, isPlusVisible: true, CurrencyType.COIN, CurrencyType.GOLD);
    }

    /// <summary>The heroes of whom a blessed player may take one. There is no way back from them.</summary>
    public Task ShowChoice() => rootSceneHelper.SetupFullScreen(choicePanel);

    void Follow()
    {
        if (rootSceneHelper.GetActivePanel() != choicePanel) return;
        if (summon.Stage == OpenScrollStage.SELECTED) ShowChosen().Forget();
        else if (summon.Stage == OpenScrollStage.NONE) ShowList().Forget(); // the choice is gone
    }

    Task ShowChosen() => Show(items.Scroll(summon.Choice!.ScrollId));

    /// <summary>From now on the next step back leads out of the altar.</summary>
    void LeadOut() => backButtons.ArriveAt(ApplicationFeatures.SCROLLS_ALTAR, mainPanel.Link, () => ShowList().Forget(), isFirst: true);

    /// <summary>Whatever screen the player comes from.</summary>
    void StepFromList(object link)
    {
        LeadOut();
        backButtons.PushActiveFeature(link);
    }
}
