namespace Thornvale.Guilds;

/// <summary>Chests on a bar, where the damage must reach. One that was passed hops and gets its tick.</summary>
public sealed class TitanChests : Component
{
    [SceneField] Template _chest = null!;
    readonly List<TitanChest> _chests = [];

    /// <param name="chests">Places count along the bar, from 0 to 1.</param>
    public void Setup(IReadOnlyList<(float Place, int Tier, bool IsReached)> chests)
    {
        while (_chests.Count < chests.Count) _chests.Add(_chest.Instantiate<TitanChest>(Object));
        foreach (var (index, view) in _chests.Index())
        {
            view.Object.SetActive(index < chests.Count);
            if (index < chests.Count) view.Setup(chests[index].Place, chests[index].Tier, chests[index].IsReached);
        }
    }
}
