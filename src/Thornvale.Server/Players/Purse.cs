using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Server.Players;

/// <summary>Takes what things cost. Whoever can't pay is refused.</summary>
public sealed class Purse(Prizes prizes)
{
    /// <summary>Spending it is what makes players rise.</summary>
    const string Energy = "default_energy";

    public void Pay(PlayerRequest player, Price price) => Pay(player, price.CurrencyItem, price.Cost);

    public void Pay(PlayerRequest player, string? item, int amount)
    {
        if (Take(player, item, amount)) Spend(player, item, amount);
    }

    /// <summary>For what the player may get back. It counts for nothing before it is <see cref="Spend">spent</see>.</summary>
    /// <returns>Whether it has cost anything.</returns>
    public static bool Take(PlayerRequest player, [NotNullWhen(true)] string? item, int amount)
    {
        if (amount == 0 || string.IsNullOrEmpty(item)) return false;
        if (amount < 0) throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody pays less than nothing.");
        if (player.State.GameItems.GetAmount(item) is var owned && owned < amount)
            throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, item switch
            {
                "gold" => "You have too few gems for this.",
                "coin" => "You have too few coins for this.",
                _ => "You have too little for this.",
            });
        var regenerators = player.State.Regenerators;
        if (regenerators.HasRegenerator(item) && owned >= regenerators.GetMaxAmountOfRegeneratedGameItem(item))
            player.Change(s => s.Regenerators).Start(item, player.Now); // they stood still while there was no room
        player.Change(s => s.GameItems).Add(item, -amount);
        return true;
    }

    /// <summary>It is gone for good.</summary>
    public void Spend(PlayerRequest player, string item, int amount)
    {
        player.Did("spend_resource", amount, item);
        if (item == Energy) prizes.Give(player, [new RewardItem { Name = "profile_xp", Amount = amount }]);
    }
}
