using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.App;

[GallerySamples]
static class CutsceneSamples
{
    public static CutscenePanel Cutscene(CutscenePanel panel)
    {
        panel.CutsceneId = "cutscene_silverhorn";
        return panel;
    }
}
