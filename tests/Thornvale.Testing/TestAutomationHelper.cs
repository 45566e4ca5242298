using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;

namespace Thornvale.Testing;

/// <summary>Tells a test that drives the running game what it cannot read from the screen.</summary>
public sealed class TestAutomationHelper(ApplicationLifeCycle applicationLifeCycle, NavigationManager navigationManager, ObjectHighlighter2 objectHighlighter)
{
    public bool Loading => !applicationLifeCycle.CheckConnectionStatus() || navigationManager.CurrentElementName == ApplicationFeatures.LOADING_SCREEN
        || FeatureTransition;

    public string CurrentFeature => navigationManager.CurrentElementName ?? "none";
    public bool FeatureTransition => navigationManager.InTransition;

    /// <param name="name">Of any name when it is empty.</param>
    public SceneObject? HighlightedObject(string name = "") =>
        objectHighlighter.GetHighlightedObjects().FirstOrDefault(highlighted => string.IsNullOrWhiteSpace(name) || highlighted.Name == name);
}
