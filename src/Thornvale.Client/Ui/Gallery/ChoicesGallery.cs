using Thornvale.Client.Ui.Settings;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: what players choose with, set up as features do it.</summary>
public sealed class ChoicesGallery : Component
{
    [SceneField] CustomToggle[] _locks = [];
    [SceneField] SettingsToggle[] _switches = [];
    [SceneField] DotCounterComponent[] _counters = [];
    [SceneField] SelectObjectGroupPresenter _avatars = null!;
    [SceneField] Template _avatar = null!;
    [SceneField] Sprite[] _pictures = [];
    [SceneField] Image[] _tinted = [];

    protected override void Awake()
    {
        foreach (var (index, toggle) in _locks.Index())
        {
            toggle.Setup(locked: index == 0);
            toggle.SetEnabled(index < 2);
            toggle.ClickAction += locked => toggle.Setup(!locked);
        }
        foreach (var (index, toggle) in _switches.Index())
        {
            toggle.Setup(index % 2 == 0);
            toggle.ToggleClicked += toggle.Refresh;
        }
        foreach (var (counter, amount) in _counters.Zip([1, 12, 250])) counter.Setup(amount);

        _avatars.InstantiateButton = number =>
        {
            var option = _avatar.Instantiate<SelectableButton>(Object);
            option.Setup(number, _pictures[number]);
            return option;
        };
        _avatars.Build(_pictures.Length, selected: 0);
        _avatars.ButtonClicked(2);

        var colors = new TileColorColorSet();
        foreach (var (index, image) in _tinted.Index()) image.Color = colors.GetColor((TileColor)(index + 1));
    }
}
