/*
 * Downloads a sprite and shows it, holding it in this component's name until CleanUp releases it.
 * Setup always loads anew, Show skips an address already asked for, and SetupOrDisable also
 * switches the object on or off.
 */
using SkiaSharp;
using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Ui.Components;

/// <summary>A picture from the web.</summary>
public sealed class ImageFromUrl : MemoryManagedElement
{
    [SceneField] Image _image = null!;
    [SceneField] SKColor _color = SKColors.White;
    [Inject] SpriteDownloadService _spriteDownloadService = null!;
    string? _url, _shown;

    public Image Image => _image;

    /// <returns>Disposing it cleans up.</returns>
    public IDisposable Setup(string url)
    {
        if (LoadingInProgress) Game.Log.Error($"Setup of {Object.Name} while loading {url}");
        CleanUp();
        Load(token => SetupAsync(url, token)).Forget();
        return new GenericDisposable(CleanUp);
    }

    /// <summary>Asking again for what is shown costs nothing.</summary>
    public void Show(string url)
    {
        if (url == _shown) return;
        SetupOrDisable(url);
        // Must come after the setup, whose CleanUp resets it. It is set before the picture
        // arrives, so a repeated call does not restart a running load.
        _shown = url;
    }

    /// <summary>Without an address there is nothing to see.</summary>
    public IDisposable SetupOrDisable(string? url)
    {
        Object.SetActive(!string.IsNullOrEmpty(url));
        if (!string.IsNullOrEmpty(url)) return Setup(url);
        CleanUp();
        return new GenericDisposable(null);
    }

    public void CleanUp()
    {
        CancelLoading();
        if (_url != null) _spriteDownloadService.ReleaseSprite(_url, this);
        _url = _shown = null;
        _image.Sprite = null;
        _image.Color = SKColor.Empty;
    }

    async Task SetupAsync(string url, CancellationToken token)
    {
        var sprite = await _spriteDownloadService.GetSprite(url, this, token);
        // After a cancellation the fields may already belong to a newer picture.
        if (token.IsCancellationRequested) return;
        _url = url;
        _image.Sprite = sprite;
        // Without a sprite the image keeps the empty colour from CleanUp and stays invisible.
        if (sprite != null) _image.Color = _color;
    }

    protected override void OnDestroy() => CleanUp();
}
