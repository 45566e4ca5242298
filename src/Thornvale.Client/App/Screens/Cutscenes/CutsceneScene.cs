using Thornvale.Client.Contracts.Cutscenes;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

public sealed class CutsceneFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.CUTSCENE, "CutsceneScene");

public sealed class CutsceneScene(RootSceneHelper rootSceneHelper, CutscenePanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        panel.CutsceneId = (parameters as CutsceneParameters)?.CutsceneId ?? "";
        return rootSceneHelper.SetupFullScreen(panel);
    }
}

/// <summary>A short story on the toy stage.</summary>
public sealed class CutscenePanel(ApplicationNavigation applicationNavigation)
{
    /// <summary>The name of its layout file.</summary>
    public string CutsceneId { get; set; } = "";

    /// <summary>Whoever leaves by another way before the last curtain is down stays where he is.</summary>
    public Task Complete(Task curtain) => applicationNavigation.GoBackAfter(curtain);
}
