using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Ui.Components;

public static class GraphicExtensions
{
    /// <summary>Shows a picture from the web, which the owner releases later. When it does not come the image stays as it is.</summary>
    public static async Task SetSpriteFromUrl(this Image image, string url, object owner, SpriteDownloadService spriteDownloadService,
        CancellationToken ct = default, bool setNativeSize = false)
    {
        if (await spriteDownloadService.GetSprite(url, owner, ct) is not { } sprite) return;
        image.Sprite = sprite;
        if (setNativeSize) image.SetNativeSize();
    }

    /// <summary>The same with the address that the map has for the key; without one nothing happens.</summary>
    public static Task SetSpriteFromUrl(this Image image, IReadOnlyDictionary<string, string> dict, string key, object owner,
        SpriteDownloadService spriteDownloadService,
        CancellationToken ct = default, bool setNativeSize = false) =>
        dict.TryGetValue(key, out var url) ? image.SetSpriteFromUrl(url, owner, spriteDownloadService, ct, setNativeSize) : Task.CompletedTask;
}
