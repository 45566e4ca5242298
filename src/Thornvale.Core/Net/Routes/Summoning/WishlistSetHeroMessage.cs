/*
 * Sets the wishlist hero, sent as a string, and declares no response payload.
 */
namespace Thornvale.Core.Net.Routes;

public class WishlistSetHeroMessage : GamestateOnlyMessage<WishlistSetHeroMessage.Request>
{
    public override string Name => "wishlist/SetHero";

    public class Request : BaseRequestMsg
    {
        public string WishlistHero { get; set; } = "";
    }
}
