using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Notifications;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Dragons;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Maps.Reveals;

/// <summary>Several of a kind may follow one another.</summary>
public abstract class RevealFeature : NavigationElementBase
{
    public override Task Restart(object? parameters) => StartUp(parameters);
}

public sealed class NewHeroNotification(
    GameConfig config, CreatureSkills skills, CreatureStats stats, CreatureWindowManager creatureWindows, InGameNotificationsService notifications,
    RootSceneHelper rootSceneHelper, ApplicationNavigation navigation, ITutorialManager lessons, OnboardingAnalyticsHelper analytics) : RevealFeature
{
    public override Task StartUp(object? parameters)
    {
        var news = (NewHeroNotificationParameters)parameters!;
        notifications.ClearNotification<UnlockedHeroNotificationDetails>(hero => hero.HeroId == news.CreatureConfigId);
        if (lessons.ActiveOnboarding?.Name == "battle_1") analytics.Send("HeroReward_Claim"); // a step of that lesson
        var hero = config.CreaturesConfig.GetCreatureConfig(news.CreatureConfigId) ?? new() { CreatureConfigId = news.CreatureConfigId };
        return rootSceneHelper.SetupFullScreen(new NewCreaturePanel(hero.AppearanceId, LocalizationHelper.CreatureName(hero.CreatureConfigId), hero.Rarity,
            hero.BaseAscension, LocalizationHelper.CreatureClass(hero.Class), $"class_{hero.Class}".ToLowerInvariant(),
            () => creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.UNDEFINED))
        {
            Header = "unlock_window.hero.header", Skills = skills.Of(hero), Stats = stats.Of(hero),
            CanSkip = news.CanSkipAnimation, DontWaitForConfirmation = news.DontWaitForConfirmation, HighlightConfirmation = lessons.ActiveOnboarding != null,
            Sound = UISoundId.UnlockHero, OnCompleted = navigation.GoBack,
        });
    }
}

public sealed class NewDragonNotification(
    DragonsService dragons, CreatureWindowManager creatureWindows, InGameNotificationsService notifications, RootSceneHelper rootSceneHelper,
    ApplicationNavigation navigation, ITutorialManager lessons, AnalyticsManager analytics) : RevealFeature
{
    public override Task StartUp(object? parameters)
    {
        var news = (NewDragonNotificationParameters)parameters!;
        notifications.ClearNotification<UnlockedDragonNotificationDetails>(dragon => dragon.DragonId == news.DragonConfigId);
        var dragon = dragons.BuildDragon(news.DragonConfigId, 1);
        analytics.Send(analytics.GamePreparationEvents.DragonClaimEvent(dragon));
        var name = LocalizationHelper.DragonNameShort(news.DragonConfigId);
        return rootSceneHelper.SetupFullScreen(new NewCreaturePanel(dragon.AppearanceId ?? "", name, CreatureRarity.LEGENDARY, dragon.Stars,
            $"unlock_window.{news.DragonConfigId}.sub_name", "feature_nest", () => creatureWindows.OpenDragonDetailsWindow(dragon))
        {
            Header = "unlock_window.dragon.header", Skills = CreatureSkills.Of(dragon),
            CanSkip = news.CanSkipAnimation, HighlightConfirmation = lessons.ActiveOnboarding != null,
            Sound = UISoundId.UnlockDragon, OnCompleted = navigation.GoBack,
        });
    }
}

public sealed class LevelUpNotification(
    InGameNotificationsService notifications, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation, BackButtonManager backButtonManager,
    NavigationManager navigationManager, BattlePassService battlePass) : RevealFeature
{
    public override Task StartUp(object? parameters)
    {
        notifications.ClearNotification<PlayerLevelUpNotificationDetails>();
        var news = (LevelUpNotificationParameters)parameters!;
        Action? openBattlePass = navigationManager.Exists(ApplicationFeatures.BATTLE_PASS) ? OpenBattlePass : null;
        return rootSceneHelper.SetupFullScreen(new LevelUpNotificationPanel(news, battlePass.IsPremiumPassUnlocked(BattlePassType.CURRENT), openBattlePass)
        {
            CanSkip = news.CanSkipAnimation, OnCompleted = navigation.GoBack,
        });
    }

    void OpenBattlePass()
    {
        backButtonManager.ResetCurrentFeature();
        navigation.OpenBattlePassPanel(new BattlePassSceneParameters { CameFromNotification = true });
    }
}
