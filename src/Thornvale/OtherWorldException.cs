using Thornvale.Server;

namespace Thornvale;

/// <summary>On his port the player doesn't find the world in which he is at home.</summary>
/// <param name="way">What he can do instead of waiting for it.</param>
sealed class OtherWorldException(string reason, int port, string way, Action go) : StartException(reason, port)
{
    public string Way => way;
    public void Go() => go();
}
