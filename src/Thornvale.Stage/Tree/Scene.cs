namespace Thornvale.Stage;

/// <summary>A loaded scene: objects that come and go together, and the injection scope they were made with.</summary>
public sealed class Scene
{
    internal Scene(string name, Game game)
    {
        Name = name;
        Game = game;
        Root = new SceneObject(name);
        Root.Rect.Pivot = default;
        Root.SetScene(this);
        FitScreen();
        Root.Apply(true);
    }

    public string Name { get; }
    public Game Game { get; }
    /// <summary>Holds the scene's objects; its rectangle is what the window shows.</summary>
    public SceneObject Root { get; }
    public SceneScope? Scope { get; internal set; }
    public bool Loaded => !Root.Destroyed;

    public SceneObject AddRoot(SceneObject o)
    {
        o.SetParent(Root);
        return o;
    }

    /// <summary>Ends all objects, then the services of the scene.</summary>
    public void Unload()
    {
        if (!Loaded) return;
        Root.Destroy();
        Game.SceneList.Remove(this);
        try { Scope?.Dispose(); } catch (Exception e) { Game.Report(e); }
    }

    internal void FitScreen() => Root.Rect.SizeDelta = Game.Size;
}
