/*
 * Loads a sprite by name, looking up its bundle in the map, and shows it on the image. Setup
 * records the request and starts SetupAsync, which shows the result; CleanUp cancels, hides and
 * unloads, but keeps the requested name. With the automatic life cycle, disabling therefore frees
 * the picture and enabling asks for the same name again.
 */
using SkiaSharp;
using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// A picture by its name alone: the image of all icons, portraits and banners. It fades in when loading took a moment. Asking
/// again for what is shown costs nothing.
/// </summary>
public sealed class ImageFromBundle2 : Component
{
    /// <summary>Seconds.</summary>
    const float _ANIMATION_TRIGGER_TIME = .05f, _ANIMATION_DURATION = .3f;

    [SceneField] Image _image = null!;
    /// <summary>Carries the visibility in place of the colour.</summary>
    [SceneField(Optional = true)] CanvasGroup? _canvasGroup = null;
    [SceneField] SKColor _loadedColor = SKColors.White;
    [SceneField] SKColor _emptyColor = SKColor.Empty;
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] AssetBundleMap _assetBundleMap = null!;
    [Inject] MainLoop _loop = null!;
    /// <summary>
    /// Not null only while a load is running.
    /// </summary>
    CancellationTokenSource? _cts;
    /// <summary>
    /// The name wanted last, and the name that must be given back to the bundle manager. They
    /// differ while loading, after a failure and while disabled.
    /// </summary>
    string? _spriteRequested, _spriteLoaded;
    bool _autoLifeCycle;
    Tween? _tween;

    public Image Image => _image;

    /// <param name="autoLifeCycle">Loads the picture only while the component is enabled.</param>
    public void Setup(string? spriteName, bool autoLifeCycle = true)
    {
        _autoLifeCycle = autoLifeCycle;
        // The same name is skipped only while it is loading or something is shown. After CleanUp
        // neither holds, so the request goes through, on which OnEnable relies.
        if (spriteName != null && spriteName == _spriteRequested && (_cts != null || _image.Sprite != null)) return;
        CleanUp();
        _spriteRequested = spriteName;
        // While the object is inactive the name is only remembered, and OnEnable starts the load.
        if (!string.IsNullOrEmpty(spriteName) && (!autoLifeCycle || Object.Active)) SetupAsync(spriteName).Forget();
    }

    public void CleanUp()
    {
        _tween?.Kill();
        _tween = null;
        _image.Sprite = null;
        Hide();
        _cts?.Cancel();
        _cts = null;
        if (_spriteLoaded != null) _assetBundleManager.UnloadAsset(_assetBundleMap.GetBundleSprite(_spriteLoaded), _spriteLoaded, this);
        _spriteLoaded = null;
    }

    async Task SetupAsync(string spriteName)
    {
        // The local copy stays tied to this load, even when a later Setup puts another source in
        // the field.
        var cts = _cts = new();
        var start = _loop.UnscaledTime;
        var sprite = await _assetBundleManager.LoadAssetAsync<Sprite>(_assetBundleMap.GetBundleSprite(spriteName), spriteName, this, cts.Token);
        // A cancelled load must stop here: going on would clear the source of a newer load and
        // cover its picture.
        if (cts.IsCancellationRequested) return;
        _cts = null;
        if (sprite != null) _spriteLoaded = spriteName;
        Show(sprite ?? Sprite.StandIn(spriteName));
        // A load of .02 seconds appears at once, one of .2 seconds fades in.
        if (_loop.UnscaledTime - start > _ANIMATION_TRIGGER_TIME) FadeIn();
    }

    void Show(Sprite sprite)
    {
        _image.Sprite = sprite;
        if (_canvasGroup != null) _canvasGroup.Alpha = 1;
        else _image.Color = _loadedColor;
    }

    void Hide()
    {
        if (_canvasGroup != null) _canvasGroup.Alpha = 0;
        else _image.Color = _emptyColor;
    }

    /// <summary>
    /// Without a group the fade ends at the loaded colour's own alpha: 51 of 255 gives .2.
    /// </summary>
    void FadeIn() => _tween = _canvasGroup != null
        ? _canvasGroup.FadeTo(1, _ANIMATION_DURATION).From(0)
        : _image.FadeTo(_loadedColor.Alpha / 255f, _ANIMATION_DURATION).From(0);

    protected override void Awake()
    {
        if (_image.Sprite == null) Hide();
    }

    protected override void OnEnable()
    {
        if (_autoLifeCycle && !string.IsNullOrEmpty(_spriteRequested)) Setup(_spriteRequested);
    }

    protected override void OnDisable()
    {
        if (_autoLifeCycle) CleanUp();
    }

    protected override void OnDestroy() => CleanUp();
}
