using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes.Collection;

/// <summary>A card among the heroes of a collection.</summary>
/// <param name="Id">Tells it from all others.</param>
public abstract record CollectionCard(string Id);

public sealed record OwnHero(Creature Hero) : CollectionCard($"hero_{Hero.Id}");

/// <summary>Room for one more.</summary>
public sealed record FreePlace(int Number) : CollectionCard($"empty_{Number}");

/// <summary>Subscribers have more room.</summary>
public sealed record PrimePlaces(int Places) : CollectionCard("prime");

/// <summary>More room for a price.</summary>
public sealed record MorePlaces(int Places, Price Price) : CollectionCard("expand_slots");

/// <summary>The cards behind the heroes.</summary>
static class PlaceCards
{
    /// <summary>The places that nobody fills, whoever is listed.</summary>
    public static IEnumerable<CollectionCard> GetFreePlaces(this HeroCollectionService heroes, int storageIndex) =>
        Enumerable.Range(0, heroes.GetCapacityLeft(storageIndex)).Select(number => new FreePlace(number));

    /// <summary>What can be bought next, if anything.</summary>
    public static IEnumerable<CollectionCard> GetMorePlaces(this HeroCollectionService heroes, int storageIndex) =>
        heroes.GetNextCollectionExtension(storageIndex) is { } next
            ? [new MorePlaces(heroes.GetNextCollectionExpandSize(storageIndex) - heroes.GetCapacity(storageIndex), new(next.cost.HardCurrency, "gold"))] : [];
}
