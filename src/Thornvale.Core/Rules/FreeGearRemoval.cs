using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Rules;

/// <summary>Taking gear off costs coins, but not while the player has a boost or a promotion for it.</summary>
public static class FreeGearRemoval
{
    public static bool IsGearRemovalFree(this Gamestate gamestate, long now) => gamestate.GetFreeGearRemovalEnd(now) >= now;

    /// <returns>In server seconds; 0 when it is not free now.</returns>
    public static long GetFreeGearRemovalEnd(this Gamestate gamestate, long now) =>
        Math.Max(gamestate.GetFreeGearRemovalBoostEnd(now), gamestate.GetFreeGearRemovalPromotion(now)?.EndTimestamp ?? 0);

    public static long GetFreeGearRemovalBoostEnd(this Gamestate gamestate, long now) =>
        gamestate.Commander.FreeGearRemovalBoost is { Active: true } boost && boost.Time >= now ? boost.Time : 0;

    public static BoostContent? GetFreeGearRemovalPromotion(this Gamestate gamestate, long now) =>
        gamestate.ActiveCrmPromotions.Select(promotion => promotion.Content).OfType<BoostContent>()
            .FirstOrDefault(boost => boost.StartTimestamp <= now && boost.EndTimestamp >= now);
}
