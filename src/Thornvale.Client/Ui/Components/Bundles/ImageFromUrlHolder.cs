/*
 * Requests all the given pictures together with itself as owner, and releases them in CleanUp; it
 * shows nothing itself.
 */
using Thornvale.Client.Services.Downloads;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Components;

/// <summary>Keeps pictures from the web loaded for others on its screen, who then get them at once.</summary>
public sealed class ImageFromUrlHolder : MemoryManagedElement
{
    SpriteDownloadService? _spriteDownloadService;
    List<string> _urls = [];

    /// <returns>Disposing it cleans up.</returns>
    public IDisposable Setup(List<string> urls, SpriteDownloadService spriteDownloadService)
    {
        if (LoadingInProgress) Game.Log.Error($"Setup of {Object.Name} while loading {string.Join(", ", urls)}");
        CleanUp();
        // Set only after CleanUp, which releases the previous list through the service that it
        // came from.
        _spriteDownloadService = spriteDownloadService;
        Load(async token =>
        {
            await Task.WhenAll(urls.Select(url => spriteDownloadService.GetSprite(url, this, token)));
            // The list is recorded once every request has finished without cancellation, and
            // CleanUp releases what is recorded here.
            if (!token.IsCancellationRequested) _urls = urls;
        }).Forget();
        return new GenericDisposable(CleanUp);
    }

    public void CleanUp()
    {
        CancelLoading();
        _spriteDownloadService?.ReleaseSprites([.. _urls], this);
        _urls = [];
    }

    protected override void OnDestroy() => CleanUp();
}
