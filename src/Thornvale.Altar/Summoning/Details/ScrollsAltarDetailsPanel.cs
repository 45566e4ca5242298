using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Rules;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Altar.Summoning.Details;

/// <summary>A scroll on the altar: who can come out, and who comes when it is opened.</summary>
public sealed class ScrollsAltarDetailsPanel : SelectableModelBase
{
    readonly ScrollsService _scrolls;
    readonly ScrollsBoostService _boosts;
    readonly CreatureWindowManager _creatureWindows;
    readonly AnalyticsManager _analytics;
    readonly Gamestate _gamestate;
    readonly SignalBus _signals;
    readonly IOnboardingState _onboarding;
    readonly Lazy<AltarFeature> _feature;
    readonly ChancesWindows _chances;
    readonly WindowStack _windowStack;
    readonly GameConfig _config;

    public ScrollsAltarDetailsPanel(Summon summon, Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts,
        CreatureWindowManager creatureWindows, WebContent help,
        ChancesWindows chances, WindowStack windowStack, GameConfig config, AnalyticsManager analytics, Gamestate gamestate, SignalBus signals, IOnboardingState onboarding)
    {
        (Summon, _feature, _scrolls, _boosts, _creatureWindows, Help) = (summon, feature, scrolls, boosts, creatureWindows, help);
        (_chances, _windowStack, _config, _analytics, _gamestate, _signals, _onboarding) = (chances, windowStack, config, analytics, gamestate, signals, onboarding);
        help.SetTargetContent(WebViewHelpContent.ALTAR);
    }

    public event Action? OnChange;

    public Summon Summon { get; }
    public WebContent Help { get; }
    public AltarItem Item { get; private set; } = null!;
    public int Amount => Item.Amount();
    public IReadOnlyList<CreatureRarity> Rarities => _scrolls.GetScrollPossibleRarities(Item.Id);
    public PitySystemState Pity => _scrolls.GetPitySystemState(Item.Id);
    public CreatureRarity GuaranteedRarity => Pity == PitySystemState.GUARANTEE ? _scrolls.GetHighestRarityOnScroll(Item.Id) : CreatureRarity.UNDEFINED;
    public int Streak => _scrolls.GetUnluckyStreakForScrollId(Item.Id);
    public int Guarantee => _scrolls.GetPityForScrollId(Item.Id)?.Guarantee ?? 0;
    public ScrollBoostType Boost => _boosts.GetBoostTypeForScroll(Item.Id);
    public bool IsLegendBlessed => _scrolls.IsScrollLegendBlessed(Item.Id, Boost);

    /// <summary>Nobody passes over a great hero, nor over the first good one; and lessons take their time.</summary>
    public bool CanSkipAnimation =>
        !_onboarding.IsActive && (Summon.HighestRarity < CreatureRarity.RARE || Summon.HighestRarity == CreatureRarity.RARE && Item.Id != "scroll_bronze");

    public void Setup(AltarItem item)
    {
        Item = item;
        OnChange?.Invoke();
    }

    public override void Selected() => DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    /// <summary>Who can come out; only the greatest where one of them is certain.</summary>
    public async Task<IReadOnlyList<CreatureConfig>> GetPotentialHeroes()
    {
        var (scroll, guaranteed) = (Item.Id, GuaranteedRarity);
        var pools = await _scrolls.GetHeroesFromScrolls();
        return [.. pools.GetValueOrDefault(scroll, []).Select(_config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>()
            .Where(hero => guaranteed == CreatureRarity.UNDEFINED || hero.Rarity == guaranteed).OrderBy(hero => hero.AppearanceId, StringComparer.Ordinal)];
    }

    public void ShowPotentialHeroes()
    {
        Report(_analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "all_hero"));
        _windowStack.Push(new PotentialHeroesWindow2(_windowStack)
        {
            Title = "altar.potential_heroes.title", Heroes = GetPotentialHeroes(), ShowHero = OpenHeroWindow, ShowNext = ShowChances, NextLabel = "altar.chances.title",
        }).Forget();
    }

    public Task ShowChances()
    {
        Report(_analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "scrolls_chances"));
        return _chances.Open(Item.Id);
    }

    /// <summary>All who came have been seen.</summary>
    public void Continue() => Summon.Finish();
    public void ContinueWithSelection() => _feature.Value.ShowChoice().Forget();

    public void OpenHeroWindow(CreatureConfig hero)
    {
        Report(_analytics.PortalEvents.ScrollPossibleRewardsClick(Item.Id, "hero_stats"));
        if (Summon.Stage == OpenScrollStage.RESULTS) Report(_analytics.PortalEvents.ScrollAfterOpenAction(Item.Id, "hero_details"));
        _creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.ALTAR).Forget();
    }

    /// <summary>Tells the statistics who has come.</summary>
    public void ReportHeroes()
    {
        var portal = _analytics.PortalEvents;
        var (wish, tries) = (_gamestate.Wishlist.SelectedHeroes.FirstOrDefault() ?? "", _gamestate.Wishlist.UnsuccessfulTries);
        if (Summon.Stage == OpenScrollStage.SELECTION_REQUIRED)
            Report(portal.ScrollOpen(Item.Id, (int)Summon.HighestRarity, Summon.Choice!.HeroesToSelect, wish, Streak, tries, Item.IsShard));
        else
            foreach (var hero in Summon.Heroes)
                Report(Summon.Stage == OpenScrollStage.SELECTED
                    ? portal.BlessingHeroSelected(Item.Id, hero.BaseAscension, hero.CreatureConfigId, Summon.Choice!.HeroesToSelect)
                    : portal.ScrollOpen(Item.Id, hero.BaseAscension, hero.CreatureConfigId, wish, Streak, tries, Item.IsShard));
    }

    void Report(AnalyticsEvent analyticsEvent) => _analytics.Send(analyticsEvent);
}
