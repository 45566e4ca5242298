using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

public sealed class LoadingScreenFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.LOADING_SCREEN, "LoadingScreen");

public sealed record LoadingScreenParameters
{
    /// <summary>The scenes to load; none when they are there already.</summary>
    public IReadOnlyList<string>? LoadScenes { get; set; }
}
