namespace Thornvale.DevTools;

/// <summary>For translators: tells how the language was chosen, and shows the game in another one.</summary>
public sealed class DebugCulturePanel : Component
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] Text _info = null!;
    [SceneField] ActionButton _idsMode = null!;
    [SceneField] List<ActionButton> _languages = null!;
    [SceneField] SceneObject _loading = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] TranslationsService _translationsService = null!;

    public void Show()
    {
        Object.SetActive(true);
        Refresh();
    }

    protected override void Awake()
    {
        _frame.CloseClicked += () => Object.SetActive(false);
        _idsMode.Subscribe(() =>
        {
            _localizationManager.SetIdsMod(!_localizationManager.IdsMode);
            Refresh();
        });
        for (var i = 0; i < _languages.Count; i++)
        {
            var language = LocalizationManager.SupportedLanguages.ElementAtOrDefault(i);
            _languages[i].Object.SetActive(language != null);
            if (language != null) _languages[i].Subscribe(() => Change(language));
        }
    }

    void Refresh()
    {
        _info.Value = $"""
            CurrentLanguage: {_localizationManager.CurrentLanguage}
            Current Culture: {_localizationManager.GetCultureInfo().Name}
            System Culture: {_localizationManager.SystemCulture.Name}
            """;
        _idsMode.Appearance = _localizationManager.IdsMode ? ButtonConfig.AppearanceType.NEGATIVE : ButtonConfig.AppearanceType.DEFAULT;
        foreach (var (button, language) in _languages.Zip(LocalizationManager.SupportedLanguages))
        {
            button.Label = language;
            button.Appearance = language == _localizationManager.CurrentLanguage ? ButtonConfig.AppearanceType.PURCHASE : ButtonConfig.AppearanceType.DEFAULT;
        }
    }

    async Task<Result> Change(string language)
    {
        _loading.SetActive(true);
        try { return await _translationsService.GetTranslations(language, Lifetime); }
        finally
        {
            _loading.SetActive(false);
            Refresh();
        }
    }
}
