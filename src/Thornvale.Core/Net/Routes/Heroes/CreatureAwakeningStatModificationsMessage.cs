/*
 * Describes the awakening/GetStatModifications route, which takes a numeric hero id and replies
 * with the stat bonuses, one entry for each awakening step and each entry a list of modifications.
 */
namespace Thornvale.Core.Net.Routes;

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
        public List<AwakeningStatModifier> StatModifications { get; set; } = [];
    }
}

/// <summary>The bonus of one awakening step.</summary>
public class AwakeningStatModifier
{
    public List<StatisticsModification> Modifiers { get; set; } = [];
}
