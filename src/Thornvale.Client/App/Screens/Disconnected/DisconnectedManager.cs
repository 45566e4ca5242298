using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>Covers whatever is on the screen while the connection is lost.</summary>
public sealed class DisconnectedManager(
    [Inject("BlockingLayer")] ExclusivePanelManager blockingLayer,
    ReconnectPanel reconnectPanel, NoNetworkPanel noNetworkPanel, SoftDisconnectPanel softDisconnectPanel)
{
    /// <summary>What the state of the connection asks for, with or without a network.</summary>
    object? _panel;
    bool _hasNetwork = true;

    /// <param name="auto">The game tries by itself; otherwise the player decides.</param>
    public void Reconnect(bool auto)
    {
        if (!auto) softDisconnectPanel.Initialize();
        _panel = auto ? reconnectPanel : softDisconnectPanel;
        Refresh().Forget();
    }

    public void NetworkChanged(bool hasNetwork)
    {
        _hasNetwork = hasNetwork;
        Refresh().Forget();
    }

    /// <summary>The connection is back. Ends when the player sees the game again.</summary>
    public Task Finished()
    {
        _panel = null;
        return Refresh();
    }

    Task Refresh() => blockingLayer.SwitchTo(_hasNetwork ? _panel : noNetworkPanel);
}
