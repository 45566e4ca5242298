/*
 * Holds three region and map calls: changing the difficulty, visiting a region and unlocking an
 * awake rift. The difficulty change is a response-only message, while the others are
 * gamestate-only.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class ChangeDifficultyMessage : ResponseOnlyMessage<ChangeDifficultyRequest, EmptyResponse>
{
    public override string Name => "map/ChangeDifficulty";
}

public class ChangeDifficultyRequest : BaseRequestMsg
{
    /// <summary>
    /// Plain text here, unlike the Difficulty type used in RegionVisitMessage.Request, so callers
    /// must convert.
    /// </summary>
    public string Difficulty { get; set; } = "";
}

public class RegionVisitMessage : GamestateOnlyMessage<RegionVisitMessage.Request>
{
    public override string Name => "region/Visit";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }
}

public class UnlockAwakeRiftMessage : GamestateOnlyMessage<UnlockAwakeRiftMessage.Request>
{
    public override string Name => "region/UnlockAwakeRift";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
    }
}
