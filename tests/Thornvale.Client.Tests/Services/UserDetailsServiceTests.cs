using Thornvale.Client.Services.Players;
using static Thornvale.Core.Net.Routes.UserDetails;

namespace Thornvale.Client.Tests.Services;

public sealed class UserDetailsServiceTests : IDisposable
{
    readonly UserDetailsSubscribe _subscribe = new();
    readonly UserDetailsBroadcast _broadcast = new();
    readonly RunningGame _game = new();
    readonly SpokenServer _server;
    readonly UserDetailsService _service;
    readonly List<int> _updated = [];

    public UserDetailsServiceTests()
    {
        _server = new(_subscribe, _broadcast);
        _service = new(_subscribe, _broadcast, _server.Connection, _server.Clock, _game.App.Get<LocalizationManager>(), _game.Game, _game.Game.Loop);
        _service.Initialize();
        _service.OnUserDetailsUpdated += (id, _) => _updated.Add(id);
    }

    static object Map(params int[] ids) =>
        new { UserDetailsMap = ids.ToDictionary(id => id, id => new { BaseInfo = new { UserId = id, Username = $"Player {id}", Level = 5 }, BroadcastCounter = 3 }) };

    void Pass(int seconds) => _game.Do(() => _server.Pass(seconds));

    void Answer(int request, object? response)
    {
        _game.Do(() => SpokenServer.Answer(_subscribe, request, response));
        _game.Run(0); // who waited for it goes on in the game's own loop
    }

    [Fact]
    public void Who_is_asked_for_comes_soon_and_stays_up_to_date()
    {
        var placeholder = _service.GetUserDetails(7, Sections.BaseInfo);
        Assert.Equal(("Somebody", -1), (placeholder.BaseInfo!.Username, placeholder.BaseInfo.Level));
        Pass(1);
        Answer(1, Map(7));
        Assert.Equal("Player 7", _service.GetUserDetails(7, Sections.BaseInfo).BaseInfo!.Username);
        SpokenServer.Answer(_broadcast, 0, Map(7, 8));
        Assert.Equal([7, 7, 8], _updated);
    }

    [Fact]
    public void Many_are_asked_for_in_batches()
    {
        foreach (var id in Enumerable.Range(1, 25)) _service.GetUserDetails(id, Sections.BaseInfo);
        Pass(2);
        Answer(2, Map([.. Enumerable.Range(21, 5)]));
        Answer(1, Map([.. Enumerable.Range(1, 20)]));
        Assert.True(_service.AreAllUserDetailsReady(Enumerable.Range(1, 25)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_an_answer_left_out_is_asked_for_again_after_a_minute(bool success)
    {
        _service.GetUserDetails(7, Sections.BaseInfo);
        Pass(1);
        Answer(1, success ? Map() : null);
        Pass(60);
        Answer(2, Map(7));
        Assert.Empty(_updated);
        Pass(1);
        Answer(2, Map(7));
        Assert.Equal([7], _updated);
    }

    public void Dispose()
    {
        _service.Dispose();
        _game.Dispose();
    }
}
