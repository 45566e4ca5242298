/*
 * Describes the awakening routes: one awakens a hero or predicts it, and two look up the stat
 * bonuses of the steps. The lookups differ in how they name the hero, by numeric id or by string
 * id, and share one reply shape.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureAwakeningMessage : GamestateWithResponseMessage<CreatureAwakeningMessage.Request, CreatureAwakeningMessage.Response>
{
    public override string Name => "creature/Awakening";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool PredictOnly { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// A list of items, so the cost can combine several kinds; ascension has a single coin
        /// amount instead.
        /// </summary>
        public List<GameItem> Cost { get; set; } = [];
    }
}

public class CreatureAwakeningStatModificationsMessage
    : ResponseOnlyMessage<CreatureAwakeningStatModificationsMessage.Request, CreatureAwakeningStatModificationsMessage.Response>
{
    public override string Name => "awakening/GetStatModifications";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// One entry for each step, each holding its own list of modifications.
        /// </summary>
        public List<AwakeningStatModifier> StatModifications { get; set; } = [];
    }
}

/// <summary>The bonus of one awakening step.</summary>
public class AwakeningStatModifier
{
    public List<StatisticsModification> Modifiers { get; set; } = [];
}

public class LexiconCreatureAwakeningStatModificationsMessage
    : ResponseOnlyMessage<LexiconCreatureAwakeningStatModificationsMessage.Request, LexiconCreatureAwakeningStatModificationsMessage.Response>
{
    public override string Name => "awakening/GetCreatureStatModifications";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// A string, where the lookup above takes an int, so the two requests are not
        /// interchangeable.
        /// </summary>
        public string Id { get; set; } = "";
    }

    public class Response : CreatureAwakeningStatModificationsMessage.Response;
}
