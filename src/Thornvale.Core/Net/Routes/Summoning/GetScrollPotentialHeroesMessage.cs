/*
 * Asks which rewards a set of scrolls can give; the reply maps a string key to a list of strings,
 * so several scrolls fit in one answer.
 */
namespace Thornvale.Core.Net.Routes;

public class GetScrollPotentialHeroesMessage : ResponseOnlyMessage<GetScrollPotentialHeroesMessage.Request, GetScrollPotentialHeroesMessage.Response>
{
    public override string Name => "scroll/GetPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public List<string> Scrolls { get; set; } = [];
    }

    public class Response
    {
        public Dictionary<string, List<string>> Rewards { get; set; } = [];
    }
}
