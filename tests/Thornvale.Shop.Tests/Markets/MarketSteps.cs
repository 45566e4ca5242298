namespace Thornvale.Shop.Tests.Markets;

/// <summary>What a player does who has reached the markets.</summary>
static class MarketSteps
{
    /// <param name="link">Such as "Market/GUILD_MARKET".</param>
    public static MarketPanel EnterMarket(this RunningGame game, string link, params (string Item, int Amount)[] purse) => game.EnterMarket(link, isNew: false, purse);

    /// <param name="isNew">He has never been there.</param>
    public static MarketPanel EnterMarket(this RunningGame game, string link, bool isNew, params (string Item, int Amount)[] purse)
    {
        game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            if (!progress.IsUnlocked(ContentType.MARKET)) progress.UnlockedContents.Add(ContentType.MARKET);
            if (!isNew) progress.SetTmpProgress(ContentType.MARKET, OnBoardProgress.COMPLETE);
            foreach (var (item, amount) in purse) player.Change(s => s.GameItems).Add(item, amount - player.State.GameItems.GetAmount(item));
        });
        game.HearNews();
        game.Do(() => game.App.Get<ApplicationNavigation>().DeepLinkActivated($"{ApplicationNavigation.DEEP_LINK_SCHEME}://open/{link}"));
        game.Until(() => game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.MARKET });
        game.Run(1);
        return game.App.Get<MarketPanel>();
    }
}
