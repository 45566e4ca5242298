using Thornvale.Core.Model.Promotions;
using Thornvale.Social.Events;

namespace Thornvale.Social.Tests;

/// <summary>A player visits the fair, with the real server.</summary>
public sealed class EventsTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Event Today => _game.App.Get<Gamestate>().EventsCollection.AllItems.Single(running => running.Data.EventGroup == InGameEventTag.DAILY);
    IEnumerable<Event> Battles => _game.App.Get<Gamestate>().EventsCollection.AllItems.Where(running => running.Data.Battles.Length > 0);
    ApplicationNavigation Navigation => _game.App.Get<ApplicationNavigation>();

    void Settle(string words)
    {
        _game.Until(() => _game.Texts().Contains(words) && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
    }

    void Follow(string link) => _game.Do(() => ((EventsDetailsPanel)_game.App.Get<RootSceneHelper>().GetActivePanel()!).OpenLink(link));

    [Fact]
    public void Points_of_the_day_bring_a_prize_and_the_way_leads_back_to_the_list()
    {
        _game.Do(() => Navigation.GoToFeature(ApplicationFeatures.EVENTS).Forget());
        Settle("See it");
        var panel = _game.App.Get<EventsMainPanel>();
        Assert.Equal(InGameEventTag.DAILY, panel.Items[0].GroupTag);
        _game.Click("See it");
        Settle("Go");
        _game.OnServer(player =>
        {
            player.ChangeItem(s => s.EventsCollection, Today.Id).CurrentPoints = 150;
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        Settle("Take");
        _game.Click("Take");
        _game.Until(() => Today.State.RewardsClaimedForPoints.Count == 1);
        Assert.Equal(5, _game.App.Get<Gamestate>().GameItems.GetAmount("event_coin"));
        _game.Run(.5);
        _game.Do(() => Navigation.HardwareGoBack());
        Settle("See it");

        _game.Click("All month");
        Assert.Equal(InGameEventTag.RELIC, panel.Items.Single().GroupTag);
        _game.Do(() => panel.OpenDetails(panel.Items[0]));
        _game.Until(() => _game.App.Get<RootSceneHelper>().GetActivePanel() is EventsDetailsPanel);
        _game.Run(1);
        Follow("app-qx://open/Heroes");
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        _game.Do(() => Navigation.HardwareGoBack());
        _game.Until(() => _game.App.Get<RootSceneHelper>().GetActivePanel() is EventsDetailsPanel && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        _game.Do(() => Navigation.HardwareGoBack());
        Settle("See it");
        Assert.Equal(InGameEventTag.RELIC, panel.Items.Single().GroupTag); // the list from which he has opened it
        _game.Do(() => Navigation.HardwareGoBack());
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void A_boost_has_a_page_with_links_from_which_one_comes_back()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.ActiveCrmPromotions).Add(new()
            {
                PromotionId = 4711, Type = "FreeGearRemoval",
                Content = new BoostContent
                {
                    Name = "Loose straps", ContentUrl = "events/free_hands.html", StartTimestamp = 1, EndTimestamp = player.Now + 1000,
                    EventGroupTag = InGameEventTag.SUPPORTING,
                },
            });
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Do(() => Navigation.GoToFeature(ApplicationFeatures.EVENTS).Forget());
        Settle("Loose straps");
        var panel = _game.App.Get<EventsMainPanel>();
        _game.Do(() => panel.OpenDetails(panel.Items.OfType<BoostGroupItem>().Single()));
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("Taking gear off", StringComparison.Ordinal)));
        _game.Run(.5);
        Follow("app-qx://open/Heroes");
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        _game.Do(() => Navigation.HardwareGoBack());
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("Taking gear off", StringComparison.Ordinal)));
        _game.Run(.5);
        Follow("app-qx://open/Events/DETAILS?EventId=small_folk");
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("Each battle tells", StringComparison.Ordinal)));
        _game.Run(.5);
        _game.Do(() => Navigation.HardwareGoBack());
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("Taking gear off", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_way_into_a_battle_leads_over_its_event()
    {
        _game.OnServer(player =>
        {
            var battles = player.State.EventsCollection.AllItems.Single(running => running.Data.Battles.Length > 0);
            player.ChangeItem(s => s.EventsCollection, battles.Id).State.Status = EventState.EventCurrentState.STARTED;
            battles.Data.StartTimestamp = 0;
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => Battles.Any(running => running.Data.StartTimestamp == 0));
        _game.Do(() => Navigation.OpenBattleEvent(new() { EventId = "small_folk" }));
        Settle("Fight");
        var panel = _game.App.Get<BattleEventPanel>();
        Assert.Equal([true, false, false], panel.BattleList.Of(Difficulty.NORMAL).Select(battle => battle.IsUnlocked));
        _game.Click("Hard");
        Assert.Equal(Difficulty.NORMAL, panel.CurrentDifficulty);
        Assert.Equal(["coin", "event_coin"], panel.CommonRewards.Select(find => find.Name));
        _game.Game.Input.Click(_game.Shown<EnemyIcon>().First().Object);
        _game.Until(() => _game.Windows is { TopModel: CreatureWindow, TransitionInProgress: false });
        _game.Do(_game.Windows.DefaultClose);
        _game.Run(1);

        _game.OnServer(player =>
        {
            player.RemoveItem(s => s.EventsCollection, player.State.EventsCollection.AllItems.Single(running => running.Data.Battles.Length > 0).Id);
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => !Battles.Any(running => running.Data.StartTimestamp == 0));
        _game.Click("Fight");
        Settle("See it");
        Assert.Contains("That one is over. The bill was still hanging there.", _game.Texts());
        _game.Do(() => Navigation.HardwareGoBack());
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
    }
}
