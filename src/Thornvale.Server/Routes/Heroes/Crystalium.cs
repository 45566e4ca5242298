namespace Thornvale.Server.Routes.Heroes;

/// <summary>All heroes of a colour get stronger.</summary>
sealed class LevelUpStat(HeroRecords heroes, Purse purse) : Route<CrystaliumLevelUpStatMessage.Request>
{
    protected override void Handle(PlayerRequest player, CrystaliumLevelUpStatMessage.Request request)
    {
        if (request.Color is < TileColor.RED or >= TileColor.NEUTRAL) throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody has this colour.");
        var (config, level) = (player.Config.PvpCrystaliumConfig, player.State.PvpCrystalium.GetLevel(request.Statistic, request.Color));
        if (level >= config.GetMaxLevel(request.Statistic)) throw new RequestRefused(ServerError.LIMIT_REACHED, "It can't get any higher.");
        purse.Pay(player, config.GetLevelUpCost(level));
        var levels = player.State.PvpCrystalium.GetItem(request.Statistic) ?? new CrystaliumLevel();
        levels.SetLevel(request.Color, level + 1);
        player.SetItem(s => s.PvpCrystalium, request.Statistic, levels);
        player.Did("cabinet_upgrade");
        heroes.RenewAll(player, hero => hero.Color == request.Color);
    }
}

/// <summary>The player takes all levels of a colour back.</summary>
sealed class RespecColor(HeroRecords heroes, Purse purse) : Route<CrystaliumRespecColorMessage.Request>
{
    protected override void Handle(PlayerRequest player, CrystaliumRespecColorMessage.Request request)
    {
        var (config, state) = (player.Config.PvpCrystaliumConfig, player.State.PvpCrystalium);
        var refund = config.GetRefund(state, request.Color);
        if (refund == 0) throw new RequestRefused(ServerError.NOT_ALLOWED, "There is nothing to take back.");
        purse.Pay(player, config.GetRespecCost(request.Color));
        foreach (var statistic in state.Keys) player.ChangeItem(s => s.PvpCrystalium, statistic).SetLevel(request.Color, 0);
        player.Change(s => s.GameItems).Add(config.GetLevelUpCost(0).CurrencyItem!, refund);
        heroes.RenewAll(player, hero => hero.Color == request.Color);
    }
}
