using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Shop;

namespace Thornvale.Heroes.Collection;

/// <summary>All heroes who can fight, and the places that are left.</summary>
public sealed class MainCollectionTab(
    HeroesScene heroesScene,
    HeroCollectionService heroes,
    CreatureWindowManager creatureWindows,
    HeroPlaces places,
    ActiveFeaturesService activeFeatures,
    ApplicationNavigation navigation,
    NavigationManager navigationManager,
    ShopShelves shelves,
    Gamestate gamestate) : IChanges
{
    public event Action? OnChange;
    /// <summary>Others are listed now, from the beginning.</summary>
    public event Action? OnFilterChange;

    public IReadOnlyList<CollectionCard> Cards { get; private set; } = [];
    public int Count => heroes.GetCreaturesCount(0);
    public int Capacity => heroes.GetCapacity(0);

    /// <summary>A lesson points at this hero.</summary>
    public int? HighlightHeroId { get; private set; }

    public void SetTutorialMode(bool enabled, int heroId)
    {
        HighlightHeroId = enabled ? heroId : null;
        OnChange?.Invoke();
    }

    public void Show(IReadOnlyList<Creature> listed, bool fromTheBeginning)
    {
        List<CollectionCard> cards = [.. listed.Select(hero => new OwnHero(hero)), .. heroes.GetFreePlaces(0)];
        if (PrimeBonus > 0 && cards.Count < Capacity + PrimeBonus) cards.Add(new PrimePlaces(PrimeBonus));
        cards.AddRange(heroes.GetMorePlaces(0));
        Cards = cards;
        OnChange?.Invoke();
        if (fromTheBeginning) OnFilterChange?.Invoke();
    }

    public Task SelectHero(int heroId) => heroesScene.OpenHeroDetailsAsync(heroId);
    public Task ShowDetailsWindow(int heroId) => HighlightHeroId != null ? Task.CompletedTask
        : creatureWindows.OpenPlayerHeroWindow(heroId, CreatureWindowLocation.HERO_COLLECTION);
    public Task<Result> Expand() => places.Expand(storageIndex: 0);
    public void GoToShop() => navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);

    /// <summary>How much more room subscribers have; 0 for who is one, or can't become one.</summary>
    int PrimeBonus => activeFeatures.IsFeatureActive(Features.MORE_HERO_SLOTS_PRIME) && navigationManager.Exists(ApplicationFeatures.SHOP) &&
        shelves.HasSubscriptions && gamestate.Commander.VipBoost is { Active: false } boost ? boost.AdditionalHeroSlotsBonus : 0;
}
