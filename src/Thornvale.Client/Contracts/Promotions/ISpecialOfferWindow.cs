using Thornvale.Client.Contracts.Shop;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Contracts.Promotions;

/// <summary>A window in which one kind of special offer is sold.</summary>
public interface ISpecialOfferWindow
{
    /// <summary>Packages with this tag are shown in it, as "starter_pack_promo_offer".</summary>
    string Tag { get; }

    /// <summary>Ends when the player is done with it.</summary>
    /// <param name="buy">Answers whether he has bought it.</param>
    Task Show(PackageBaseData package, Func<Task<Result<bool>>> buy);
}
