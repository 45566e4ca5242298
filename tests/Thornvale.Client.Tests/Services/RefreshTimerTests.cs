using Thornvale.Client.Services.Refresh;

namespace Thornvale.Client.Tests.Services;

public class RefreshTimerTests
{
    readonly GetGamestateMessage _getGamestate = new();
    readonly SpokenServer _server;
    readonly MemoryLog _log = new();
    readonly RefreshTimer _timer;
    readonly List<string> _heard = [];
    int _requests;

    public RefreshTimerTests()
    {
        _server = new(_getGamestate);
        _timer = new(_getGamestate, _server.Clock, _log);
        _timer.Initialize();
    }

    RefreshTimerListener Add(string name, Func<bool> due, bool removeOnRefresh = false)
    {
        var listener = new RefreshTimerListener
        {
            Name = name, Condition = _ => due(), RemoveOnRefresh = removeOnRefresh, OnRefresh = success => _heard.Add($"{name} {success}"),
        };
        _timer.AddListener(listener);
        return listener;
    }

    void Answer(bool success = true) => SpokenServer.Answer(_getGamestate, ++_requests, success ? new { } : null);

    [Fact]
    public void Who_gets_no_news_asks_ever_more_rarely()
    {
        Add("offer", () => true);
        var asked = new List<int>();
        for (var second = 1; second <= 40; second++)
        {
            _server.Pass(1);
            SpokenServer.Answer(_getGamestate, _requests + 1, new { });
            if (_heard.Count == _requests) continue;
            _requests++;
            asked.Add(second);
        }
        Assert.Equal([1, 4, 9, 18, 35], asked);
    }

    [Fact]
    public void Only_those_hear_of_news_for_which_they_were_due()
    {
        var late = false;
        Add("offer", () => true);
        Add("pass", () => true);
        Add("calendar", () => late);
        _server.Pass(1);
        late = true; // after the request left
        Answer();
        Assert.Equal(["offer True", "pass True"], _heard);
    }

    [Fact]
    public void A_listener_for_one_time_stays_until_the_news_have_come()
    {
        Add("offer", () => true, removeOnRefresh: true);
        _server.Pass(1);
        Answer(success: false);
        _server.Pass(3);
        Answer();
        _server.Pass(60);
        Answer();
        Assert.Equal(["offer False", "offer True"], _heard);
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_the_news()
    {
        Add("broken", () => throw new InvalidOperationException("no clock"));
        Add("offer", () => true);
        _server.Pass(1);
        Answer();
        Assert.Equal(["offer True"], _heard);
        Assert.Equal("broken could not follow the time", Assert.Single(_log.Errors).Message);
    }
}
