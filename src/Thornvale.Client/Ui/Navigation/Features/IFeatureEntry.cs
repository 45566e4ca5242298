namespace Thornvale.Client.Ui.Navigation;

/// <summary>A feature as navigation knows it.</summary>
public interface IFeatureEntry
{
    /// <summary>One of <see cref="ApplicationFeatures"/>.</summary>
    string Name { get; }

    /// <summary>The scenes that the feature needs, in the order in which they load.</summary>
    IReadOnlyList<string> Scenes { get; }

    /// <summary>The service that opens and closes it; without one, a scene registers somebody.</summary>
    Type? Element { get; }

    /// <summary>
    /// The models of the panels that it begins with. The pictures in their layout files are decoded while the curtain falls; without any, those of its scenes.
    /// </summary>
    IReadOnlyList<Type> Panels { get; }

    /// <summary>Reads what follows the feature's name in a link.</summary>
    /// <param name="parsedParameters">What the feature is then opened with.</param>
    /// <returns>False when such a link cannot open the feature.</returns>
    bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters);
}

/// <summary>An entry whose feature opens with no parameters, whatever else a link says.</summary>
public abstract class FeatureEntryBase(string name, params string[] scenes) : IFeatureEntry
{
    public string Name => name;
    public IReadOnlyList<string> Scenes => scenes;
    public Type? Element { get; init; }
    public IReadOnlyList<Type> Panels { get; init; } = [];

    public virtual bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = null;
        return true;
    }
}

/// <summary>A feature that only the game itself opens, when it is time. No link leads there.</summary>
public class UnlinkedFeatureEntry(string name, params string[] scenes) : FeatureEntryBase(name, scenes)
{
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = null;
        return false;
    }
}

/// <summary>A feature that needs no scene: its presenters are found by their models.</summary>
public sealed class FeatureEntry<TElement> : FeatureEntryBase where TElement : NavigationManager.IElement
{
    public FeatureEntry(string name) : base(name) => Element = typeof(TElement);
}
