using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Social.BattlePass;

namespace Thornvale.Social.Tests;

/// <summary>A player digs for prizes, with the real server.</summary>
public sealed class PassTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    BattlePassPanel Panel => _game.App.Get<BattlePassPanel>();

    void Settle(string words)
    {
        _game.Until(() => _game.Texts().Contains(words) && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
    }

    void Open(BattlePassSceneParameters? parameters = null)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.BATTLE_PASS, parameters).Forget());
        Settle("At the very bottom");
    }

    [Fact]
    public void The_left_side_is_free_and_a_ticket_opens_the_right_one()
    {
        Open();
        _game.Click("Take");
        _game.Until(() => State.BattlePass.PrestigeStates[0].ClaimedFreeRewards.Contains(1));
        _game.Run(1);
        Assert.DoesNotContain("Take", _game.Texts());

        _game.Click("Golden ticket");
        Settle("What waits deep down");
        _game.Click("€7.99");
        Settle("Take it");
        _game.Click("Take it");
        Settle("Both sides are open");
        _game.Click("Take");
        _game.Until(() => State.BattlePass.PrestigeStates[0].ClaimedPremiumRewards.Contains(1));
    }

    [Fact]
    public void A_closed_store_sells_no_ticket_and_says_so()
    {
        Open();
        _game.Do(() => _game.App.Get<PurchaseService>().SetState(StoreState.UNAVAILABLE, new()));
        Assert.DoesNotContain("Golden ticket", _game.Texts());
        _game.Do(() => Panel.OnLevelItemSelected(Panel.LevelItems[0], BattlePassRewardType.PREMIUM).Forget());
        _game.Until(() => _game.Texts().Contains("The store is closed at the moment."));
    }

    [Fact]
    public void A_reminder_sells_the_ticket_and_leads_there()
    {
        Task? shown = null;
        var reminder = new CrmPromotion { Content = new BattlePassOfferContent() };
        _game.Do(() => shown = _game.App.Get<WindowNotificationsManager>().OpenPromotion(reminder));
        Settle("€7.99");
        _game.Click("€7.99");
        Settle("Take it");
        _game.Click("Take it");
        Settle("Both sides are open");
        Assert.True(shown!.IsCompletedSuccessfully);
        _game.Do(() => _game.App.Get<WindowNotificationsManager>().OpenPromotion(reminder).Forget());
        _game.Run(1);
        Assert.IsNotType<BattlePassPurchaseWindow>(_game.Windows.TopModel);
    }

    [Fact]
    public void Who_has_taken_all_of_the_new_mine_comes_to_the_old_one_until_it_closes()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.Commander).Prestige = 1;
            player.Change(s => s.BattlePass).PrestigeStates[1] = new() { Levels = 50, ClaimedFreeRewards = [1] };
            player.State.BattlePass.PrestigeStates[0].ExpireTimestamp = player.Now + 600; // a busy computer takes its time to open the page
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => State.Commander.Prestige == 1);
        Open();
        Assert.Equal((BattlePassType.PREVIOUS, 50, 50), (Panel.CurrentTab, Panel.LevelItems.Count, Panel.LevelItems[0].Reached));
        _game.Run(601);
        Assert.Equal((BattlePassType.CURRENT, false), (Panel.CurrentTab, Panel.DisplayPreviousPrestige));
        Assert.Contains("The Mine", _game.Texts());
        Assert.False(_game.App.Get<BattlePassService>().HasAnyUnclaimedRewards); // what was left there is gone
    }
}
