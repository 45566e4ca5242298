using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The way to the greeting. Nobody goes back from it.</summary>
public sealed class LogoutSceneNavigation(LogoutPanel panel, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation) : NavigationElementBase
{
    IDisposable? _stay;

    public override Task StartUp(object? parameters)
    {
        _stay ??= navigation.BlockGoBack();
        return rootSceneHelper.SetupFullScreen(panel);
    }

    public override Task TearDown()
    {
        _stay?.Dispose();
        _stay = null;
        return Task.CompletedTask;
    }
}
