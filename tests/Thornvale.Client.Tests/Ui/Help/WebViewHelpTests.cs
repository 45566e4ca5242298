using System.Numerics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Downloads;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Tests.Ui.Help;

public sealed class WebViewHelpTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    WebViewHelp Help => _game.App.Get<WebViewHelp>();

    string? Place => _game.App.Get<NavigationManager>().CurrentElementName;

    void Open(Action open)
    {
        _game.Do(open);
        _game.Run(2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pages_lead_to_each_other_into_the_game_and_back(bool asWindow)
    {
        Open(() =>
        {
            if (asWindow) Help.OpenHelpAsWindow(WebViewHelpContent.HOW_TO_PLAY);
            else Help.OpenHelp(WebViewHelpContent.HOW_TO_PLAY);
        });
        Assert.Contains("How a battle goes", _game.Texts());
        var page = _game.Shown<HelpPageView>().Single();
        _game.Do(() => page.Begin(null, 300));
        var link = _game.Shown<Text>().First(text => text.PlainValue == "Moves").Rect;
        _game.ClickAt(Vector2.Transform(link.Local.Min + new Vector2(20), link.World));
        _game.Run(2);
        Assert.DoesNotContain("How a battle goes", _game.Texts());
        Open(Help.HelpPanel.TurnBack);
        Assert.Contains("How a battle goes", _game.Texts());
        Assert.Equal(300, page.Below, 1f);

        Open(() => Help.HelpPanel.OpenLink("app-qx://open/Shop?backAnchor=more"));
        Assert.Equal(SHOP, Place);
        Open(_game.App.Get<ApplicationNavigation>().GoBack);
        Assert.Contains("How a battle goes", _game.Texts());
        Assert.Equal((LOBBY, "more"), (Place, Help.HelpPanel.ContentAnchor));
        Open(Help.HelpPanel.Close);
        Assert.DoesNotContain("How a battle goes", _game.Texts());
    }

    [Fact]
    public void Another_host_helps_out_and_without_any_the_player_is_told()
    {
        var content = _game.App.Get<StaticContentManager>();
        var here = content.StaticContentPrefixes[0];
        var gone = "http://127.0.0.1:1/";
        (content.StaticContentPrefixes, content.StaticContentPath) = ([gone, here], content.StaticContentPath.Replace(here, gone, StringComparison.Ordinal));
        Open(() => Help.OpenHelpAsWindow(WebViewHelpContent.HOW_TO_PLAY));
        Assert.Contains("How a battle goes", _game.Texts());
        _game.Do(Help.HelpPanel.Close);
        content.StaticContentPrefixes = [gone];
        Open(() => Help.OpenHelpAsWindow(WebViewHelpContent.HOW_TO_PLAY));
        Assert.Contains(_game.Texts(), text => text.StartsWith("The archive can't be", StringComparison.Ordinal));
    }

    public void Dispose() => _game.Dispose();
}
