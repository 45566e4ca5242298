namespace Thornvale.Core.Rules;

/// <summary>For how many heroes a player has places.</summary>
public static class HeroRoom
{
    /// <summary>Those of the storage, and at home some more while the player has prime.</summary>
    public static int GetHeroCapacity(this Gamestate state, int storage) =>
        state.HeroCollection.GetCapacity(storage) + (storage == 0 && state.Commander.VipBoost is { Active: true } prime ? prime.AdditionalHeroSlotsBonus : 0);
}
