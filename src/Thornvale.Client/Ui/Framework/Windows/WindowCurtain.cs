namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// Dims what lies below the top window. Two curtains share the work: while one window more is covered or uncovered, together
/// they keep the windows below it as dark as they were.
/// </summary>
public sealed class WindowCurtain : Component
{
    [SceneField] CanvasGroup _mainCurtain = null!, _auxCurtain = null!;
    [SceneField] Canvas _mainCurtainCanvas = null!, _auxCurtainCanvas = null!;
    [SceneField] Button _mainCurtainButton = null!;
    [SceneField] float _curtainAlpha = .5f;
    /// <summary>Milliseconds.</summary>
    [SceneField] int _curtainChangeSpeed = 500;
    float _alpha;
    bool _drawn;

    /// <summary>The layer of the curtains, and so of all windows.</summary>
    public string SortingLayer => _mainCurtainCanvas.SortingLayer;

    public event Action? Tapped;

    protected override void Awake()
    {
        _mainCurtainButton.Clicked += () => Tapped?.Invoke();
        Settle();
    }

    /// <summary>Draws the curtain below a new window.</summary>
    /// <param name="covered">The order of the window that was on top.</param>
    public Task Raise(int order, int covered, bool transparent, CancellationToken cancel)
    {
        _alpha = transparent ? 0 : _curtainAlpha;
        if (_drawn) Place(_auxCurtain, _auxCurtainCanvas, covered, _alpha);
        _drawn = true;
        Place(_mainCurtain, _mainCurtainCanvas, order, 0);
        return Fade(_mainCurtain, _alpha, _auxCurtain, cancel);
    }

    /// <summary>Moves the curtain from a window that goes to the one below it, or takes it away with the last one.</summary>
    public Task Lower(int order, int? uncovered, CancellationToken cancel)
    {
        if (!_drawn) return Task.CompletedTask;
        _drawn = uncovered != null;
        _alpha = _drawn ? _curtainAlpha : 0;
        if (uncovered is not { } below) return Fade(_mainCurtain, 0, null, cancel);
        Place(_mainCurtain, _mainCurtainCanvas, below, 0);
        Place(_auxCurtain, _auxCurtainCanvas, order, _alpha);
        return Fade(_auxCurtain, 0, _mainCurtain, cancel);
    }

    /// <summary>Puts the curtain where it was going.</summary>
    public void Settle()
    {
        _auxCurtain.Object.SetActive(false);
        _mainCurtain.Object.SetActive(_drawn);
        _mainCurtain.Alpha = _alpha;
    }

    /// <summary>Just below the window of that order.</summary>
    static void Place(CanvasGroup curtain, Canvas canvas, int order, float alpha)
    {
        canvas.SortingOrder = order - 1;
        curtain.Object.SetActive(true);
        curtain.Alpha = alpha;
    }

    /// <summary>Two curtains of alpha a and b let (1 - a)(1 - b) through: the partner makes up for what is missing.</summary>
    Task Fade(CanvasGroup curtain, float to, CanvasGroup? partner, CancellationToken cancel)
    {
        var fade = curtain.FadeTo(to, _curtainChangeSpeed / 1000f);
        if (partner != null) fade.OnUpdate(() => partner.Alpha = curtain.Alpha >= 1 ? 0 : Math.Max(0, (_alpha - curtain.Alpha) / (1 - curtain.Alpha)));
        return fade.Wait(cancel);
    }
}
