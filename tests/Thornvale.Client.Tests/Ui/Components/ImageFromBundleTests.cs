using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Tests.Ui.Components;

public sealed class ImageFromBundleTests : IDisposable
{
    readonly RunningGame _game = new();

    void Run(Action action, double seconds = .1) => _game.Game.Loop.Run(() =>
    {
        action();
        return _game.Game.Loop.Delay(seconds);
    });

    int Owners(string bundle) => _game.App.Get<AssetBundleManager>().GetStats().Single(stats => stats.Name == bundle).Owners;

    [Fact]
    public void An_icon_holds_its_picture_only_while_it_is_shown()
    {
        var icon = _game.Show<ImageFromBundle2>();
        Run(() => icon.Setup("handicap_icon_1"));
        Assert.Equal("handicap_icon_1", icon.Image.Sprite?.Name);

        Run(() =>
        {
            icon.Setup("handicap_icon_2");
            icon.Setup("handicap_icon_3");
        });
        Assert.Equal(("handicap_icon_3", 255), (icon.Image.Sprite?.Name, icon.Image.Color.Alpha));

        Run(() => icon.Object.SetActive(false), .6);
        Assert.Null(icon.Image.Sprite);
        Assert.Equal(0, Owners("league_icons"));

        Run(() => icon.Object.SetActive(true));
        Assert.Equal("handicap_icon_3", icon.Image.Sprite?.Name);
        icon.Setup((string?)null);
        Assert.Equal((null, 0), (icon.Image.Sprite, icon.Image.Color.Alpha));
    }

    [Fact]
    public void A_picture_stays_until_the_one_that_replaces_it_is_there_and_a_cancelled_one_never_shows()
    {
        var image = _game.Show<ImageFromBundle>();
        var ready = 0;
        image.OnReady += () => ready++;
        Run(() => image.Setup("remote_league_icons", "handicap_icon_1").Dispose());
        Assert.Equal((null, 0), (image.Image.Sprite, ready));

        Run(() => image.Setup("remote_league_icons", "handicap_icon_1"));
        Run(() =>
        {
            image.Replace("local_item_icons", "item_apple_icon");
            Assert.Equal("handicap_icon_1", image.Image.Sprite?.Name);
        }, .6);
        Assert.Equal(("item_apple_icon", 2, 0), (image.Image.Sprite?.Name, ready, Owners("league_icons")));

        Run(() => image.Replace("local_item_icons", "item_apple_icon"), .6);
        Run(() => image.Setup("local_item_icons", "item_apple_icon"), .6);
        Assert.Equal(("item_apple_icon", 255, 1), (image.Image.Sprite?.Name, image.Image.Color.Alpha, Owners("item_icons")));
        Run(() => image.Setup("local_item_icons", "no_such_picture"));
        Assert.Equal((null, 0), (image.Image.Sprite, image.Image.Color.Alpha));
    }

    public void Dispose() => _game.Dispose();
}
