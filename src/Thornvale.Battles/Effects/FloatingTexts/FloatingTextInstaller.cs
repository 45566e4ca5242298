using Autofac;

namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>The layer over the figures in which all floating texts stand, with their pools.</summary>
public sealed class FloatingTextInstaller : Component, ISceneInstaller
{
    const int InitialSize = 5;

    /// <summary>What the turn order and the waves take at the top.</summary>
    const float Header = 112;
    [SceneField] SceneObject _free = null!;

    /// <summary>Late texts are dropped, so that nobody reads about what has long passed.</summary>
    public bool DropLate { get; set; }

    /// <summary>No text goes higher, from the middle of the layer.</summary>
    public float Ceiling => Rect.Size.Y / 2 - Header;

    public void Install(ContainerBuilder services)
    {
        services.Instance(this);
        services.Pool<SmallFloatingText>(_free, InitialSize);
        services.Pool<BigFloatingText>(_free, InitialSize);
        services.Pool<TimedEffectFloatingText>(_free, InitialSize);
    }
}
