namespace Thornvale.Client.Ui.Navigation;

public sealed partial class NavigationManager
{
    /// <summary>A feature's part in navigation. Derive from <see cref="NavigationElementBase"/>.</summary>
    public interface IElement
    {
        /// <summary>Shows the feature.</summary>
        Task StartUp(object? parameters);

        /// <summary>Leaves the feature.</summary>
        Task TearDown();

        /// <summary>Somebody opens the feature while it is open.</summary>
        Task Restart(object? parameters);

        /// <param name="previousFeature">None when the game begins.</param>
        LoaderMode StartUpLoader(string? previousFeature);
        LoaderMode TearDownLoader(string nextFeature);
    }

    /// <summary>The curtain that a feature wants while it comes or goes.</summary>
    public enum LoaderMode
    {
        DEFAULT,
        /// <summary>None, for a change that may be seen.</summary>
        NONE,
        /// <summary>The one with a picture, for a change that takes time.</summary>
        EXPLICIT,
    }

    /// <summary>A curtain before the whole screen.</summary>
    public interface ILoader
    {
        bool Visible { get; }
        Task Show();
        Task Hide();
    }

    /// <summary>What a link says after its question mark.</summary>
    public readonly record struct Parameter(string Name, string Value);
}
