using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: the family of buttons, those of features set up as features do it.</summary>
public sealed class ButtonsGallery : Component
{
    [SceneField] GenericActionButton[] _configured = [];
    [SceneField] ToggleButton[] _toggles = [];
    [SceneField] StorageButton[] _storages = [];
    [SceneField] TabBarButton[] _tabs = [];
    [SceneField] FreeUseBadge _freeUse = null!;
    [SceneField] Text _log = null!;

    protected override void Awake()
    {
        ButtonConfig[] configs =
        [
            ButtonConfigHelper.BuyHard(250),
            ButtonConfigHelper.BuyHard(50, "gallery.revive"),
            ButtonConfigHelper.BuyHard(90, "gallery.buy_long"),
            new() { Label = "gallery.buy", Price = 12_000, Currency = "coin", Strikethrough = true },
            new() { Label = "gallery.buy", Currency = "default_energy", Appearance = ButtonConfig.AppearanceType.ALTERNATIVE },
            new() { Label = "gallery.buy", Price = 99_000, Currency = "coin", Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = false },
        ];
        foreach (var (button, config) in _configured.Zip(configs))
        {
            button.Setup(config);
            button.Subscribe(() => _log.Value = "Bought", () => _log.Value = "It is switched off, and says why");
        }
        _freeUse.Refresh(true, ["2"]);
        Choose(_toggles, (toggle, selected) => toggle.Selected = selected, (toggle, click) => toggle.Subscribe(click));
        Choose(_tabs, (tab, active) => tab.Setup(active), (tab, click) => tab.Subscribe(click));
        foreach (var (index, storage) in _storages.Index()) storage.Setup(index + 1);
        Choose(_storages, (storage, selected) => storage.Selected = selected, (storage, click) => storage.Subscribe(click));
    }

    static void Choose<T>(T[] buttons, Action<T, bool> select, Func<T, Action, IDisposable> subscribe)
    {
        void Select(T chosen) => Array.ForEach(buttons, button => select(button, ReferenceEquals(button, chosen)));
        foreach (var button in buttons) subscribe(button, () => Select(button));
        Select(buttons[0]);
    }
}
