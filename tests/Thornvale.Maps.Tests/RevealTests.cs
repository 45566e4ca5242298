using Thornvale.Server.Players;

namespace Thornvale.Maps.Tests;

/// <summary>What is new is celebrated before the player goes on, each once.</summary>
public sealed class RevealTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_hero_and_a_new_dragon_introduce_themselves()
    {
        Give("oldwick");
        Give("rimescale");
        _game.Choose("Campaign");
        _game.Run(3);
        Assert.Contains("Rimescale", _game.Texts());
        Assert.True(_game.App.Get<NotificationSideBar>().SuppressNotifications); // no banner covers him
        _game.Game.Input.Click(_game.Shown<SkillButton>().First().Object);
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
        _game.Do(() => _game.Windows.Pop().Forget());
        _game.Run(1);
        _game.Choose("Onward");
        _game.Run(3);
        Assert.Contains("Oldwick", _game.Texts());
        _game.Choose("Onward");
        Assert.Contains("Fernmarch", _game.Texts());
        Assert.False(_game.App.Get<NotificationSideBar>().SuppressNotifications);
        _game.Choose("Fernmarch");
        Assert.Contains("0/21", _game.Texts());
    }

    [Theory]
    [InlineData("oldwick", "Oldwick", "rook", "Rook", "siren-isaura", "Isaura")]
    [InlineData("rimescale", "Rimescale", "mossback", "Mossback", "sunhorn", "Sunhorn")]
    public void Several_of_a_kind_introduce_themselves_one_after_another(params string[] news)
    {
        foreach (var newcomer in news.Chunk(2)) Give(newcomer[0]);
        _game.Choose("Campaign");
        foreach (var newcomer in news.Chunk(2))
        {
            _game.Run(3);
            Assert.Contains(newcomer[1], _game.Texts());
            _game.Choose("Onward");
        }
        Assert.Contains("Fernmarch", _game.Texts());
        Assert.False(_game.App.Get<InGameNotificationsService>().HasFullScreenNotifications);
    }

    [Fact]
    public void A_double_click_sends_nobody_away_who_has_not_appeared_yet()
    {
        Give("oldwick");
        Give("rook");
        _game.Choose("Campaign");
        _game.Run(3);
        var onward = _game.Shown<Text>().First(text => text.PlainValue == "Onward").Object;
        _game.Game.Input.Click(onward);
        _game.Until(() => _game.Texts().Contains("Rook"));
        _game.Game.Input.Click(onward);
        _game.Run(3);
        Assert.Contains("Rook", _game.Texts());
    }

    [Fact]
    public void Several_new_levels_are_one_celebration()
    {
        Give("profile_xp", 40);
        _game.Choose("Campaign");
        _game.Run(4);
        Assert.Contains("Level up", _game.Texts());
        Assert.Contains("+40", _game.Texts());
        _game.OnServer(player => player.Notify(new IapNotificationDetails { Type = NotificationType.IN_APP_PURCHASE, Items = [new() { Name = "coin", Amount = 5 }] }));
        _game.Hear();
        _game.Run(1);
        Assert.Empty(_game.Shown<RewardToastPresenter>()); // what he has bought is told afterwards
        _game.Choose("Onward");
        Assert.Contains("Fernmarch", _game.Texts());
        Assert.Single(_game.Shown<RewardToastPresenter>());
    }

    void Give(string item, int amount = 1)
    {
        _game.OnServer(player => _game.Server.Get<Prizes>().Give(player, [new RewardItem { Name = item, Amount = amount }]));
        _game.Hear();
    }
}
