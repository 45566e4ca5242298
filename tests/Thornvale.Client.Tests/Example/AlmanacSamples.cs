using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Tests.Example;

[GallerySamples]
static class AlmanacSamples
{
    public static AlmanacWindow AlmanacWindow(AlmanacWindow window) => window;
}
