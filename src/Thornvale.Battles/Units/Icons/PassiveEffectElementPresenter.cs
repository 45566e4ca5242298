namespace Thornvale.Battles.Units.Icons;

/// <summary>One lasting ability: its icon, or its counter.</summary>
public sealed class PassiveEffectElementPresenter : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] CounterattackPresenter _counter = null!;
    [Inject] IAssets _assets = null!;
    IPassiveEffectView _view = null!;

    public void Setup(IPassiveEffectView view)
    {
        _view = view;
        _icon.Sprite = _assets.Get<Sprite>(view.EffectIcon);
        _counter.Object.SetActive(view is ICounterPassiveEffectView);
        if (view is ICounterPassiveEffectView counted) _counter.Setup(counted);
        Object.SetActive(!view.HideEffect);
    }

    public void Refresh()
    {
        if (_view is ICounterPassiveEffectView counted) _counter.Refresh(counted);
        Object.SetActive(!_view.HideEffect);
    }
}
