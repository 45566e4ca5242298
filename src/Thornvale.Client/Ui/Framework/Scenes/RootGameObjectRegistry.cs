using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Objects that feature scenes hand over to the root scene; they rest there until a feature takes a component of theirs.</summary>
public sealed class RootGameObjectRegistry : Component
{
    readonly List<SceneObject> _registry = [];

    public IDisposable Register(SceneObject sceneObject)
    {
        sceneObject.SetActive(false);
        sceneObject.SetParent(Object);
        _registry.Add(sceneObject);
        return new GenericDisposable(() =>
        {
            if (_registry.Remove(sceneObject)) sceneObject.Destroy();
        });
    }

    public T? Get<T>() where T : Component => _registry.Select(o => o.Get<T>()).FirstOrDefault(component => component != null);
}
