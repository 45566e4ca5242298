using Thornvale.Client.Contracts.Index;
using Thornvale.Heroes.Index.Catalogue;
using Thornvale.Heroes.Index.Gifts;
using Thornvale.Heroes.Index.Relics;
using static Thornvale.Client.Contracts.Index.IndexParameters;
using static Thornvale.Client.Contracts.Index.RelicsIndexRewardsFilter;

namespace Thornvale.Heroes.Index;

/// <summary>The half of the book that has all relics.</summary>
public sealed class RelicsIndexTab : IndexTab
{
    readonly LexiconService _lexicon;
    readonly FilterWindowManager _filterWindows;
    readonly ActiveFeaturesService _activeFeatures;
    readonly GameConfig _config;
    readonly CatalogueList _list;
    readonly RelicsIndexRelicDetailsPanel _details;

    public RelicsIndexTab(LexiconService lexicon, LexiconGifts gifts, FilterWindowManager filterWindows, ActiveFeaturesService activeFeatures,
        GameConfig config, BackButtonManager backButtonManager,
        RelicsIndexRelicDetailsPanel details) : base(backButtonManager)
    {
        (_lexicon, _filterWindows, _activeFeatures, _config, _details) = (lexicon, filterWindows, activeFeatures, config, details);
        _list = new(gifts) { RelicChosen = relic => Open(Details(relic)) };
        details.Chosen = relic => Open(Details(relic), pushBack: false);
    }

    IndexParameters Details(RelicState relic) => Place with { OpenRelicsMode = RelicsMode.RELIC_DETAILS, RelicId = relic.Id };

    protected override bool IsContents(IndexParameters place) => place.OpenRelicsMode == RelicsMode.RELICS_LIST;

    protected override object? PageOf(IndexParameters place) => place.OpenRelicsMode switch
    {
        RelicsMode.RELICS_LIST => _list.At(place).Show(_lexicon.Relics),
        RelicsMode.RELIC_DETAILS => _lexicon.GetRelic(place.RelicId) is { } relic ? _details.Show(relic) : null,
        _ => IsFiltered(place) ? _list.At(place).Show(Filter(place), areGifts: place.RelicsIndexRewardsFilter != NONE) : null,
    };

    public override bool CanFilter => Place.OpenRelicsMode != RelicsMode.RELIC_DETAILS;
    public override bool FilterApplied => Place.CurrentRelicsFilter?.IsActive() == true;

    public override IReadOnlyList<GiftsFilter> Gifts => !_activeFeatures.IsFeatureActive(Features.LEXICON_FILTER) ? [] :
        [new("index.gifts.relics", Place.RelicsIndexRewardsFilter == RELICS_WITH_REWARDS, _lexicon.GetAllRelicsWithRewards().Any(), ToggleGifts)];

    void ToggleGifts() => OpenFiltered(new()
    {
        OpenRelicsMode = RelicsMode.FILTER_RELICS_LIST, RelicsIndexRewardsFilter = Place.RelicsIndexRewardsFilter == NONE ? RELICS_WITH_REWARDS : NONE,
    });

    public override async Task OpenFiltersWindow()
    {
        var filter = Place.CurrentRelicsFilter ?? new();
        if (await _filterWindows.CreateRelicFilterWindow(filter, areSpecialFiltersActive: false).Choose())
            OpenFiltered(new() { OpenRelicsMode = RelicsMode.FILTER_RELICS_LIST, CurrentRelicsFilter = filter });
    }

    protected override bool IsFilteredList(IndexParameters place) => place.OpenRelicsMode == RelicsMode.FILTER_RELICS_LIST;

    protected override bool IsFiltered(IndexParameters place) => place.RelicsIndexRewardsFilter != NONE || place.CurrentRelicsFilter?.IsActive() == true;

    IEnumerable<RelicState> Filter(IndexParameters place) => _lexicon.SortFiltered(place.RelicsIndexRewardsFilter == RELICS_WITH_REWARDS
        ? _lexicon.GetAllRelicsWithRewards()
        : _lexicon.Relics.Where(relic => _config.GetRelicData(relic.Id) is { } data && place.CurrentRelicsFilter!.Passes(data)));
}
