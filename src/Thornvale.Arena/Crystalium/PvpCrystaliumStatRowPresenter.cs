namespace Thornvale.Arena.Crystalium;

/// <summary>The crystals of a statistic, one for each colour.</summary>
public sealed class PvpCrystaliumStatRowPresenter : Component
{
    [SceneField] SceneObject _title = null!;
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _label = null!;
    /// <summary>In the order of the colours.</summary>
    [SceneField] PvpCrystaliumStatItem[] _stats = null!;
    [Inject] IAssets _assets = null!;
    PvpCrystaliumStatList? _list;
    Statistics _statistic;

    /// <summary>What the row strengthens.</summary>
    public SceneObject Title => _title;

    public void Setup(PvpCrystaliumStatList list, Statistics statistic)
    {
        (_list, _statistic) = (list, statistic);
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(statistic));
        _label.IDS = HeroStats.NameOf(statistic);
        foreach (var (index, item) in _stats.Index()) item.Setup(list.GetLevel(statistic, ColorAt(index)));
    }

    protected override void Awake()
    {
        foreach (var (index, item) in _stats.Index()) item.Subscribe(() => _list?.ShowDetails(_statistic, ColorAt(index)) ?? Task.CompletedTask);
    }

    static TileColor ColorAt(int index) => (TileColor)(index + 1);
}
