using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Details;

/// <summary>A scroll on the altar: who can come out, and who comes when it is opened.</summary>
public sealed class ScrollsAltarDetailsPanel(Summon summon, Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts,
    CreatureWindowManager creatureWindows, WebContent help, ChancesWindows chances, WindowStack windowStack, GameConfig config, AnalyticsManager analytics,
    Gamestate gamestate, SignalBus signals, IOnboardingState onboarding) : SelectableModelBase
{
    public event Action? OnChange;

    public Summon Summon { get; } = summon;
    public WebContent Help { get; } = help.SetTargetContent(WebViewHelpContent.ALTAR);
    public AltarItem Item { get; private set; } = null!;
    public int Amount => Item.Amount();
    public IReadOnlyList<CreatureRarity> Rarities => scrolls.GetScrollPossibleRarities(Item.Id);
    public PitySystemState Pity => scrolls.GetPitySystemState(Item.Id);
    public CreatureRarity GuaranteedRarity => Pity == PitySystemState.GUARANTEE ? scrolls.GetHighestRarityOnScroll(Item.Id) : CreatureRarity.UNDEFINED;
    public int Streak => scrolls.GetUnluckyStreakForScrollId(Item.Id);
    public int Guarantee => scrolls.GetPityForScrollId(Item.Id)?.Guarantee ?? 0;
    public ScrollBoostType Boost => boosts.GetBoostTypeForScroll(Item.Id);
    public bool IsLegendBlessed => scrolls.IsScrollLegendBlessed(Item.Id, Boost);

    /// <summary>Nobody passes over a great hero, nor over the first good one; and lessons take their time.</summary>
    public bool CanSkipAnimation =>
        !onboarding.IsActive && (Summon.HighestRarity < CreatureRarity.RARE || Summon.HighestRarity == CreatureRarity.RARE && Item.Id != "scroll_bronze");

    public void Setup(AltarItem item)
    {
        Item = item;
        OnChange?.Invoke();
    }

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    /// <summary>Who can come out; only the greatest where one of them is certain.</summary>
    public async Task<IReadOnlyList<CreatureConfig>> GetPotentialHeroes()
    {
        var (scroll, guaranteed) = (Item.Id, GuaranteedRarity);
        var pools = await scrolls.GetHeroesFromScrolls();
        return [.. pools.GetValueOrDefault(scroll, []).Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>()
            .Where(hero => guaranteed == CreatureRarity.UNDEFINED || hero.Rarity == guaranteed).OrderBy(hero => hero.AppearanceId, StringComparer.Ordinal)];
    }

    public void ShowPotentialHeroes()
    {
        Report(analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "all_hero"));
        windowStack.Push(new PotentialHeroesWindow2(windowStack)
        {
            Title = "altar.potential_heroes.title", Heroes = GetPotentialHeroes(), ShowHero = OpenHeroWindow,
            ShowNext = ShowChances, NextLabel = "altar.chances.title",
        }).Forget();
    }

    public Task ShowChances()
    {
        Report(analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "scrolls_chances"));
        return chances.Open(Item.Id);
    }

    /// <summary>All who came have been seen.</summary>
    public void Continue() => Summon.Finish();
    public void ContinueWithSelection() => feature.Value.ShowChoice().Forget();

    public void OpenHeroWindow(CreatureConfig hero)
    {
        Report(analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "hero_stats"));
        if (Summon.Stage == OpenScrollStage.RESULTS) Report(analytics.PortalEvents.ScrollAfterOpenAction(Item.Id, "hero_details"));
        creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.ALTAR).Forget();
    }

    /// <summary>Tells the statistics who has come.</summary>
    public void ReportHeroes()
    {
        var portal = analytics.PortalEvents;
        var (wish, tries) = (gamestate.Wishlist.SelectedHeroes.FirstOrDefault() ?? "", gamestate.Wishlist.UnsuccessfulTries);
        if (Summon.Stage == OpenScrollStage.SELECTION_REQUIRED)
            Report(portal.ScrollOpen(Item.Id, (int)Summon.HighestRarity, Summon.Choice!.HeroesToSelect, wish, Streak, tries, Item.IsShard));
        else
            foreach (var hero in Summon.Heroes)
                Report(Summon.Stage == OpenScrollStage.SELECTED
                    ? portal.BlessingHeroSelected(Item.Id, hero.BaseAscension, hero.CreatureConfigId, Summon.Choice!.HeroesToSelect)
                    : portal.ScrollOpen(Item.Id, hero.BaseAscension, hero.CreatureConfigId, wish, Streak, tries, Item.IsShard));
    }

    void Report(AnalyticsEvent analyticsEvent) => analytics.Send(analyticsEvent);
}
