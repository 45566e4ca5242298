using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class ValueSelectorPresenter : PanelBase<ValueSelector>
{
    [SceneField] LongPressButton _incrementButton = null!, _decrementButton = null!;
    [SceneField] ActionButton _maxButton = null!;
    [SceneField] Slider _slider = null!;
    [SceneField] Text _value = null!;
    /// <summary>Unless the screen tells more about it.</summary>
    [SceneField] bool _showsValue = true;
    /// <summary>Also tells how many there can be, and switches off what leads no further.</summary>
    [SceneField] bool _showsEnds = false;
    [Inject] LocalizationManager _localizationManager = null!;
    bool _refreshing;

    public override void Initialize()
    {
        _incrementButton.Held += () => Model.OnIncrementLongpressContinue();
        _decrementButton.Held += () => Model.OnDecrementLongpressContinue();
    }

    protected override void BindModel()
    {
        _value.Object.SetActive(_showsValue);
        DisposeOnUnbind(_incrementButton.Subscribe(Model.OnIncrement));
        DisposeOnUnbind(_decrementButton.Subscribe(Model.OnDecrement));
        DisposeOnUnbind(_incrementButton.SubscribeLongPress(Model.OnIncrementLongpress));
        DisposeOnUnbind(_decrementButton.SubscribeLongPress(Model.OnDecrementLongpress));
        DisposeOnUnbind(_maxButton.Subscribe(Model.OnMaxButtonClicked));
        DisposeOnUnbind(_slider.Subscribe(value =>
        {
            if (!_refreshing) Model.OnSliderValueChanged(value);
        }));
        Model.OnChange += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => Model.OnChange -= Refresh));
        Refresh(Model.CurrentValue);
    }

    void Refresh(int value)
    {
        _refreshing = true; // another range moves the slider, which is no choice of the player
        (_slider.From, _slider.To, _slider.Value) = (Model.ToSlider(Model.MinValue), Model.ToSlider(Model.MaxValue), Model.ToSlider(value));
        _refreshing = false;
        _slider.Interactable = Model.MaxValue > 0;
        _value.Value = _showsEnds ? _localizationManager.FormatAsScope(value, Model.MaxValue) : _localizationManager.FormatAsNumber(value);
        _decrementButton.Interactable = !_showsEnds || value > Model.MinValue;
        _incrementButton.Interactable = _maxButton.Interactable = !_showsEnds || value < Model.MaxValue;
    }
}
