using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Heroes;

/// <summary>Where a list of heroes gets them: from the collection, or from the storage that the player has chosen.</summary>
public sealed class StorageChoice(HeroCollectionService heroes, ActiveStorageService activeStorage, WindowStack windowStack, AnalyticsManager analytics)
{
    /// <summary>The storage whose heroes are listed, or would be.</summary>
    public int Index => activeStorage.ActiveStorageIndex;
    public bool UseStorage { get; private set; }
    public bool HasStorages => heroes.StoragesCount > 1;
    public IEnumerable<Creature> Heroes => heroes.GetCreatures(UseStorage ? Index : 0);

    /// <returns>Whether the player has chosen.</returns>
    public async Task<bool> Ask()
    {
        int answer = await StorageSelector.Query(windowStack, heroes.StoragesCount - 1), storage = answer - 1;
        if (answer <= 0) return false;
        UseStorage = storage > 0;
        if (!UseStorage) return true;
        activeStorage.ChangeActiveStorage(storage);
        analytics.Send(analytics.GamePreparationEvents.StorageOpen(storage, heroes.GetCreaturesCount(storage), heroes.GetCapacity(storage)));
        return true;
    }
}
