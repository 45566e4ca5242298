using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;

namespace Thornvale.Tests;

/// <summary>Nobody is ever locked in by a lesson, from the first screen to the free lobby.</summary>
public sealed class FirstHourTests : IDisposable
{
    readonly RunningGame _game = new(online: true, lessons: true);
    readonly Newcomer _newcomer;

    public FirstHourTests() => (StandIns.Game, _newcomer) = (_game, new(_game));
    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_clicks_only_what_is_lit_learns_everything(bool closesOften)
    {
        while (_newcomer.Lesson != null)
        {
            _newcomer.Learn();
            if (closesOften) _game.Reopen();
        }
        while (!_newcomer.IsFree) _newcomer.Click();
        Assert.DoesNotContain(((MemoryLog)_game.Game.Log).Entries, entry => entry.Message.Contains("ends early"));
        var player = _game.App.Get<Gamestate>();
        Assert.Equal(["cestus", "moss-maiden", "kaito"], player.HeroCollection.AllItems.Select(hero => hero.CreatureConfigId)); // one has taught, and left
        Assert.Equal(ApplicationFeatures.LOBBY, _game.Automation.CurrentFeature);
    }
}
