namespace Thornvale.Stage;

/// <summary>
/// Adds scenes by name beside those that are there. The layout file of that name holds the scene's objects; when its root
/// element is a plain Node, the elements in it become the scene's roots.
/// </summary>
public sealed class SceneLoader(Game game, Templates templates, SceneScope services)
{
    public bool IsLoaded(string name) => game.Scene(name) != null;

    /// <summary>
    /// Builds the objects, runs the installers among them (see ISceneInstaller), fills the [Inject] fields, and
    /// only then wakes everything up; last come the Initialize calls of its services.
    /// </summary>
    public Scene Load(string name)
    {
        if (IsLoaded(name)) throw new InvalidOperationException($"scene {name} is loaded already");
        var root = templates.Get(name).Instantiate(null);
        var scene = game.NewScene(name);
        try
        {
            scene.Scope = new SceneScope(services, b =>
            {
                foreach (var installer in root.GetAllInChildren<ISceneInstaller>(includeInactive: true)) installer.Install(b);
            }, initialize: false);
            scene.Scope.InjectAll(root);
        }
        catch
        {
            root.Destroy();
            scene.Unload();
            throw;
        }
        scene.Root.SetActive(false); // so that the first root finds the others when it awakes
        if (root.Components.Count > 0) scene.AddRoot(root);
        else foreach (var child in root.Children.ToArray()) scene.AddRoot(child);
        scene.Root.SetActive(true);
        scene.Scope.Hooks.Initialize();
        return scene;
    }

    public void Unload(string name) => game.Scene(name)?.Unload();
}
