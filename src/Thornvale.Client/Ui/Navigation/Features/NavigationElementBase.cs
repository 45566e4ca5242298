namespace Thornvale.Client.Ui.Navigation;

/// <summary>What a feature does when the player comes, stays and goes. It overrides what it needs.</summary>
public abstract class NavigationElementBase : NavigationManager.IElement
{
    public virtual Task StartUp(object? parameters) => Task.CompletedTask;
    public virtual Task TearDown() => Task.CompletedTask;
    public virtual Task Restart(object? parameters) => Task.CompletedTask;
    public virtual NavigationManager.LoaderMode StartUpLoader(string? previousFeature) => NavigationManager.LoaderMode.DEFAULT;
    public virtual NavigationManager.LoaderMode TearDownLoader(string nextFeature) => NavigationManager.LoaderMode.DEFAULT;
}
