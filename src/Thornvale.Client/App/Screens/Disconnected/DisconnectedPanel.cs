using System.Net;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.App;

/// <summary>The game could not be loaded.</summary>
public sealed class DisconnectedPanel(ApplicationStart applicationStart, GameApiConfig server)
{
    public string ErrorMessage { get; set; } = "";
    public int ErrorCode { get; set; }
    /// <summary>If so, it is the server that doesn't answer.</summary>
    public bool HasNetwork { get; set; }

    public AppearanceType Appearance => ErrorCode switch
    {
        -21 or -20 when server.IsOnThisComputer => AppearanceType.DAMAGED, // it has them from the program's own folder
        -21 or -20 or -10 or -3 or -1 => AppearanceType.TOWER,
        1 => HasNetwork ? AppearanceType.TOWER : AppearanceType.NO_INTERNET,
        ConnectionLifeCycle.PlaysElsewhere => AppearanceType.ELSEWHERE,
        (int)HttpStatusCode.InsufficientStorage => AppearanceType.DISK_FULL,
        _ => AppearanceType.SMTH_WRONG,
    };

    public void Reconnect() => applicationStart.RestartApplication();
}
