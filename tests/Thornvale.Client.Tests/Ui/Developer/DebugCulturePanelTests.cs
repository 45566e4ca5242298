using Thornvale.Client.Contracts.Localization;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Tests.App;
using Thornvale.Client.Ui.Developer;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Tests.Ui.Developer;

public sealed class DebugCulturePanelTests : IDisposable
{
    readonly RunningClient _client = new();

    sealed class Translations(LocalizationManager texts, MainLoop loop) : ITranslationsService
    {
        public async Task<Result> GetTranslations(string language, CancellationToken token = default)
        {
            await loop.Delay(1, token);
            texts.ChangeLanguage(language, new Dictionary<string, string> { ["global.labels.ok"] = "Na gut" });
            return Result.Ok;
        }
    }

    [Fact]
    public void A_translator_sees_the_game_in_another_language()
    {
        var texts = _client.App.Get<LocalizationManager>();
        using var scope = new SceneScope(_client.App.Scope, services => services.Instance(new Translations(texts, _client.Game.Loop)));
        _client.App.Get<Templates>().Get(nameof(DebugCulturePanel)).Instantiate<DebugCulturePanel>(_client.Root, scope).Show();
        var label = new SceneObject("label", _client.Root);
        label.Add<Text>();
        var ok = new LocalizableText();
        _client.App.Scope.Inject(ok);
        label.Add(ok).IDS = "global.labels.ok";

        _client.Click("de");
        _client.Run(.5);
        Assert.Contains("Loading...", _client.Texts());
        _client.Run(1);
        Assert.DoesNotContain("Loading...", _client.Texts());
        Assert.Contains("Na gut", _client.Texts());
        Assert.Contains(_client.Texts(), text => text.StartsWith("CurrentLanguage: de\nCurrent Culture: de\n", StringComparison.Ordinal));

        _client.Click("Keys");
        Assert.True(texts.IdsMode);
    }

    public void Dispose() => _client.Dispose();
}
