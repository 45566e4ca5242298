namespace Thornvale.Server.Players;

/// <summary>No hero is grey. Players of the first days could buy and gather things for such ones all the same, and get back what they are worth.</summary>
sealed class GreyThings : Renewal
{
    const int GemsForOrb = 50;
    static readonly string[] Sizes = ["small", "medium", "big"];

    public override void Renew(PlayerRequest player)
    {
        var crystals = player.State.PvpCrystalium;
        if (player.Config.PvpCrystaliumConfig.GetRefund(crystals, TileColor.NEUTRAL) is > 0 and var refund)
        {
            foreach (var statistic in crystals.Keys) player.ChangeItem(s => s.PvpCrystalium, statistic).SetLevel(TileColor.NEUTRAL, 0);
            player.Change(s => s.GameItems).Add(player.Config.PvpCrystaliumConfig.GetLevelUpCost(0).CurrencyItem!, refund);
        }
        Exchange(player, "orb_neutral", "gold", GemsForOrb);
        foreach (var size in Sizes) Exchange(player, $"stardust_neutral_{size}", $"stardust_rainbow_{size}");
    }

    static void Exchange(PlayerRequest player, string old, string now, int worth = 1)
    {
        if (player.State.GameItems.GetAmount(old) is not (> 0 and var amount)) return;
        player.Change(s => s.GameItems).Add(old, -amount);
        player.Change(s => s.GameItems).Add(now, amount * worth);
    }
}
