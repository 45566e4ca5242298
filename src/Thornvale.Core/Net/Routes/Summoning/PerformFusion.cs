/*
 * Requests a fusion from a recipe id and a list of int ingredient ids, with no response payload
 * declared.
 */
namespace Thornvale.Core.Net.Routes;

public class PerformFusionMessage : GamestateOnlyMessage<PerformFusionMessage.Request>
{
    public override string Name => "fusion/Perform";

    public class Request : BaseRequestMsg
    {
        public string RecipeId { get; set; } = "";
        public List<int> IngredientsIds { get; set; } = [];
    }
}
