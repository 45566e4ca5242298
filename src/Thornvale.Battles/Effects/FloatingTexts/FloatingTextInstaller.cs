using Autofac;

namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>The layer over the figures in which all floating texts stand, with their pools.</summary>
public sealed class FloatingTextInstaller : Component, ISceneInstaller
{
    const int InitialSize = 5;
    [SceneField] SceneObject _free = null!;

    /// <summary>Late texts are dropped, so that nobody reads about what has long passed.</summary>
    public bool DropLate { get; set; }

    public void Install(ContainerBuilder services)
    {
        services.Instance(this);
        services.Pool<SmallFloatingText>(_free, InitialSize);
        services.Pool<BigFloatingText>(_free, InitialSize);
        services.Pool<TimedEffectFloatingText>(_free, InitialSize);
    }
}
