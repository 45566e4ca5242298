using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Server.Quests;

namespace Thornvale.Tests;

/// <summary>A newcomer plays through the whole road of the lessons.</summary>
public sealed class FirstHourTests : IDisposable
{
    readonly RunningGame _game = new(online: true, lessons: true);
    readonly Newcomer _newcomer;

    public FirstHourTests()
    {
        _newcomer = new(_game);
        StandIns.OnServer = _game.OnServer;
        StandIns.MapProgress = _game.Server.Get<Server.Maps.MapProgress>();
    }
    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_clicks_only_what_is_lit_comes_to_a_free_lobby(bool closesOften)
    {
        while (_newcomer.Lesson is { } lesson)
        {
            Console.WriteLine(_newcomer.Where);
            _newcomer.Learn();
            if (closesOften) _game.Reopen();
        }
    }
}
