/*
 * Describes the awakening/GetCreatureStatModifications route, which takes a string creature id and
 * reuses the reply of the lookup by numeric id.
 */
namespace Thornvale.Core.Net.Routes;

public class LexiconCreatureAwakeningStatModificationsMessage
    : ResponseOnlyMessage<LexiconCreatureAwakeningStatModificationsMessage.Request, LexiconCreatureAwakeningStatModificationsMessage.Response>
{
    public override string Name => "awakening/GetCreatureStatModifications";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
    }

    public class Response : CreatureAwakeningStatModificationsMessage.Response;
}
