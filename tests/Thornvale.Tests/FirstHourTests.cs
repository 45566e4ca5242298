using Thornvale.Maps.Overlay;
using Thornvale.Server.Players;

namespace Thornvale.Tests;

/// <summary>Nobody is ever locked in by a lesson, from the first screen to the lobby where he is free.</summary>
public sealed class FirstHourTests
{
    /// <param name="closesOften">He closes the program after each lesson and in the middle of it, and there is no calendar at the end of the road.</param>
    /// <param name="lag">The server is far away.</param>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(false, 1.5)]
    public void Who_clicks_only_what_is_lit_learns_everything(bool closesOften, double lag)
    {
        using var game = new RunningGame(online: true, lessons: true, calendars: !closesOften) { Lag = lag };
        var newcomer = new Newcomer(game);
        while (newcomer.Lesson != null)
        {
            if (closesOften)
            {
                newcomer.Click();
                game.Reopen();
            }
            newcomer.Learn();
            if (closesOften) game.Reopen();
        }
        while (!newcomer.IsFree) newcomer.Click();
        Assert.DoesNotContain(((MemoryLog)game.Game.Log).Entries, entry => entry.Message.Contains("ends early"));
        var player = game.App.Get<Gamestate>();
        Assert.Equal(["cestus", "moss-maiden", "drizzle", "kaito"], player.HeroCollection.AllItems.Select(hero => hero.CreatureConfigId)); // the teacher has left
        Assert.Equal(ApplicationFeatures.LOBBY, game.Automation.CurrentFeature);

        // He may go anywhere, but only the new scrolls and the chest for his stars call him so far.
        var bar = game.App.Get<BottomBar>();
        Assert.Equal([BottomBar.Button.ALTAR, BottomBar.Button.LOBBY],
            Enum.GetValues<BottomBar.Button>().Where(button => bar.GetButtonState(button) is { Visible: true, Notification: true }));
        Assert.Empty(Calling());

        // What he has earned doesn't wait for its turn.
        game.OnServer(player => Prizes.Send(player, new() { Name = "coin", Amount = 1 }, WaitingRewardType.INBOX));
        game.HearNews();
        game.Run(1);
        Assert.Equal([IconsOverlay.Button.INBOX], Calling());

        IEnumerable<IconsOverlay.Button> Calling() =>
            Enum.GetValues<IconsOverlay.Button>().Where(button => game.App.Get<IconsOverlay>().GetButtonState(button) is { Notification: true });
    }

    [Fact]
    public void A_server_that_is_gone_in_each_lesson_locks_nobody_in()
    {
        using var game = new RunningGame(online: true, lessons: true);
        game.TakeErrors();
        var newcomer = new Newcomer(game);
        while (newcomer.Lesson != null)
        {
            newcomer.Click();
            game.WithoutServer(() =>
            {
                newcomer.Click();
                game.Run(20);
            });
            game.Run(20);
            newcomer.Learn();
        }
        while (!newcomer.IsFree) newcomer.Click();
        Assert.Equal(ApplicationFeatures.LOBBY, game.Automation.CurrentFeature);
    }
}
