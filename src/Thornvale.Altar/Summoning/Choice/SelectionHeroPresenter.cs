namespace Thornvale.Altar.Summoning.Choice;

/// <summary>One of those who offer themselves.</summary>
public sealed class SelectionHeroPresenter : Component
{
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Button _select = null!;
    [SceneField] SignButton _details = null!;
    [SceneField] SceneObject _halo = null!, _tick = null!;
    [SceneField] Image _circle = null!;
    [Inject] AssetBundleMap _bundles = null!;

    public bool IsSelected
    {
        set
        {
            _halo.SetActive(value);
            _tick.SetActive(value);
            _circle.Alpha = value ? 1 : .5f;
        }
    }

    /// <returns>Disposing it lets him go.</returns>
    public IDisposable Setup(CreatureConfig hero, Action select, Func<Task> showDetails)
    {
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Of) = (hero.BaseAscension, hero.BaseAscension);
        IDisposable[] all = [_select.Subscribe(select), _details.Subscribe(showDetails),
            .. _bundles.GetBundlePrefab(hero.AppearanceId) is { } bundle ? new[] { _figure.Setup(bundle, hero.AppearanceId) } : []];
        return new GenericDisposable(() =>
        {
            foreach (var part in all) part.Dispose();
        });
    }
}
