using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.App;

/// <summary>What happens once in a run, when the game has been loaded for the first time.</summary>
public sealed class GameBeginning(
    IEnumerable<IKivMessage> messages,
    FinishCurrentBattleMessage finishCurrentBattle,
    Gamestate gamestate,
    AppsFlyerService appsFlyerService,
    IFirebaseService firebaseService,
    ApplicationNavigation navigation,
    AnalyticsManager analytics,
    GameCurrencyAnalyticsService currencyAnalytics,
    EventsAnalyticsService eventsAnalytics,
    IndividualWarPointsAnalyticsService warPointsAnalytics,
    WindowStack windowStack,
    ILog log)
{
    bool _done;

    /// <summary>Or the first use of each route would hold up a frame. It takes a processor for a while, so the lobby comes first.</summary>
    public void PrepareMessages() => Task.Run(() => ModelJson.Prepare(messages.SelectMany(message => message.GetType().GetNestedTypes()))).Forget();

    public void Run()
    {
        if (_done) return;
        _done = true;
        finishCurrentBattle.Send(new(), result =>
        {
            if (result.Response is not { BattleId.Length: > 0 } battle) return;
            log.Info($"Finish battle - id: {battle.BattleId}, type: {battle.BattleType}");
            if (gamestate.ScheduledOnboarding.Length > 0) return; // the lesson begins its battle anew
            WindowsHelper.PushInfoWindow(windowStack, "battle.broken_off.title", WhatBecameOf(battle)).Forget();
        });
        analytics.Send(analytics.GamePreparationEvents.StartGameEvent([.. gamestate.InboxRewardsCollection.AllItemsEnumerable], appsFlyerService.CachedDeepLink()));
        currencyAnalytics.Initialize();
        eventsAnalytics.Initialize();
        warPointsAnalytics.Initialize();
        if (!firebaseService.IsOpenedFromNotification(out _, out var link) || link == null) return;
        firebaseService.ConsumeOpenedStatus();
        navigation.DeepLinkActivated(link);
    }

    static string WhatBecameOf(FinishCurrentBattleMessage.Response battle) => battle.BattleType switch
    {
        BattleType.GUILD_WAR => "battle.broken_off.guild_war",
        BattleType.PVP_OFFENSE => "battle.broken_off.arena",
        BattleType.TITAN => "battle.broken_off.titan",
        BattleType.COMPETITION => "battle.broken_off.competition",
        _ => battle.IsPaidBack ? "battle.broken_off.paid_back" : "battle.broken_off.energy_lost",
    };
}
