namespace Thornvale.Client.Ui.Framework;

/// <summary>Hooks a feature's scene into the services of the root scene, and undoes it.</summary>
public interface ISceneRootElement
{
    Task Load();
    Task Unload();
}

/// <summary>On the root object of a feature's scene. <see cref="Load"/> registers presenters and the like and keeps each registration.</summary>
public abstract class RootElementBase : Component, ISceneRootElement
{
    readonly List<IDisposable> _disposeOnUnload = [];

    protected void DisposeOnUnload(IDisposable disposable) => _disposeOnUnload.Add(disposable);

    public abstract Task Load();

    public virtual Task Unload()
    {
        _disposeOnUnload.DisposeAndClear();
        return Task.CompletedTask;
    }

    /// <summary>Nobody has to unload a scene's roots before the scene.</summary>
    protected override void OnDestroy() => Unload().Forget();
}
