using Thornvale.Core.Model;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class ChangeDifficultyMessage : ResponseOnlyMessage<ChangeDifficultyRequest, EmptyResponse>
{
    public override string Name => "map/ChangeDifficulty";
}

public class ChangeDifficultyRequest : BaseRequestMsg
{
    public string Difficulty { get; set; } = "";
}
