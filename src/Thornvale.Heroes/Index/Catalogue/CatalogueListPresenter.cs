using Thornvale.Client.Contracts.Index;

namespace Thornvale.Heroes.Index.Catalogue;

public sealed class CatalogueListPresenter : PanelBase<CatalogueList>
{
    /// <summary>How much higher the page reaches when no chapters stand behind it.</summary>
    const float ChaptersHeight = 94, PageTop = 330;
    const float ClaimHeight = 124;

    [SceneField] FactionBar _chapters = null!;
    [SceneField] RectTransform _page = null!;
    [SceneField] LocalizableText _nothing = null!;
    [SceneField] ActionButton _claimAll = null!;
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _faction = null!, _rarity = null!, _family = null!, _heroes = null!, _relics = null!;
    IndexParameters? _place;

    public override void Initialize()
    {
        _rows.LengthOf = row => row switch
        {
            HeroesIndexFactionDescription => 228,
            IndexRarityHeader => 60,
            HeroesIndexFamilyGroup => 96,
            RelicCards => 196,
            _ => 226,
        };
        _rows.SetViews(new MixedViews(Object)
            .With<HeroesIndexFactionDescriptionPresenter2, HeroesIndexFactionDescription>(_faction, (view, row) => view.Setup(row.Faction))
            .With<IndexRarityHeaderPresenter, IndexRarityHeader>(_rarity, (view, row) => view.Setup(row))
            .With<HeroesIndexFamilyGroupPresenter, HeroesIndexFamilyGroup>(_family, (view, row) => view.Setup(row))
            .With<HeroCardsPresenter, HeroCards>(_heroes, (view, row) => view.Setup(row.Heroes, hero => Model.HeroChosen?.Invoke(hero)))
            .With<RelicCardsPresenter, RelicCards>(_relics, (view, row) => view.Setup(row.Relics, relic => Model.RelicChosen?.Invoke(relic))));
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_claimAll.Subscribe(Model.ClaimAll));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _chapters.Setup(Model.Chapters, Model.Chapter, faction => Model.ChapterChosen?.Invoke(faction));
        _page.OffsetMax = new(0, Model.Chapters.Count > 0 ? -PageTop : ChaptersHeight - PageTop);
        _claimAll.Object.SetActive(Model.Waiting.Count > 1);
        _rows.Rect.OffsetMin = _rows.Rect.OffsetMin with { Y = Model.Waiting.Count > 1 ? ClaimHeight : 0 };
        _nothing.Object.SetActive(Model.Rows.Count == 0);
        _nothing.IDS = Model.Nothing;
        _rows.SetContent(Model.Rows, row => row.Key);
        if (!ReferenceEquals(Model.Place, _place)) _rows.ShowFirst(); // after a claim and on the way back it is the same one
        _place = Model.Place;
    }
}
