using Newtonsoft.Json;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Tests.Services;

/// <summary>The server's part is spoken by hand, second by second.</summary>
sealed class SpokenServer : TimeProvider
{
    DateTimeOffset _now = new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public SpokenServer(params IKivMessage[] messages)
    {
        Clock = new(this);
        Connection = new(messages, new(Gamestate, new(), new GameConfig(), Clock, Signals, new(this), new(), new()), this);
    }

    public Gamestate Gamestate { get; } = new();
    public SignalBus Signals { get; } = new();
    public ServerClock Clock { get; }
    public KivConnection Connection { get; }
    public override DateTimeOffset GetUtcNow() => _now;

    public void Pass(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            _now = _now.AddSeconds(1);
            Clock.Update();
        }
    }

    /// <param name="request">Requests are numbered from 1; an answer to one that was not sent does nothing.</param>
    /// <param name="response">Null tells that the request has failed.</param>
    public static void Answer(IKivMessage message, int request, object? response) =>
        message.Handle(JsonConvert.SerializeObject(new { Status = response != null, RequestId = request, Response = response }));
}
