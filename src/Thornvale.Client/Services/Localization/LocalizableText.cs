using System.Globalization;
using System.Text.RegularExpressions;

namespace Thornvale.Client.Services.Localization;

/// <summary>Shows a key's text, with parameters, on the <see cref="Text"/> of its object, and follows the language.</summary>
public sealed partial class LocalizableText : Component
{
    [SceneField, TextKey] string _ids = "";
    [SceneField] bool _upperCase = false;
    [SceneField(Optional = true)] List<string> _parameters = [];
    [Inject(Optional = true)] LocalizationManager? _localizationManager = null;
    Text? _text;

    /// <summary>Raised after every rendering.</summary>
    public event Action? OnChange;

    public string IDS
    {
        get => _ids;
        set
        {
            var key = (value ?? "").Trim();
            if (key == _ids && key.Length > 0) return;
            _ids = key;
            Translate();
        }
    }

    public void SetParameters(params IEnumerable<string> parameters)
    {
        _parameters = [.. parameters];
        Translate();
    }

    public void SetIdsWithParams(string key, params IEnumerable<string> parameters)
    {
        _parameters = [.. parameters];
        _ids = (key ?? "").Trim();
        Translate();
    }

    public void Translate()
    {
        _text ??= Object.Get<Text>();
        var text = _ids.Length == 0 ? "" : _text?.Value ?? "";
        if (_localizationManager != null)
        {
            text = _localizationManager.GetText(_ids);
            if (_parameters.Count > 0) text = Fill(text);
        }
        // By the rules of the text's language: on a Turkish system an English "i" would get a dot.
        if (_upperCase) text = ToUpper(text, _localizationManager?.GetCultureInfo() ?? CultureInfo.CurrentCulture);
        if (_text != null) _text.Value = text;
        OnChange?.Invoke();
    }

    protected override void Awake()
    {
        if (_localizationManager == null) return;
        _localizationManager.AddLocalizableTextComponent(this);
        Translate();
    }

    protected override void OnDestroy() => _localizationManager?.RemoveLocalizableTextComponent(this);

    /// <summary>All but the tags.</summary>
    static string ToUpper(string text, CultureInfo culture) => string.Concat(Tags().Split(text).Select((part, i) => i % 2 == 0 ? part.ToUpper(culture) : part));

    [GeneratedRegex("(<[^>]*>|&lt;|&amp;)")]
    private static partial Regex Tags();

    /// <summary>A place without a parameter stays empty.</summary>
    string Fill(string text)
    {
        var values = _parameters.Select(object (p) => _localizationManager!.GetTextOrWords(p)).ToList();
        for (var places = text.Count(c => c == '{'); values.Count < places;) values.Add("");
        return _localizationManager!.Format(text, [.. values]);
    }
}
