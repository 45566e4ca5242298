namespace Thornvale.Client.Ui.Components;

/// <summary>Shows a <see cref="ButtonConfig"/> on an <see cref="ActionButton"/>. Switched off it still takes clicks, so that the feature can say why.</summary>
public sealed class GenericActionButton : Component
{
    [SceneField] ActionButton _view = null!;
    [SceneField] Button _button = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public bool Interactable { get => !_view.Off; set => _view.Off = !value; }

    public void Setup(ButtonConfig config)
    {
        Setup(config.Label, config.Price, config.Currency, config.DoubleLine, config.Strikethrough);
        if (config.Words.Length > 0) (_view.Label, _view.LabelIds) = (config.Words, "");
        SetupColor(config.Appearance);
        Interactable = config.Enabled;
    }

    /// <summary>Without the price when it is not to be shown now.</summary>
    public void Setup(ButtonConfig config, bool shouldShowIconGroup)
    {
        Setup(config);
        if (!shouldShowIconGroup) (_view.Icon, _view.IconValue) = (null, "");
    }

    public void Setup(string label) => Setup(label, 0, "");
    public void Setup(string label, Price price) => Setup(label, price.Cost, price.CurrencyItem);

    /// <param name="label">The key of the words; without one the price stands alone.</param>
    /// <param name="currency">The item that is paid; without one there is no price.</param>
    public void Setup(string label, int price, string currency, bool forceDoubleLine = false, bool strikethrough = false)
    {
        var shown = currency.Length > 0 && (price > 0 || label.Length == 0);
        _view.LabelIds = label;
        _view.IconValue = shown ? _localizationManager.FormatAsNumber(price) : "";
        (_view.DoubleLine, _view.Strikethrough) = (forceDoubleLine, strikethrough);
        if (currency.Length > 0) _view.SetIcon(currency);
        else _view.Icon = null;
    }

    public void SetupColor(ButtonConfig.AppearanceType appearance) => _view.Appearance = appearance;

    /// <param name="onDisableAction">A click while the button is switched off.</param>
    public IDisposable Subscribe(Action onEnableAction, Action? onDisableAction = null) => _button.Subscribe(() =>
    {
        if (Interactable) onEnableAction(); else onDisableAction?.Invoke();
    });

    /// <inheritdoc cref="Subscribe(Action, Action?)"/>
    public IDisposable Subscribe(Func<Task> onEnableAction, Action? onDisableAction = null) => _button.Subscribe(() =>
    {
        if (Interactable) return onEnableAction();
        onDisableAction?.Invoke();
        return Task.CompletedTask;
    });
}
