using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Lobby;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using SideBarAction = Thornvale.Client.Analytics.NotificationEvents.SideBarNotificationAction;

namespace Thornvale.Client.Services.Notifications;

/// <summary>Shows short banners, one at a time. It is quiet in battles and lessons, under windows, and whenever else somebody blocks it.</summary>
public sealed class NotificationSideBar(
    InGameNotificationsService notifications,
    ApplicationNavigation navigation,
    NavigationManager navigationManager,
    [Inject("NotificationLayer")] ExclusivePanelManager layer,
    LogicRegistry logicRegistry,
    LocalizationManager texts,
    IFirebaseService pushMessages,
    AnalyticsManager analytics,
    Gamestate gamestate,
    IOnboardingState onboarding) : IInGameNotificationHandler, INotificationSideBar, IInitialize, IDisposable
{
    /// <summary>Prizes for playing appear on the maps and in the lobby only.</summary>
    public static readonly NotificationType[] OnMaps =
    [
        NotificationType.DAILY_MISSION_ACTION, NotificationType.WEEKLY_MISSION_ACTION, NotificationType.MONTHLY_MISSION_ACTION, NotificationType.NEW_REFERRAL,
        NotificationType.PLAYTIME_REWARD, NotificationType.PUSH_NOTIFICATION,
    ];
    static readonly NotificationType[] Elsewhere = [.. OnMaps.Where(type => type != NotificationType.PLAYTIME_REWARD)];

    readonly InputHandler _activator = new();
    TaskCompletionSource? _finished;
    IReadOnlyList<NotificationType> _possible = Elsewhere;
    IDisposable? _registration, _pushMessages;

    public IReadOnlyList<NotificationType> HandledNotificationTypes => OnMaps;
    public bool IsHandlerResponsibleForNotifClearing => true;
    public bool SuppressNotifications => !_activator.Active || onboarding.IsActive;

    public void Initialize()
    {
        _registration = logicRegistry.Register("NotificationSideBar", this);
        notifications.RegisterHandler(this);
        _pushMessages = pushMessages.Subscribe(message =>
        {
            notifications.AddNewNotificationFromDetails(new PushNotificationDetails
            {
                Type = NotificationType.PUSH_NOTIFICATION, Title = message.Title, Body = message.Body, Icon = message.Icon ?? "", DeepLink = message.DeepLink ?? "",
                AnalyticId = message.AnalyticId ?? "",
            });
            pushMessages.ConsumeMessage(message.Id);
        });
    }

    public void Dispose()
    {
        _pushMessages?.Dispose();
        _registration?.Dispose();
        _activator.Dispose();
    }

    /// <summary>The game has begun.</summary>
    public void Enable(object source) => _activator.Enable(source);
    public void Block(object source) => _activator.Block(source);
    public void Unblock(object source) => _activator.Unblock(source);

    public void SetPossibleNotifications(IReadOnlyList<NotificationType> types) => _possible = types;
    public void RestoreDefaultPossibleNotifications() => _possible = Elsewhere;

    public Task PrepareNotification(InGameNotification notification) => Task.CompletedTask;

    public bool CanShowNotification(InGameNotification notification) =>
        !SuppressNotifications && _possible.Contains(notification.Details.Type)
        && layer.ActivePanel == null && !layer.TransitionInProgress && !navigationManager.InTransition;

    public async Task ShowNotification(InGameNotification notification)
    {
        _finished = new();
        notifications.ClearNotification(notification);
        await layer.SwitchTo(CreateNotification(notification.Details));
        await _finished.Task;
        await layer.SwitchTo(null);
        _finished = null;
    }

    /// <summary>The player has tapped it.</summary>
    public void Execute(NotificationBar banner)
    {
        banner.OnClickAction?.Invoke();
        _finished?.TrySetResult();
    }

    /// <summary>It has been there long enough, the player has pushed it away, or he needs his eyes elsewhere.</summary>
    public void Dismiss() => _finished?.TrySetResult();

    NotificationBar CreateNotification(InGameNotificationDetails details)
    {
        var subType = (details as PushNotificationDetails)?.AnalyticId;
        Report(SideBarAction.VIEW);
        if (details is NewReferralNotificationDetails { ReferralId: var friend }) analytics.Send(analytics.ReferralsEvents.ReferralPopup(friend));
        return details switch
        {
            DailyMissionNotificationDetails mission => Mission(mission),
            NewReferralNotificationDetails =>
                new("notification.new_referral.title", "notification.new_referral.description", "feature_friends", Click(navigation.OpenReferrals)),
            PlaytimeRewardNotificationDetails playtime =>
                new("notification.playtime_reward.title", "notification.playtime_reward.description", "feature_calendar", Click(navigation.OpenCalendars))
                {
                    Parameters = [Line(playtime.Reward), gamestate.Commander.VipBoost is { Active: true } ? Line(playtime.PrimeReward) : ""],
                },
            PushNotificationDetails push => new(push.Title, push.Body, push.Icon.Length > 0 ? push.Icon : "feature_inbox",
                push.DeepLink.Length > 0 ? Click(() => navigation.OpenDeepLink(push.DeepLink)) : null),
            _ => throw new ArgumentException($"{details.Type} is no banner"),
        };

        NotificationBar Mission(DailyMissionNotificationDetails mission)
        {
            var (tab, kind) = mission.Type switch
            {
                NotificationType.WEEKLY_MISSION_ACTION => (MissionsParameters.Tab.WEEKLY, "Weekly"),
                NotificationType.MONTHLY_MISSION_ACTION => (MissionsParameters.Tab.MONTHLY, "Monthly"),
                _ => (MissionsParameters.Tab.DAILY, "Daily"),
            };
            var (open, picture) = (Click(() => navigation.OpenMissions(new MissionsParameters { OpenOnTab = tab })), $"feature_missions_{tab}".ToLowerInvariant());
            // After many battles at once they would queue up.
            var others = gamestate.NotificationCollection.GetNotifications<DailyMissionNotificationDetails>().Values.Where(other => other.Type == mission.Type);
            DailyMissionNotificationDetails[] done = [mission, .. others];
            foreach (var each in done)
                analytics.Send(analytics.GamePreparationEvents.ClaimDailyMission(GamePreparationEvents.EventAction.COMPLETE, each.MissionId, kind));
            if (done.Length == 1)
            {
                MissionsSet[] sets = [gamestate.DailyMissions, gamestate.WeeklyMissions, gamestate.MonthlyMissions];
                var target = sets.SelectMany(set => set.Missions).FirstOrDefault(other => other.Id == mission.MissionId)?.Target ?? 0;
                return new($"notification.{tab}_mission.title".ToLowerInvariant(), $"mission.{mission.MissionId}", picture, open)
                {
                    Parameters = [texts.FormatAsNumber(target)],
                };
            }
            notifications.ClearNotification<DailyMissionNotificationDetails>(other => other.Type == mission.Type);
            return new("notification.missions.title", "notification.missions.description", picture, open) { Parameters = [texts.FormatAsNumber(done.Length)] };
        }

        Action Click(Action open) => () =>
        {
            Report(SideBarAction.CLICK);
            open();
        };

        void Report(SideBarAction action) =>
            analytics.Send(analytics.NotificationEvents.SideBarNotification(action, details.Type, navigationManager.CurrentElementName ?? "", subType));
    }

    string Line(RewardItem? reward) =>
        reward == null ? ""
            : $"\n<sprite name=\"{AssetPaths.ItemIconSmall(reward.Name)}\"> {texts.GetText(LocalizationHelper.GameItemName(reward.Name))} " +
              $"<color=#DCC992>x{texts.FormatAsNumber(reward.Amount)}</color>";
}

/// <summary>A banner. Title and text are keys; what is no key is shown as it is.</summary>
/// <param name="Icon">The name of a picture.</param>
public sealed record NotificationBar(string Title, string Description, string Icon, Action? OnClickAction)
{
    public IReadOnlyList<string> Parameters { get; init; } = [];
}
