namespace Thornvale.Core.Model.State;

/// <summary>When the server will be away. It also comes as a message of its own.</summary>
public class ServerMaintenance : BaseResponseMsg
{
    public bool Enabled { get; set; }
    public long NotifyTimestamp { get; set; }
    public long StartTimestamp { get; set; }
    public long FinishTimestamp { get; set; }
}
