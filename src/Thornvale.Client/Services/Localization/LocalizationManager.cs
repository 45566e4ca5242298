using System.Globalization;
using System.Text.RegularExpressions;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Services.Localization;

/// <summary>Every text that the player reads, by key, in the current language.</summary>
public sealed partial class LocalizationManager
{
    const string FallbackLanguage = "en";
    public static readonly string[] SupportedLanguages = ["en", "pl", "de", "fr", "pt", "es", "ru", "it"];

    readonly HashSet<LocalizableText> _registered = [];
    readonly Dictionary<string, string> _translation = [];
    readonly BuiltInTexts _builtIn;
    readonly HashSet<string> _missing = [];
    readonly ILog _log;
    CultureInfo _culture;

    /// <param name="deviceCulture">What the player's system speaks; by default the current one.</param>
    public LocalizationManager(SettingsStore settings, BuiltInTexts builtIn, ILog log, CultureInfo? deviceCulture = null)
    {
        _log = log;
        SystemCulture = deviceCulture ?? CultureInfo.CurrentUICulture;
        var culture = settings.GetString(SettingsManager.LANGUAGE) is { } chosen && SupportedLanguages.Contains(chosen) ? CultureOf(chosen) : SystemCulture;
        (CurrentLanguage, LocaleDebugCode, var how) =
            SupportedLanguages.Contains(culture.Name) ? (culture.Name, 3, "Language selected from culture: ")
            : SupportedLanguages.Contains(culture.Parent.Name) ? (culture.Parent.Name, 2, "Language selected from parent culture: ")
            : (FallbackLanguage, 1, "Language not found, fallback to: ");
        _culture = CultureOf(CurrentLanguage);
        log.Info($"LocalizationManager::Set Client Language: {how}{CurrentLanguage}, Set culture to {_culture.Name}");

        // What a language lacks is shown in English rather than as a key.
        _builtIn = builtIn;
        MergeBuiltIn();
        LocaleFormatting.Setup(this);
    }

    /// <summary>What the player's system speaks, whatever he has chosen here.</summary>
    public CultureInfo SystemCulture { get; }
    public string CurrentLanguage { get; private set; }
    /// <summary>Those that have texts, and so can be chosen.</summary>
    public IReadOnlyList<string> SpokenLanguages => field ??= [.. SupportedLanguages.Where(_builtIn.Speak)];
    public LocaleFormatting LocaleFormatting { get; } = new();
    /// <summary>How the language was chosen: 3 from the culture itself, 2 from its parent, 1 as the fallback.</summary>
    public int LocaleDebugCode { get; }
    /// <summary>For translators' tools.</summary>
    public bool IdsMode { get; private set; }

    /// <summary>There are new texts, maybe in another language.</summary>
    public event Action? OnChange;

    /// <summary>Raised with the key of every look-up.</summary>
    public event Action<string>? OnTranslate;

    public CultureInfo GetCultureInfo() => _culture;
    /// <summary>Orders names as the player's language does.</summary>
    public StringComparer ByName => StringComparer.Create(GetCultureInfo(), ignoreCase: false);
    public bool HasText(string key) => _translation.ContainsKey(key);

    /// <summary>A key without a text gives itself, and the log tells it once.</summary>
    public string GetText(string? key)
    {
        if (!string.IsNullOrEmpty(key) && !HasText(key) && _missing.Add(key)) _log.Error($"there is no text '{key}'");
        return GetTextOrWords(key);
    }

    /// <summary>For what may be a key or words already.</summary>
    public string GetTextOrWords(string? text)
    {
        if (string.IsNullOrEmpty(text)) return "";
        OnTranslate?.Invoke(text);
        return _translation.GetValueOrDefault(text, text);
    }

    /// <summary>What an offer or a letter says: its words stand by their names, or the keys of them do.</summary>
    public string GetWords(IReadOnlyDictionary<string, string> words, string name, string usual = "") => GetTextOrWords(words.GetValueOrDefault(name, usual));

    /// <summary>Parameters that are keys themselves are translated too.</summary>
    public string GetText(string? key, params object?[] parameters) =>
        Format(GetText(key), [.. parameters.Select(p => p is string text ? GetTextOrWords(text) : p)]);

    /// <summary>
    /// <c>{0|day|days}</c> is a number with the word that fits it. A text with wrong places for parameters is shown as it stands: a slip in a translation must
    /// not keep a window from opening.
    /// </summary>
    internal string Format(string text, object?[] parameters)
    {
        var culture = GetCultureInfo();
        if (text.Contains('|')) text = Counted().Replace(text, place => $"{{{place.Groups[1]}}} {WordFor(place.Groups[1].Value[0] - '0', place.Groups[2].Value)}");
        try { return string.Format(culture, text, parameters); }
        catch (FormatException) { return text; }

        // Shortened numbers, such as 100K, are round ones.
        string WordFor(int parameter, string words)
        {
            var given = Convert.ToString(parameters.ElementAtOrDefault(parameter), culture);
            return Plural.Choose(CurrentLanguage, decimal.TryParse(given, NumberStyles.Number, culture, out var number) ? number : 100, words);
        }
    }

    [GeneratedRegex(@"\{([0-9])\|([^}]+)\}")]
    private static partial Regex Counted();

    public void ChangeLanguage(string language, IReadOnlyDictionary<string, string> table)
    {
        var changed = language != CurrentLanguage;
        CurrentLanguage = language;
        if (changed) MergeBuiltIn();
        _culture = CultureOf(language);
        foreach (var (key, text) in table) _translation[key] = text;
        LocaleFormatting.Setup(this);
        TranslateAll();
        OnChange?.Invoke();
    }

    public void SetIdsMod(bool on)
    {
        IdsMode = on;
        TranslateAll();
    }

    internal void AddLocalizableTextComponent(LocalizableText text) => _registered.Add(text);
    internal void RemoveLocalizableTextComponent(LocalizableText text) => _registered.Remove(text);

    void TranslateAll()
    {
        foreach (var text in _registered.ToArray())
            if (!text.Object.Destroyed && text.Enabled) text.Translate(); // another one's listener may have ended it
    }

    /// <summary>Whoever plays in the language of his system keeps his country's dates and numbers.</summary>
    CultureInfo CultureOf(string language) =>
        language == SystemCulture.Name || language == SystemCulture.Parent.Name ? SystemCulture : CultureInfo.GetCultureInfo(language);

    void MergeBuiltIn()
    {
        _builtIn.Read(FallbackLanguage, _translation);
        if (CurrentLanguage != FallbackLanguage) _builtIn.Read(CurrentLanguage, _translation);
    }
}
