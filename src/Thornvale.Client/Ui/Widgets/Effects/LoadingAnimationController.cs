using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Covers pictures and figures until all of them are there, or one keeps the player waiting for too long. Nobody sees it when that takes no time.</summary>
public sealed class LoadingAnimationController : Component, IUpdate
{
    const double MostTime = 3;

    [SceneField] CanvasGroup _cover = null!;
    [SceneField] float _fadeDuration = .2f;
    [Inject] MainLoop _loop = null!;
    readonly List<IDisposable> _subscriptions = [];
    double _start;
    bool _waits;
    Tween? _fade;

    /// <summary>Call this before the elements load.</summary>
    /// <returns>Disposing it leaves the cover as it is.</returns>
    public IDisposable Setup(params IReadOnlyCollection<MemoryManagedElement> assets)
    {
        CleanUp();
        _cover.Object.SetActive(true);
        _cover.Alpha = 1;
        (_start, _waits) = (_loop.UnscaledTime, true);
        HashSet<MemoryManagedElement> loading = [.. assets];
        foreach (var asset in assets)
            _subscriptions.Add(asset.OnReadySubscribe(() =>
            {
                if (loading.Remove(asset) && loading.Count == 0) Lift();
            }));
        if (loading.Count == 0) Lift();
        return new GenericDisposable(CleanUp);
    }

    public void Update(float dt)
    {
        if (_waits && _loop.UnscaledTime > _start + MostTime) Lift();
    }

    void Lift()
    {
        if (!_waits) return;
        _waits = false;
        if (_loop.UnscaledTime == _start) _cover.Object.SetActive(false);
        else _fade = _cover.FadeTo(0, _fadeDuration).OnComplete(() => _cover.Object.SetActive(false));
    }

    void CleanUp()
    {
        _waits = false;
        _fade?.Kill();
        _subscriptions.ForEach(subscription => subscription.Dispose());
        _subscriptions.Clear();
    }
}
