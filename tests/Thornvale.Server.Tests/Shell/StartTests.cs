using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.Tests.Shell;

/// <summary>The way from a cold start into the game, whatever happens to the server meanwhile.</summary>
public sealed class StartTests : IDisposable
{
    readonly RunningShell _shell = new();

    [Fact]
    public void The_game_gets_all_it_needs_from_the_server()
    {
        Assert.Equal("ResultType.Success", _shell.Load().ToString());
        Assert.Equal("Well met!", _shell.App.Get<LocalizationManager>().GetText("hello"));
        Assert.Equal(1, _shell.App.Get<Gamestate>().Commander.Level);
        Assert.Empty(_shell.Errors);
    }

    public void Dispose() => _shell.Dispose();
}
