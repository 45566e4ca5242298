using Thornvale.Client.Contracts.Localization;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Developer;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Tests.Ui.Developer;

public sealed class DebugCulturePanelTests : IDisposable
{
    readonly RunningGame _game = new();

    sealed class Translations(LocalizationManager texts, MainLoop loop) : ITranslationsService
    {
        public async Task<Result> GetTranslations(string language, CancellationToken token = default)
        {
            await loop.Delay(1, token);
            texts.ChangeLanguage(language, new Dictionary<string, string> { ["global.confirm_window.ok"] = "Na gut" });
            return Result.Ok;
        }
    }

    [Fact]
    public void A_translator_sees_the_game_in_another_language()
    {
        var texts = _game.App.Get<LocalizationManager>();
        using var scope = new SceneScope(_game.App.Scope, services => services.Instance(new Translations(texts, _game.Game.Loop)));
        _game.App.Get<Templates>().Get(nameof(DebugCulturePanel)).Instantiate<DebugCulturePanel>(_game.Root, scope).Show();
        var label = new SceneObject("label", _game.Root);
        label.Add<Text>();
        var ok = new LocalizableText();
        _game.App.Scope.Inject(ok);
        label.Add(ok).IDS = "global.confirm_window.ok";

        _game.Click("de");
        _game.Run(.5);
        Assert.Contains("Loading...", _game.Texts());
        _game.Run(1);
        Assert.DoesNotContain("Loading...", _game.Texts());
        Assert.Contains("Na gut", _game.Texts());
        Assert.Contains(_game.Texts(), text => text.StartsWith("CurrentLanguage: de\nCurrent Culture: de\n", StringComparison.Ordinal));

        _game.Click("Keys");
        Assert.True(texts.IdsMode);
    }

    public void Dispose() => _game.Dispose();
}
