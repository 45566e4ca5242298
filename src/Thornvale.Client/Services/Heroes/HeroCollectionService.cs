using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Heroes;

/// <summary>The player's heroes and the places that they fill. Storage 0 is the roster; the others keep heroes that only wait.</summary>
public sealed class HeroCollectionService(Gamestate gamestate, GameConfig config, HeroesSlotsExpandMessage heroesSlotsExpandMessage,
    MoveHeroesToStorageMessage moveHeroesToStorageMessage, RemoveHeroesFromStorageMessage removeHeroesFromStorageMessage)
{
    MainHeroCollection Heroes => gamestate.HeroCollection;

    /// <summary>With the roster.</summary>
    public int StoragesCount => Heroes.StorageCapacity.Length;

    public Creature? GetCreature(int id) => Heroes.GetItem(id);
    public IEnumerable<Creature> GetCreatures() => Heroes.AllItemsEnumerable;
    public IEnumerable<Creature> GetCreatures(int storageIndex) => Heroes.GetCreatures(storageIndex);
    /// <summary>In the given order; heroes that are gone are left out.</summary>
    public List<Creature> GetCreatures(IEnumerable<int> ids) => [.. Heroes.GetCreaturesWithIds(ids)];

    public int GetCreaturesCount(int storageIndex) => GetCreatures(storageIndex).Count();
    public int GetCapacity(int storageIndex) => gamestate.GetHeroCapacity(storageIndex);
    public int GetCapacityLeft(int storageIndex) => Math.Max(0, GetCapacity(storageIndex) - GetCreaturesCount(storageIndex));
    public bool IsStorageFull(int storageIndex) => GetCapacityLeft(storageIndex) == 0;
    public bool HasCapacity(int storageIndex, int requiredCapacityLeft) => GetCapacityLeft(storageIndex) >= requiredCapacityLeft;

    public bool CanExpandStorage(int storageIndex) => GetNextCollectionExtension(storageIndex) != null;
    public SlotsExtenstion? GetNextCollectionExtension(int storageIndex) =>
        config.HeroesSlotsExtensionsConfig.GetNextExtension(storageIndex, Heroes.GetCapacity(storageIndex));
    /// <summary>The capacity after the next extension; 0 when there is none.</summary>
    public int GetNextCollectionExpandSize(int storageIndex) =>
        GetNextCollectionExtension(storageIndex) is { } next ? next.MaxSlots + GetCapacity(storageIndex) - Heroes.GetCapacity(storageIndex) : 0;

    public Task<MessageResult> ExpandStorage(bool useSoftCurrency, int index, CancellationToken token = default) =>
        heroesSlotsExpandMessage.DecideAsync(new() { UseSoftCurrency = useSoftCurrency, StorageIndex = index }, token);

    public async Task<Result> MoveHeroesToStorageAsync(int storageIndex, List<int> heroesIds) =>
        await moveHeroesToStorageMessage.DecideAsync(new() { CreatureIds = heroesIds, StorageIndex = storageIndex });

    public async Task<Result> RemoveHeroesFromStorageAsync(List<int> heroesIds) =>
        await removeHeroesFromStorageMessage.DecideAsync(new() { CreatureIds = heroesIds });
}
