namespace Thornvale.Client.Ui.Navigation;

/// <summary>A curtain before the whole screen, which fades in and out. A disabled one is gone at once, and ignores every request.</summary>
public sealed class MainLoaderPresenter : Component, NavigationManager.ILoader
{
    [SceneField] CanvasGroup _canvasGroup = null!;
    [SceneField] float _fadeDuration = .1f;
    /// <summary>Passes the time, on a curtain that stays for longer.</summary>
    [SceneField(Optional = true)] SceneObject? _picture = null;
    Tween? _fade;

    public bool Visible
    {
        get => Object.ActiveSelf;
        set
        {
            if (!Enabled) return;
            Object.SetActive(value);
            _canvasGroup.Alpha = value ? 1 : 0;
            _canvasGroup.BlocksRaycasts = value;
        }
    }

    protected override void OnDisable()
    {
        Object.SetActive(false);
        _canvasGroup.Alpha = 0;
    }

    public void ResetAlpha(float alpha)
    {
        if (Enabled) _canvasGroup.Alpha = alpha;
    }

    public async Task Show()
    {
        if (!Enabled) return;
        Object.SetActive(true);
        _canvasGroup.BlocksRaycasts = true;
        _picture?.SetActive(false); // it follows when the screen is covered
        if (await Fade(_canvasGroup.FadeTo(1, _fadeDuration))) _picture?.SetActive(true);
        await Game.Loop.NextFrame(Lifetime); // what follows takes long, and would hold up the frame that covers the screen
    }

    public Task Hide() => Leave(_fadeDuration);

    /// <summary>What appears behind it can be used at once.</summary>
    async Task Leave(float seconds)
    {
        _canvasGroup.BlocksRaycasts = false;
        if (Enabled && await Fade(_canvasGroup.FadeTo(0, seconds))) Object.SetActive(false);
    }

    /// <returns>False when a newer fade has taken over.</returns>
    async Task<bool> Fade(Tween fade)
    {
        _fade?.Kill();
        _fade = fade.Unscaled();
        await fade.Wait(Lifetime);
        return _fade == fade;
    }
}
