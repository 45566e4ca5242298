using System.Globalization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>A row of numbers below the button that was pressed.</summary>
public sealed class StorageSelectorPresenter : PanelCanvas<StorageSelector>, IWindowOptions
{
    [SceneField] SceneObject _buttons = null!;
    [SceneField] Template _button = null!;
    readonly List<ToggleButton> _switchButtons = [];

    public bool TransparentCurtain => true;

    protected override void BindModel()
    {
        this.HangBelowPressed(-10);
        if (_switchButtons.Count != Model.OptionsCount + 1) Build();
        var model = Model;
        foreach (var (i, button) in _switchButtons.Index()) DisposeOnUnbind(button.Subscribe(() => model.Confirm(i + 1)));
    }

    void Build()
    {
        foreach (var button in _switchButtons) button.Object.Destroy();
        _switchButtons.Clear();
        for (var i = 0; i <= Model.OptionsCount; i++)
        {
            var button = _button.Instantiate(_buttons).Get<ToggleButton>()!;
            button.Label = i == 0 ? "-" : i.ToString(CultureInfo.InvariantCulture);
            button.Selected = i > 0;
            _switchButtons.Add(button);
        }
    }
}
