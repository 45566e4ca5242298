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

    public void Dispose() => _game.Dispose();
}
