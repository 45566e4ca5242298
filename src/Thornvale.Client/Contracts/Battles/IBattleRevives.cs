using Thornvale.Core.Model.Config;

namespace Thornvale.Client.Contracts.Battles;

/// <summary>Lets defeated heroes go on for a price.</summary>
public interface IBattleRevives
{
    bool CanAfford(Price price);

    /// <summary>Pays; false when that was refused.</summary>
    Task<bool> Revive(string battleId, CancellationToken cancel);
}
