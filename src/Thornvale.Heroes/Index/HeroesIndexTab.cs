using Thornvale.Client.Contracts.Index;
using Thornvale.Client.Services.Filters;
using Thornvale.Heroes.Index.Catalogue;
using Thornvale.Heroes.Index.Details;
using Thornvale.Heroes.Index.Factions;
using Thornvale.Heroes.Index.Gifts;
using static Thornvale.Client.Contracts.Index.HeroesIndexRewardsFilter;
using static Thornvale.Client.Contracts.Index.IndexParameters;

namespace Thornvale.Heroes.Index;

/// <summary>The half of the book that has all heroes: a chapter for each faction, and a page for each hero.</summary>
public sealed class HeroesIndexTab : IndexTab
{
    readonly LexiconService _lexicon;
    readonly HeroesFilter _filter;
    readonly HeroesFilterOptionsSaver _filterOptions = new();
    readonly FilterWindowManager _filterWindows;
    readonly ActiveFeaturesService _activeFeatures;
    readonly AnalyticsManager _analytics;
    readonly HeroesIndexFactionsListPanel2 _factions;
    readonly CatalogueList _list;
    readonly HeroesIndexHeroDetailsPanel2 _details;

    public HeroesIndexTab(LexiconService lexicon, LexiconGifts gifts, HeroTagService heroTags, FilterWindowManager filterWindows,
        ActiveFeaturesService activeFeatures, AnalyticsManager analytics, GameConfig config, BackButtonManager backButtonManager,
        HeroesIndexFactionsListPanel2 factions, HeroesIndexHeroDetailsPanel2 details) : base(backButtonManager)
    {
        (_lexicon, _filter, _filterWindows, _activeFeatures, _analytics) = (lexicon, new(heroTags, config), filterWindows, activeFeatures, analytics);
        (_factions, _details) = (factions, details);
        _list = new(gifts) { HeroChosen = hero => Open(Details(hero)), ChapterChosen = faction => Open(Chapter(faction), pushBack: false) };
        factions.Chosen = faction => Open(Chapter(faction));
        details.Chosen = hero => Open(Details(hero), pushBack: false);
    }

    static IndexParameters Chapter(CreatureFaction faction) => new() { OpenHeroesMode = HeroesMode.FACTION_HEROES_LIST, Faction = faction };

    /// <summary>It still knows the list from which the player has come.</summary>
    IndexParameters Details(HeroState hero) => Place with { OpenHeroesMode = HeroesMode.HERO_DETAILS, Faction = hero.Config.Faction, HeroId = hero.Id };

    protected override bool IsContents(IndexParameters place) => place.OpenHeroesMode == HeroesMode.FACTIONS_LIST;

    protected override object? PageOf(IndexParameters place) => place.OpenHeroesMode switch
    {
        HeroesMode.FACTIONS_LIST => _factions.Show(_lexicon.Factions),
        HeroesMode.FACTION_HEROES_LIST =>
            _lexicon.GetFaction(place.Faction) is { } faction ? _list.At(place).Show(faction, _lexicon.Factions.Where(_factions.IsReleased)) : null,
        HeroesMode.HERO_DETAILS => _lexicon.GetHero(place.HeroId) is { } hero ? _details.Show(hero, Neighbours(hero, place)) : null,
        _ when IsFiltered(place) =>
            _list.At(place).Show(Filter(place), inFamilies: place.HeroesRewardsFilter == FAMILIES_WITH_REWARDS, areGifts: place.HeroesRewardsFilter != NONE),
        _ => null,
    };

    // Filters

    public override bool CanFilter => Place.OpenHeroesMode != HeroesMode.HERO_DETAILS;
    public override bool FilterApplied => Place.CurrentHeroesFilter?.IsActive() == true;

    public override IReadOnlyList<GiftsFilter> Gifts => !_activeFeatures.IsFeatureActive(Features.LEXICON_FILTER) ? [] :
    [
        new("index.gifts.heroes", Place.HeroesRewardsFilter == HEROES_WITH_REWARDS,
            _lexicon.GetAllHeroesWithRewards().Any(), () => ToggleGifts(HEROES_WITH_REWARDS)),
        new("index.gifts.families", Place.HeroesRewardsFilter == FAMILIES_WITH_REWARDS,
            _lexicon.GetAllFamiliesWithRewards().Any(), () => ToggleGifts(FAMILIES_WITH_REWARDS)),
    ];

    void ToggleGifts(HeroesIndexRewardsFilter filter)
    {
        if (filter == Place.HeroesRewardsFilter) filter = NONE;
        OpenFiltered(new() { OpenHeroesMode = HeroesMode.FILTER_HEROES_LIST, HeroesRewardsFilter = filter });
        _analytics.Send(_analytics.IndexEvents.SelectFilterRewards(filter));
        _analytics.Send(_analytics.GamePreparationEvents.LexiconFilterClick($"{filter}".ToLowerInvariant()));
    }

    public override async Task OpenFiltersWindow()
    {
        var filter = Place.CurrentHeroesFilter ?? new();
        if (await _filterWindows.CreateLexiconHeroesFilterWindow(filter, _filterOptions).Choose())
            OpenFiltered(new() { OpenHeroesMode = HeroesMode.FILTER_HEROES_LIST, CurrentHeroesFilter = filter });
    }

    public override void Leave()
    {
        base.Leave();
        _filterOptions.Reset();
    }

    protected override bool IsFilteredList(IndexParameters place) => place.OpenHeroesMode == HeroesMode.FILTER_HEROES_LIST;

    protected override bool IsFiltered(IndexParameters place) => place.HeroesRewardsFilter != NONE || place.CurrentHeroesFilter?.IsActive() == true;

    IEnumerable<HeroState> Filter(IndexParameters place)
    {
        if (place.HeroesRewardsFilter == FAMILIES_WITH_REWARDS) return _lexicon.GetAllFamiliesWithRewards();
        if (place.HeroesRewardsFilter == HEROES_WITH_REWARDS) return _lexicon.SortFiltered(_lexicon.GetAllHeroesWithRewards());
        _filter.SaveFilter(place.CurrentHeroesFilter!);
        return _lexicon.SortFiltered(_filter.FilterHeroStates([.. _lexicon.Heroes], hero => hero.Config));
    }

    /// <summary>Who is a swipe away: those of the list from which the player has come. It stays the same while he claims what is there.</summary>
    IEnumerable<HeroState> Neighbours(HeroState hero, IndexParameters place)
    {
        if (Page == _details && _details.Heroes.Any(other => other.Id == hero.Id))
            return _details.Heroes.Select(other => _lexicon.GetHero(other.Id)).OfType<HeroState>();
        HeroState[] filtered = IsFiltered(place) ? [.. Filter(place)] : [];
        return filtered.Any(other => other.Id == hero.Id) ? filtered : _lexicon.GetFaction(hero.Config.Faction)!.Heroes;
    }
}
