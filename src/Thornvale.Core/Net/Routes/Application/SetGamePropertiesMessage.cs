/*
 * Sends a map of game properties through gameProperties/Set; a value may be null.
 */
namespace Thornvale.Core.Net.Routes;

public class SetGamePropertiesMessage : GamestateOnlyMessage<SetGamePropertiesRequest>
{
    public override string Name => "gameProperties/Set";
}

public class SetGamePropertiesRequest : BaseRequestMsg
{
    public Dictionary<string, object?> GameProperties { get; set; } = [];
}
