using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Maps.Tests;

/// <summary>The screens of the vale lead new players through their lessons.</summary>
public sealed class LessonTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Lessons Lessons => _game.App.Get<Lessons>();

    Lesson Begin(Lesson lesson)
    {
        _game.Do(() => Lessons.Begin(lesson));
        _game.Run(1);
        return lesson;
    }

    /// <summary>The first click only spells the words out, unless they are already.</summary>
    void Listen(string words)
    {
        Assert.Contains(words, _game.Texts());
        _game.Click(words);
        _game.Run(.5);
        if (_game.Texts().Contains(words)) _game.Click(words);
        _game.Run(1.5);
    }

    void ClickHighlighted(double seconds = 1.5)
    {
        _game.Run(7); // some read slowly
        var target = Assert.Single(_game.App.Get<ObjectHighlighter2>().Offered);
        _game.Game.Input.Click(target);
        _game.Run(seconds);
    }

    [Fact]
    public void The_first_battle_is_found_from_the_lobby()
    {
        Begin(new("battle_1"));
        ClickHighlighted();
        ClickHighlighted();
        ClickHighlighted();
        ClickHighlighted();
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.TUTORIAL_HEX_BATTLE, InTransition: false });
        Assert.Contains("The Toll Gate", _game.Texts());
    }

    [Fact]
    public void On_the_way_to_the_third_battle_lie_coins()
    {
        foreach (var tile in _game.Battles("silverhorn").Take(2)) _game.Win("silverhorn", tile);
        _game.Hear();
        Begin(new("battle_3"));
        ClickHighlighted();
        ClickHighlighted();
        Assert.Contains("Wait, something glitters beside the road. Whoever walks there may keep it.", _game.Texts());
        ClickHighlighted();
        Assert.DoesNotContain("Wait, something glitters beside the road. Whoever walks there may keep it.", _game.Texts());
        ClickHighlighted();
        Assert.Contains("Fight", _game.Texts());
    }

    [Fact]
    public void A_place_can_have_its_own_lesson_before_its_details()
    {
        _game.Win("silverhorn", "silverhorn_1");
        _game.Hear();
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.Run(1);
        var lesson = new SpeakingLesson("hex_tile", "tutorial.dialogues.regions");
        Lessons.Waiting = ("silverhorn_5_1", lesson);
        _game.ChooseTile("silverhorn_5_1");
        Assert.DoesNotContain("Fight", _game.Texts());
        Listen("Here is the whole vale! Only Fernmarch lets us in so far. Let us see who lives there.");
        Assert.True(lesson.Finished);
        Assert.Superset(new HashSet<string> { "Fight", "Stars", "3/21" }, _game.Texts().ToHashSet()); // and all that has made way for the lesson
    }

    [Fact]
    public void A_new_difficulty_is_chosen_where_it_stands()
    {
        _game.OnServer(player => player.Open(Difficulty.HARD));
        _game.Hear();
        var lesson = new DifficultyLesson { Difficulty = Difficulty.HARD };
        Lessons.Waiting = (ApplicationFeatures.REGION_MAP, lesson);
        _game.Choose("Campaign");
        Listen("We have been everywhere, and they have all sent for their bigger brothers. Choose up here how strong they are.");
        ClickHighlighted();
        ClickHighlighted();
        Assert.Contains("Once more, but harder", _game.Texts());
        _game.Choose("Let's see!");
        Assert.True(lesson.Finished);
        _game.Run(3);
        _game.Choose("Enter");
        Assert.Contains("0/21", _game.Texts());
    }

    [Fact]
    public void The_last_of_the_first_lessons_ends_once()
    {
        _game.OnServer(player =>
        {
            player.State.ScheduledOnboarding = ["lobby_features", "wide_lobby"];
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        _game.Hear();
        var lesson = Begin(new("lobby_features"));
        Assert.Equal(["wide_lobby"], _game.App.Get<Gamestate>().ScheduledOnboarding);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMapAsync().Forget());
        _game.Run(2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenLobby());
        _game.Run(2);
        Assert.Equal(["wide_lobby"], _game.App.Get<Gamestate>().ScheduledOnboarding);
        Listen("You know the ropes now. Time to pull up the curtain on the rest of the house.");
        _game.Until(() => _game.Texts().Contains("I see"));
        _game.Choose("I see");
        Assert.True(lesson.Finished);
        Assert.Empty(_game.App.Get<ObjectHighlighter2>().GetHighlightedObjects());
    }

    [Fact]
    public void Who_has_seen_the_whole_vale_can_use_all_of_it_at_once()
    {
        var lesson = Begin(new("wide_lobby"));
        Assert.All(Icons(), icon => Assert.True(icon.Off));
        Listen("The vale reaches farther than you see. Drag it, and look around.");
        _game.Until(() => lesson.Finished);
        Assert.Contains(Icons(), icon => !icon.Off);

        IEnumerable<SideIcon> Icons() => _game.Shown<SideIcon>();
    }

    [Fact]
    public void News_waits_for_the_end_of_a_lesson()
    {
        Begin(new("wide_lobby"));
        _game.OnServer(player =>
        {
            player.Change(s => s.InboxMessages).Messages.Add(new() { Id = 4, Details = new GiftReceivedDeveloperMessageDetails { SenderNick = "Bo", RewardTitle = "For you" } });
            player.Notify(new NewsNotificationDetails { Type = NotificationType.NEWS, NewsId = 4 });
        });
        _game.Hear();
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);
        Listen("The vale reaches farther than you see. Drag it, and look around.");
        _game.Until(() => _game.Texts().Contains("A gift from Bo"));
    }

    [Fact]
    public void A_lesson_waits_until_the_player_has_closed_a_window()
    {
        const string words = "The vale reaches farther than you see. Drag it, and look around.";
        _game.Do(() => WindowsHelper.PushInfoWindow(_game.Windows, "battle.broken_off.title", "battle.broken_off.paid_back").Forget());
        Begin(new("wide_lobby"));
        Assert.DoesNotContain(words, _game.Texts());
        _game.Choose("OK");
        Listen(words);
    }

    [Theory]
    [InlineData(DefaultAction.GO_BACK)] // no such button here
    [InlineData(DefaultAction.LOBBY)] // the player is there
    public void A_lesson_without_a_way_on_ends_before_it_locks_the_game(DefaultAction wayOn)
    {
        _game.OnServer(player =>
        {
            player.State.ScheduledOnboarding = ["from_elsewhere"];
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        _game.Hear();
        var lesson = Begin(new("from_elsewhere") { DefaultAction = wayOn });
        _game.Run(7);
        Assert.True(lesson.Finished);
        Assert.Empty(_game.App.Get<Gamestate>().ScheduledOnboarding);
        _game.Choose("Campaign");
        Assert.Contains("Fernmarch", _game.Texts());
    }
}
