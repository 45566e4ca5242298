namespace Thornvale.Server.Routes.Heroes;

/// <summary>Heroes wait in a storage, so that others have room in the collection.</summary>
sealed class MoveHeroesToStorage : Route<MoveHeroesToStorageMessage.Request>
{
    protected override void Handle(PlayerRequest player, MoveHeroesToStorageMessage.Request request)
    {
        if (request.StorageIndex <= 0 || request.StorageIndex >= player.State.HeroCollection.StorageCapacity.Length)
            throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this storage.");
        HeroStorages.Move(player, request.CreatureIds, request.StorageIndex);
    }
}

/// <summary>They come back into the collection.</summary>
sealed class RemoveHeroesFromStorage : Route<RemoveHeroesFromStorageMessage.Request>
{
    protected override void Handle(PlayerRequest player, RemoveHeroesFromStorageMessage.Request request) => HeroStorages.Move(player, request.CreatureIds, 0);
}

static class HeroStorages
{
    /// <summary>All of them, or none if there is too little room.</summary>
    public static void Move(PlayerRequest player, IEnumerable<int> heroes, int storage)
    {
        var collection = player.State.HeroCollection;
        int[] moving = [.. heroes.Distinct().Where(id => collection.GetItem(id)?.StorageIndex != storage)];
        if (collection.GetCreatures(storage).Count() + moving.Length > player.State.GetHeroCapacity(storage))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no place left for them.");
        foreach (var id in moving) player.ChangeItem(s => s.HeroCollection, id).StorageIndex = storage;
    }
}

/// <summary>Sells the next extension of the collection or of a storage.</summary>
sealed class ExpandHeroesSlots(Purse purse) : Route<HeroesSlotsExpandMessage.Request>
{
    protected override void Handle(PlayerRequest player, HeroesSlotsExpandMessage.Request request)
    {
        var (storage, heroes) = (request.StorageIndex, player.State.HeroCollection);
        if (storage < 0 || storage >= heroes.StorageCapacity.Length) throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this storage.");
        var extension = player.Config.HeroesSlotsExtensionsConfig.GetNextExtension(storage, heroes.GetCapacity(storage))
            ?? throw new RequestRefused(ServerError.LIMIT_REACHED, "It can't become larger.");
        if (request.UseSoftCurrency) purse.Pay(player, "coin", extension.cost.SoftCurrency);
        else purse.Pay(player, "gold", extension.cost.HardCurrency);
        player.Change(s => s.HeroCollection).StorageCapacity = [.. heroes.StorageCapacity.Select((places, index) => index == storage ? extension.MaxSlots : places)];
    }
}

/// <summary>The player keeps a hero from being given up, or no longer.</summary>
sealed class LockHero : Route<CreatureLockMessage.Request>
{
    protected override void Handle(PlayerRequest player, CreatureLockMessage.Request request)
    {
        var hero = player.ChangeItem(s => s.HeroCollection, request.Id);
        var others = hero.LockedBy.Where(feature => feature != CapturingFeature.HERO_LOCKED);
        hero.LockedBy = [.. request.Locked ? others.Append(CapturingFeature.HERO_LOCKED) : others];
    }
}
