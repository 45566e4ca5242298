using Microsoft.Extensions.DependencyInjection;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>A new player of the sample world, for tests of what the server's classes do to players. Nobody connects; chance and time are the test's.</summary>
sealed class TestPlayer : IAsyncDisposable, IDisposable
{
    static readonly Lazy<GameWorld> World = new(() => new(SampleWorld.Load().Content));

    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-player-").FullName;
    readonly GameWorld _world;
    ServiceProvider _services = null!;
    public Player Player { get; private set; } = null!;

    readonly bool _lessons, _developer, _store;

    /// <param name="world">The sample world when there is none.</param>
    /// <param name="lessons">He begins with the lessons of the first hour.</param>
    /// <param name="developer">The server answers the tools of developers.</param>
    /// <param name="store">The server sells things for money.</param>
    public TestPlayer(GameWorld? world = null, bool lessons = false, bool developer = false, bool store = true)
    {
        (_world, _lessons, _developer, _store) = (world ?? World.Value, lessons, developer, store);
        Start();
    }

    void Start()
    {
        _services = new ServiceCollection().AddLogging()
            .AddGame(new(_folder) { Random = new(1), Time = Time, Lessons = _lessons, Developer = _developer, TestStore = _store }, _world).BuildServiceProvider();
        var account = Get<Accounts>().SignIn("here").GetAwaiter().GetResult();
        Player = Get<PlayerStore>().Take(account.PlayerId).GetAwaiter().GetResult();
    }

    /// <summary>The server ends and starts again, with what it has stored.</summary>
    public async Task Restart()
    {
        await _services.DisposeAsync();
        Start();
    }

    public TestTime Time { get; } = new();
    public Gamestate State => Player.State;

    public T Get<T>() where T : notnull => _services.GetRequiredService<T>();

    /// <summary>As each request begins: with whatever is due by now.</summary>
    public PlayerRequest Request() => Get<Transactions>().Begin(Player);

    /// <summary>What a route answers; nothing from one that only changes the player.</summary>
    public T? Ask<T>(string route, object request)
    {
        var player = Request();
        var answer = Answer<T>(player, route, request);
        Get<Transactions>().Count(player);
        return answer;
    }

    /// <summary>What the server refuses.</summary>
    public ServerError Refused(string route, object request) => Assert.Throws<RequestRefused>(() => Ask<object>(route, request)).Error;

    T? Answer<T>(PlayerRequest player, string route, object? request) =>
        Get<IEnumerable<Route>>().OfType<PlayerRoute>().Single(other => other.Name == route).Answer(player, ModelJson.Write(request ?? new { })) is { } answer
            ? ModelJson.Read<T>(answer) : default;

    /// <summary>Something happens to him, or to another player of his world. It is stored with all that follows, and so outlives a restart.</summary>
    public async Task Act(Action<PlayerRequest> action, Player? other = null)
    {
        var (player, transactions) = (other ?? Player, Get<Transactions>());
        var request = transactions.Begin(player);
        action(request);
        transactions.Count(request);
        await transactions.End(player, request);
        foreach (var share in request.SharedLater) await transactions.Share(share);
    }

    /// <summary>What a route answers to any player of his world, and stores.</summary>
    public async Task<T> Ask<T>(Player player, string route, object? request = null)
    {
        T? answer = default;
        await Act(begun => answer = Answer<T>(begun, route, request), player);
        return answer!;
    }

    public Task Tell(string route, object request) => Ask<object>(Player, route, request);

    public async ValueTask DisposeAsync()
    {
        await _services.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>For classes of tests, of which the test runner knows no other way to end them.</summary>
    public void Dispose() => Task.Run(async () => await DisposeAsync()).GetAwaiter().GetResult();

    internal sealed class TestTime : TimeProvider
    {
        DateTimeOffset _now = new(2030, 5, 6, 12, 0, 0, TimeSpan.Zero);

        public int Zone { get; set; } = 2;
        /// <summary>When clocks are an hour ahead.</summary>
        public TimeZoneInfo.AdjustmentRule[] Summers { get; set; } = [];
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("vale", TimeSpan.FromHours(Zone), "Vale", "Vale", "Vale", Summers);
        public override DateTimeOffset GetUtcNow() => _now;
        public void Pass(TimeSpan time) => _now += time;
    }
}
