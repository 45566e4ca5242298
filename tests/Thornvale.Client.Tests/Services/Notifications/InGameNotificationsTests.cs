using Thornvale.Core.Net;
using static Thornvale.Core.Model.State.NotificationType;

namespace Thornvale.Client.Tests.Services.Notifications;

public class InGameNotificationsTests
{
    readonly Gamestate _gamestate = new();
    readonly SignalBus _signals = new();
    readonly MemoryLog _log = new();
    readonly Game _game;
    readonly Lesson _lesson = new();
    readonly InGameNotificationsService _service;
    readonly List<string> _shown = [];
    readonly Handler _bar, _windows;

    /// <summary>Shows for as long as the test wants.</summary>
    sealed class Handler(string name, List<string> shown, params NotificationType[] types) : IInGameNotificationHandler
    {
        public IReadOnlyList<NotificationType> HandledNotificationTypes => types;
        public bool IsHandlerResponsibleForNotifClearing { get; init; }
        public bool Open { get; set; } = true;
        public Task Showing { get; set; } = Task.CompletedTask;
        public Task PrepareNotification(InGameNotification notification) => Task.CompletedTask;
        public bool CanShowNotification(InGameNotification notification) => Open;

        public Task ShowNotification(InGameNotification notification)
        {
            shown.Add($"{name} {notification.Id}");
            return Showing;
        }
    }

    public InGameNotificationsTests()
    {
        _game = new(_log);
        var remove = new RemoveNotificationsMessage();
        var time = TimeProvider.System;
        _ = new KivConnection([remove], new(_gamestate, new(), new(), new ServerClock(time), _signals, new(time), new(), new()), time);
        _service = new(_gamestate, remove, _signals, new BackButtonManager(), _game.Loop, _log, new(_gamestate, new(), new(_gamestate, new(), new(_gamestate, new()), new())), _lesson);
        _service.RegisterHandler(_bar = new("bar", _shown, WEEKLY_MISSION_ACTION, PLAYTIME_REWARD));
        _service.RegisterHandler(_windows = new("window", _shown, NEWS));
    }

    [Fact]
    public void What_cannot_be_shown_now_lets_others_pass_and_comes_later()
    {
        _bar.Open = false;
        Add(1, new NewsNotificationDetails { Type = NEWS });
        Add(2, new DailyMissionNotificationDetails { Type = WEEKLY_MISSION_ACTION });
        Change();
        Assert.Equal(["window 1"], _shown);
        _bar.Open = true;
        _service.TriggerNotifications();
        Change();
        Assert.Equal(["window 1", "bar 2"], _shown);
        Assert.Empty(_gamestate.NotificationCollection.GetNotificationsOfTypes(Enum.GetValues<NotificationType>()));
    }

    [Fact]
    public void One_is_shown_at_a_time_and_what_the_server_takes_back_never()
    {
        var window = new TaskCompletionSource();
        _windows.Showing = window.Task;
        foreach (var id in new[] { 1, 2, 3 }) Add(id, new NewsNotificationDetails { Type = NEWS });
        Change();
        _service.AddNewNotificationFromDetails(new PlaytimeRewardNotificationDetails { Type = PLAYTIME_REWARD });
        _gamestate.NotificationCollection.RemoveItem(2);
        Change();
        Assert.Equal(["window 1"], _shown);
        window.SetResult();
        Run();
        Assert.Equal(["window 1", "window 3", $"bar {int.MaxValue}"], _shown);
    }

    [Fact]
    public void What_leads_the_player_elsewhere_is_followed_by_nothing_from_here()
    {
        var window = new TaskCompletionSource();
        _windows.Showing = window.Task;
        foreach (var id in new[] { 1, 2 }) Add(id, new NewsNotificationDetails { Type = NEWS });
        Change();
        window.SetResult();
        _windows.Open = false; // he is on his way
        Run();
        Assert.Equal(["window 1"], _shown);
    }

    [Fact]
    public void A_lesson_is_not_disturbed()
    {
        _lesson.IsActive = true;
        Add(1, new NewsNotificationDetails { Type = NEWS });
        Change();
        Assert.Empty(_shown);
        _lesson.IsActive = false;
        Change();
        Assert.Equal(["window 1"], _shown);
    }

    [Fact]
    public void A_handler_that_fails_holds_up_nobody()
    {
        _windows.Showing = Task.FromException(new InvalidOperationException());
        Add(1, new NewsNotificationDetails { Type = NEWS });
        Add(2, new DailyMissionNotificationDetails { Type = WEEKLY_MISSION_ACTION });
        _bar.Open = false;
        Change();
        _bar.Open = true;
        Change();
        Assert.Equal(["window 1", "bar 2"], _shown);
        Assert.Single(_log.Entries, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void New_levels_are_celebrated_together_and_before_new_heroes()
    {
        Add(1, new UnlockedHeroNotificationDetails { Type = UNLOCKED_HERO, HeroId = "hagar" });
        Add(2, LevelUp(1, 28, 1, 30, 5));
        Add(3, LevelUp(1, 30, 2, 3, 7));
        for (var time = 0; time < 2; time++) // asking changes nothing
        {
            var all = _service.GetFullScreenNotifications();
            Assert.Equal([2, 1], all.Select(entry => entry.Id));
            var up = Assert.IsType<PlayerLevelUpNotificationDetails>(all[0].Details);
            Assert.Equal((1, 28, 2, 3), (up.PreviousPrestige, up.PreviousLevel, up.Prestige, up.Level));
            Assert.Equal([("gold", 12)], up.Prizes.Select(prize => (prize.Name, prize.Amount)));
        }
        _service.ClearNotification<PlayerLevelUpNotificationDetails>();
        _service.ClearNotification<UnlockedHeroNotificationDetails>(hero => hero.HeroId == "rook");
        Assert.True(_service.HasFullScreenNotifications);
        _service.ClearNotification<UnlockedHeroNotificationDetails>(hero => hero.HeroId == "hagar");
        Assert.False(_service.HasFullScreenNotifications);
    }

    static PlayerLevelUpNotificationDetails LevelUp(int previousPrestige, int previousLevel, int prestige, int level, int gems) => new()
    {
        Type = PLAYER_LEVEL_UP, PreviousPrestige = previousPrestige, PreviousLevel = previousLevel, Prestige = prestige, Level = level,
        Prizes = [new() { Name = "gold", Amount = gems }],
    };

    void Add(int id, InGameNotificationDetails details) => _gamestate.NotificationCollection.SetItem(id, new() { Id = id, Details = details });

    void Change()
    {
        _signals.Fire(new OnGamestateChangedSignal(""));
        Run();
    }

    void Run()
    {
        for (var frame = 0; frame < 5; frame++) _game.Loop.Step(.02f);
    }
}
