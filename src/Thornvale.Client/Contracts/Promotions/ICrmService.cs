namespace Thornvale.Client.Contracts.Promotions;

/// <summary>The offers that the server makes to this player.</summary>
public interface ICrmService
{
    void RefreshPromotions();
}
