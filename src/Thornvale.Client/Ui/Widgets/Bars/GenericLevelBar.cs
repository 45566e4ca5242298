using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>How much is left of something, in percent.</summary>
public sealed class GenericLevelBar : Component
{
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    string _value = "";
    bool _showsValue = true;

    public void Setup(int current, int max)
    {
        var part = max > 0 ? (float)current / max : 0;
        _bar.Reset(part);
        _value = _localizationManager.FormatAsPercent(part);
        ShowValueText(_showsValue);
    }

    public void ShowValueText(bool show)
    {
        _showsValue = show;
        _bar.Label = show ? _value : "";
    }
}
