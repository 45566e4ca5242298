namespace Thornvale.Core.Net.Frames;

/// <summary>What a frame is about. The server's numbers.</summary>
public enum MessageType
{
    CONNECT = 1,
    ACCEPT = 2,
    ACCEPT_ERROR = 3,
    SECRET = 4,
    PING = 5,
    DISCONNECT = 6,
    ACCESS = 7,
    CONNECTION_CLOSE = 8,
    CONNECTION_REJECT = 9,
    CONNECTION_ACCEPT = 10,
    MESSAGE_DIALOG = 11,
    SESSION = 12,
    REGISTRATION_END = 13,
    COMPRESSED_MESSAGE = 14,
    GAME_LOGIC_MESSAGE = 15,
    UNUSED_1 = 16,
    UNUSED_2 = 17,
    CONNECTION_RETRY = 18,
    SET_SOCKET_INACTIVITY_TIMEOUT = 19,
}
