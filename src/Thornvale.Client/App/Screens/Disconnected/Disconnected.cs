using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Net;

namespace Thornvale.Client.App;

/// <summary>The screens without a game behind them: it could not be loaded, or the server is away for a while.</summary>
public sealed class Disconnected(ApplicationNavigation applicationNavigation, RootSceneHelper rootSceneHelper, DisconnectedPanel disconnectedPanel,
    ServerMaintenancePanel serverMaintenancePanel, NetworkReachabilityHelper network) : NavigationElementBase
{
    IDisposable? _backBlock;

    public override Task StartUp(object? parameters)
    {
        _backBlock ??= applicationNavigation.BlockGoBack();
        if (parameters is ServerMaintenanceParameters maintenance)
        {
            serverMaintenancePanel.FinishTimestamp = maintenance.FinishTimestamp;
            return rootSceneHelper.SetupFullScreen(serverMaintenancePanel);
        }
        var error = parameters as DisconnectedScreenParameters;
        disconnectedPanel.ErrorCode = error?.ErrorCode ?? 0;
        disconnectedPanel.ErrorMessage = error?.ErrorDescription ?? "";
        disconnectedPanel.HasNetwork = network.Reachable;
        return rootSceneHelper.SetupFullScreen(disconnectedPanel);
    }

    public override Task Restart(object? parameters) => StartUp(parameters);

    public override Task TearDown()
    {
        _backBlock?.Dispose();
        _backBlock = null;
        return Task.CompletedTask;
    }
}
