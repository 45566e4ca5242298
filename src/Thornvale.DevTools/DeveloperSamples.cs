using Thornvale.Client.Ui.Gallery;

namespace Thornvale.DevTools;

[GallerySamples]
static class DeveloperSamples
{
    public static DebugLoginWindow DebugLoginWindow(DebugLoginWindow window) => window;
}
