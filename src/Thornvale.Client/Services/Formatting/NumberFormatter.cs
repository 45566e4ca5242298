using Thornvale.Client.Services.Localization;

namespace Thornvale.Client.Services.Formatting;

/// <summary>Writes a fixed number of a layout file in the digits of the player's language.</summary>
public sealed class NumberFormatter : Component
{
    public enum FormatType { GROUP, SHORT, PERCENT }

    [SceneField(Optional = true)] Text? _text = null;
    [SceneField] float _value = 0;
    [SceneField] FormatType _type = FormatType.GROUP;
    [SceneField] bool _withSign = false;
    [Inject] LocalizationManager _localizationManager = null!;

    protected override void Awake()
    {
        if (_text == null) return;
        _text.Value = _type switch
        {
            FormatType.GROUP => _localizationManager.FormatAsNumber((int)_value, _withSign),
            FormatType.SHORT => _localizationManager.FormatAsShortNumber((int)_value, _withSign),
            _ => _localizationManager.FormatAsPercent(_value, _withSign),
        };
    }
}
