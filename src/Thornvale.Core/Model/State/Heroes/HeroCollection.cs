namespace Thornvale.Core.Model.State;

/// <summary>Heroes by id, spread over storages.</summary>
public class HeroCollection : Collection<int, Creature>
{
    /// <summary>How many heroes each storage holds.</summary>
    public int[] StorageCapacity { get; set; } = [];

    public int GetCapacity(int index) => index >= 0 && index < StorageCapacity.Length ? StorageCapacity[index] : 0;
    public IEnumerable<Creature> GetCreatures(int storageIndex) => AllItemsEnumerable.Where(hero => hero.StorageIndex == storageIndex);
    public IEnumerable<Creature> GetCreaturesWithIds(IEnumerable<int> ids) => ids.Select(GetItem).OfType<Creature>();
    public IEnumerable<Creature> GetCreaturesByConfigId(string id) => AllItemsEnumerable.Where(hero => hero.CreatureConfigId == id);
}

/// <summary>The player's own heroes.</summary>
public class MainHeroCollection : HeroCollection
{
    /// <summary>Those of the last battle, whatever its kind, the strongest first. Everybody before the first one.</summary>
    public IEnumerable<Creature> UsedLast =>
        AllItemsEnumerable.GroupBy(hero => hero.LastUsed).OrderByDescending(team => team.Key).Take(1).SelectMany(team => team).OrderByDescending(hero => hero.Power);
}
