namespace Thornvale.Guilds.War;

/// <summary>A kind of chests, and what may be in them.</summary>
public sealed class ChestContents : Component
{
    [SceneField] Image _picture = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _pools = null!;
    [SceneField] Template _pool = null!;
    [Inject] IAssets _assets = null!;
    readonly List<PrizeList> _shown = [];

    /// <param name="name">A key.</param>
    /// <param name="pools">Each of them fills a part of the chest.</param>
    public void Setup(string picture, string name, IReadOnlyList<IReadOnlyList<RewardItem>> pools, Action<RewardItem> clicked)
    {
        _picture.Sprite = _assets.Get<Sprite>(picture);
        _name.IDS = name;
        while (_shown.Count < pools.Count) _shown.Add(_pool.Instantiate<PrizeList>(_pools));
        foreach (var (index, list) in _shown.Index()) list.Object.SetActive(index < pools.Count);
        _pools.LayoutNow(); // the prizes stand in the middle of the room that their pool has
        foreach (var (list, pool) in _shown.Zip(pools)) list.SetPrizeList(pool, clicked);
    }
}
