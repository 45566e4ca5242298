using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The game could not be loaded.</summary>
public sealed record DisconnectedScreenParameters
{
    public int ErrorCode { get; set; }
    public string ErrorDescription { get; set; } = "";
}

/// <summary>The server is being worked on.</summary>
public sealed record ServerMaintenanceParameters
{
    /// <summary>In Unix seconds, as the server has announced it.</summary>
    public long FinishTimestamp { get; set; }
}

public sealed class DisconnectedFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.DISCONNECTED, "Disconnected");
