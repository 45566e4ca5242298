using Thornvale.Client.Contracts.Index;
using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>A page that lists finds and what is still missing: the rarest first, and families together.</summary>
public sealed class CatalogueList(LexiconGifts gifts) : IChanges
{
    const int Columns = 5;

    public event Action? OnChange;

    /// <summary>Where the book is open. Another place has another list, which begins at its top.</summary>
    public IndexParameters? Place { get; private set; }
    public IReadOnlyList<CatalogueRow> Rows { get; private set; } = [];
    /// <summary>What can be claimed, on a page that lists just that.</summary>
    public IReadOnlyList<LexiconGift> Waiting { get; private set; } = [];
    /// <summary>What an empty page says: a key.</summary>
    public string Nothing { get; private set; } = "";
    /// <summary>The chapters beside the open one; none for a list that goes through all of them.</summary>
    public IReadOnlyList<FactionState> Chapters { get; private set; } = [];
    public CreatureFaction Chapter { get; private set; }

    /// <summary>The player has chosen something.</summary>
    public Action<HeroState>? HeroChosen { get; init; }
    public Action<RelicState>? RelicChosen { get; init; }
    public Action<CreatureFaction>? ChapterChosen { get; init; }

    /// <summary>What is shown next belongs there.</summary>
    public CatalogueList At(IndexParameters place)
    {
        Place = place;
        return this;
    }

    public CatalogueList Show(FactionState chapter, IEnumerable<FactionState> chapters)
    {
        (Chapter, Chapters, Waiting) = (chapter.Faction, [.. chapters], []);
        return Show([new HeroesIndexFactionDescription(chapter), .. RowsOf(chapter.Heroes, inFamilies: true)]);
    }

    /// <param name="areGifts">They are listed because something waits to be claimed.</param>
    public CatalogueList Show(IEnumerable<HeroState> heroes, bool inFamilies, bool areGifts)
    {
        Nothing = NothingOf(areGifts);
        (Chapter, Chapters) = (CreatureFaction.UNDEFINED, []);
        var finds = heroes.GroupBy(hero => inFamilies ? hero.Config.FamilyId : hero.Id);
        Waiting = areGifts ? [.. finds.Select(find => inFamilies ? gifts.Of([.. find]) : gifts.Of(find.First())).OfType<LexiconGift>()] : [];
        return Show([.. RowsOf(heroes, inFamilies)]);
    }

    /// <inheritdoc cref="Show(IEnumerable{HeroState}, bool, bool)"/>
    public CatalogueList Show(IEnumerable<RelicState> relics, bool areGifts = false)
    {
        Nothing = NothingOf(areGifts);
        Waiting = areGifts ? [.. relics.Select(gifts.Of).OfType<LexiconGift>()] : [];
        return Show([.. relics.GroupBy(relic => relic.Config.Rarity).OrderByDescending(group => group.Key).SelectMany(group =>
            group.Chunk(Columns).Select((some, number) => new RelicCards(group.Key, number, some))
                .Prepend<CatalogueRow>(new IndexRarityHeader(group.Key, LocalizationHelper.RarityOfRelics(group.Key))))]);
    }

    public Task<Result> ClaimAll() => gifts.ClaimAll(Waiting);

    static string NothingOf(bool areGifts) => areGifts ? "index.no_gifts" : "index.nothing";

    CatalogueList Show(IReadOnlyList<CatalogueRow> rows)
    {
        Rows = rows;
        OnChange?.Invoke();
        return this;
    }

    /// <summary>Who has no kin stands with others like him, behind the families of his rarity.</summary>
    IEnumerable<CatalogueRow> RowsOf(IEnumerable<HeroState> heroes, bool inFamilies)
    {
        foreach (var rarity in heroes.GroupBy(hero => hero.Config.Rarity).OrderByDescending(group => group.Key))
        {
            yield return new IndexRarityHeader(rarity.Key, LocalizationHelper.RarityOfHeroes(rarity.Key));
            var families = rarity.GroupBy(hero => inFamilies && hero.Config.HasFamily() ? hero.Config.FamilyId : "")
                .ToLookup(family => family.Key.Length > 0 && family.Count() > 1);
            foreach (var family in families[true])
            {
                HeroState[] members = [.. family];
                yield return new HeroesIndexFamilyGroup(family.Key, new(members.Count(hero => hero.Unlocked), members.Length), gifts.Of(members));
                foreach (var row in CardsOf(family.Key, members)) yield return row;
            }
            foreach (var row in CardsOf($"{Chapter} {rarity.Key}", families[false].SelectMany(family => family))) yield return row;
        }
    }

    static IEnumerable<CatalogueRow> CardsOf(string group, IEnumerable<HeroState> heroes) =>
        heroes.Chunk(Columns).Select((some, number) => new HeroCards(group, number, some));
}
