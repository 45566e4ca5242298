using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Contracts.Promotions;

/// <summary>A window in which the player chooses one of several packages.</summary>
public interface IMultiOfferWindow
{
    /// <param name="endTimestamp">In server seconds; 0 for no end.</param>
    /// <param name="buy">Buys the package with this id, and answers whether the player has it.</param>
    /// <returns>The id of the package that he has bought; empty for none.</returns>
    Task<string> Show(CrmContentSpecialMultiOfferMessage offer, long endTimestamp, Func<string, Task<Result<bool>>> buy);
}
