namespace Thornvale.Battles.Units.Icons;

/// <summary>The lasting abilities of a creature that have something to show.</summary>
public sealed class PassiveEffectsListPresenter : Component
{
    readonly List<PassiveEffectElementPresenter> _elements = [];
    [Inject] Pool<PassiveEffectElementPresenter> _pool = null!;

    public void Setup(IEnumerable<IPassiveEffectView> views)
    {
        foreach (var view in views.Where(view => view.EffectIcon.Length > 0))
        {
            var element = _pool.Take(Object);
            element.Setup(view);
            _elements.Add(element);
        }
    }

    public void UpdateEffects()
    {
        foreach (var element in _elements) element.Refresh();
    }

    public void Cleanup()
    {
        foreach (var element in _elements) _pool.Return(element);
        _elements.Clear();
    }
}
