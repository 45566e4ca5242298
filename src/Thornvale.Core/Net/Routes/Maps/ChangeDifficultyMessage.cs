/*
 * Sends a difficulty as plain text and declares EmptyResponse as the reply, since this is a
 * response-only message.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class ChangeDifficultyMessage : ResponseOnlyMessage<ChangeDifficultyRequest, EmptyResponse>
{
    public override string Name => "map/ChangeDifficulty";
}

public class ChangeDifficultyRequest : BaseRequestMsg
{
    public string Difficulty { get; set; } = "";
}
