using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// Draws a <see cref="ButtonConfig"/>: words, a price, or both. Switched off it still takes clicks, so that the feature can say why.
/// </summary>
public sealed class GenericActionButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ButtonFace _face = null!;
    [SceneField] ButtonContent _singleLineContent = null!, _doubleLineContent = null!;
    [SceneField] bool _doubleLine = false;
    /// <summary>With more letters than this the price goes below the words; 0 never does so.</summary>
    [SceneField] int _doubleLineWhenTextLonger = 12;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] IAssets _assets = null!;

    /// <summary>The look alone: see <see cref="Subscribe"/> for what a click does meanwhile.</summary>
    public bool Interactable
    {
        get => !_face.Disabled;
        set
        {
            _face.Disabled = !value;
            _singleLineContent.Disabled = _doubleLineContent.Disabled = !value;
        }
    }

    public void Setup(ButtonConfig config)
    {
        if (string.IsNullOrEmpty(config.Currency)) Setup(config.Label);
        else if (string.IsNullOrEmpty(config.Label)) Setup(config.Price, config.Currency, config.Strikethrough);
        else Setup(config.Label, config.Price, config.Currency, config.DoubleLine, config.Strikethrough);
        SetupColor(config.Appearance);
        Interactable = config.Enabled;
    }

    public void Setup(ButtonConfig config, bool shouldShowIconGroup)
    {
        Setup(config);
        if (!shouldShowIconGroup) _singleLineContent.HidePrice();
    }

    public void Setup(string label) => Choose(doubleLine: false).Show(label, "", null, false);

    public void Setup(int price, string currency, bool strikethrough = false) =>
        Choose(doubleLine: false).Show("", _localizationManager.FormatAsNumber(price), Icon(currency), strikethrough);

    public void Setup(string label, int price, string currency, bool forceDoubleLine = false, bool strikethrough = false)
    {
        var isLong = _doubleLineWhenTextLonger > 0 && _localizationManager.GetText(label).Length > _doubleLineWhenTextLonger;
        Choose(forceDoubleLine || _doubleLine || isLong).Show(label, price > 0 ? _localizationManager.FormatAsNumber(price) : "", Icon(currency), strikethrough);
    }

    public void SetupColor(ButtonConfig.AppearanceType appearance) => _face.Look = appearance switch
    {
        ButtonConfig.AppearanceType.PURCHASE => ButtonLook.Purchase,
        ButtonConfig.AppearanceType.NEGATIVE => ButtonLook.Negative,
        ButtonConfig.AppearanceType.ALTERNATIVE => ButtonLook.Alternative,
        ButtonConfig.AppearanceType.UNIMPORTANT => ButtonLook.Unimportant,
        _ => ButtonLook.Default,
    };

    /// <param name="onDisableAction">A click while the button is switched off.</param>
    public IDisposable Subscribe(Action onEnableAction, Action? onDisableAction = null)
    {
        _button.Clicked += Click;
        return new GenericDisposable(() => _button.Clicked -= Click);

        void Click()
        {
            _sounds.PlayUISound(UISoundId.BaseButtonClick);
            if (Interactable) onEnableAction(); else onDisableAction?.Invoke();
        }
    }

    ButtonContent Choose(bool doubleLine)
    {
        _singleLineContent.Object.SetActive(!doubleLine);
        _doubleLineContent.Object.SetActive(doubleLine);
        return doubleLine ? _doubleLineContent : _singleLineContent;
    }

    Sprite? Icon(string currency) => string.IsNullOrEmpty(currency) ? null : _assets.Get<Sprite>($"item_{currency}_icon");
}
