namespace Thornvale.Core.Net;

public enum ConnectionStatuses
{
    CONNECTION_STATUS_NONE = 0,
    CONNECTION_STATUS_CONNECTING = 1,
    CONNECTION_STATUS_READY = 2,
    CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS = 3,
    /// <summary>Lost or dropped; a reconnect is expected.</summary>
    CONNECTION_STATUS_DISCONNECTED = 4,
    CONNECTION_STATUS_DISCONNECTING = 10,
    /// <summary>The player plays somewhere else now.</summary>
    CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE = 11,
    /// <summary>Closed by the client or the server on purpose.</summary>
    CONNECTION_STATUS_DISCONNECTED_NO_RECONNECT = 12,
}
