namespace Thornvale.Client.Tests.App;

public sealed class DetailedMessageTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose()
    {
        _game.TakeErrors(); // the names of items come from the server
        _game.Dispose();
    }

    [Fact]
    public void Rewards_are_celebrated_only_when_the_server_has_given_them()
    {
        int claims = 0, sent = 0;
        _game.Do(() => _game.Windows.Push(new DetailedMessage(_game.Windows, _game.App.Get<ToastMessageCreator>())
        {
            Title = "Post", Message = "A present", Rewards = [new() { Name = "coin", Amount = 70 }], SendGift = () => sent++,
            Claim = () => Task.FromResult(++claims == 1 ? new Result("LATE", "Too late.", 409) : new Result((ErrorData?)null)),
        }).Forget());
        _game.Run(1);
        _game.Click("Send one back");
        _game.Run(2);
        Assert.Contains(_game.Texts(), text => text.Contains("Too late."));
        _game.Click("OK");
        _game.Run(1);
        Assert.Equal((1, 0), (claims, sent));

        _game.Click("Send one back");
        _game.Until(() => sent == 1);
        Assert.Equal((2, null), (claims, _game.Windows.TopModel));
    }

    [Fact]
    public void A_present_that_has_run_out_keeps_nobody_in_its_letter()
    {
        _game.Do(() => _game.Windows.Push(new DetailedMessage(_game.Windows, _game.App.Get<ToastMessageCreator>())
        {
            Title = "Post", Message = "A present", Rewards = [new() { Name = "coin", Amount = 70 }], Claim = () => Task.FromResult(new Result("LATE", "Too late.", 409)),
        }).Forget());
        _game.Run(1);
        void Leave() => _game.Game.Input.Click(_game.Shown<WindowFrame>().Last().CloseButton.Object);
        Leave();
        _game.Until(() => _game.Texts().Any(text => text.Contains("Too late.")));
        _game.Run(1);
        _game.Click("OK");
        _game.Run(1);
        Leave();
        _game.Until(() => _game.Windows.TopModel == null);
    }

    [Fact]
    public void Links_tell_who_comes() => Assert.Equal(
        "See <link=https://a.b/c?playerId=7&playerName=Sir%20%26%20Co>this</link> and <link=https://a.b/?x=1&playerId=7&playerName=Sir%20%26%20Co>that</link>",
        PersonalLinks.Add("""See <link="https://a.b/c">this</link> and <link=https://a.b/?x=1>that</link>""", 7, "Sir & Co"));
}
