using Thornvale.Core.Net;

namespace Thornvale.DevTools.Tests;

public sealed class DebugCulturePanelTests : IDisposable
{
    readonly RunningGame _game = new();

    [Fact]
    public void A_translator_sees_the_game_in_another_language()
    {
        var texts = _game.App.Get<LocalizationManager>();
        _game.Game.Input.KeyDown(new(Key.F1));
        _game.Run(.5);
        _game.Click(texts.GetCultureInfo().Name);
        _game.Run(.5);
        var label = new SceneObject("label", _game.Root);
        label.Add<Text>();
        var ok = new LocalizableText();
        _game.App.Scope.Inject(ok);
        label.Add(ok).IDS = "global.confirm_window.ok";

        var request = _game.App.Get<RequestId>().Get() + 1;
        _game.Click("de");
        _game.Run(.5);
        Assert.Contains("Loading...", _game.Texts());
        _game.Do(() => _game.App.Get<GetTranslationsMessage>().Handle($$"""
            { "Status": true, "RequestId": {{request}}, "Response": { "Translations": { "Language": "de", "Ids": { "global.confirm_window.ok": "Na gut" } } } }
            """));
        _game.Run(.5);
        Assert.DoesNotContain("Loading...", _game.Texts());
        Assert.Contains("Na gut", _game.Texts());
        Assert.Contains(_game.Texts(), text => text.StartsWith("CurrentLanguage: de\nCurrent Culture: de\n", StringComparison.Ordinal));

        _game.Click("Keys");
        Assert.True(texts.IdsMode);
    }

    public void Dispose() => _game.Dispose();
}
