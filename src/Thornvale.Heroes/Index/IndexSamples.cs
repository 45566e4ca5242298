using Thornvale.Client.Ui.Gallery;
using Thornvale.Heroes.Index.Catalogue;
using Thornvale.Heroes.Index.Gifts;
using Thornvale.Heroes.Index.Relics;

namespace Thornvale.Heroes.Index;

[GallerySamples]
static class IndexSamples
{
    public static CatalogueList Heroes(LexiconService lexicon, LexiconGifts gifts)
    {
        lexicon.Initialize();
        var crown = lexicon.GetFaction(CreatureFaction.EMPIRE)!;
        var found = crown.Heroes.Select((hero, index) => hero with { Unlocked = index != 1, InDeck = index % 4 != 0, IsNew = index == 2 });
        return new CatalogueList(gifts).Show(new FactionState(crown.Faction, [.. found]), lexicon.Factions);
    }

    public static CatalogueList Relics(LexiconService lexicon, LexiconGifts gifts)
    {
        lexicon.Initialize();
        return new CatalogueList(gifts).Show(lexicon.Relics.Select((relic, index) => relic with { Unlocked = index % 3 == 0, IsNew = index == 3 }));
    }

    public static RelicsIndexRelicDetailsPanel Relic(RelicsIndexRelicDetailsPanel page, LexiconService lexicon)
    {
        lexicon.Initialize();
        return page.Show(lexicon.Relics[0]);
    }

    public static GenericContentWindow Wearers(RelicsIndexRelicDetailsPanel page, LexiconService lexicon) => page.CreateHeroes(Relic(page, lexicon).Relic!.Value);
}
