using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: everything that appears over a screen, and panels that take each other's place.</summary>
public sealed class LayersGallery : Component
{
    [SceneField] ActionButton _question = null!;
    [SceneField] Text _answer = null!;
    [SceneField] ActionButton[] _toasts = [], _toolTips = [];
    [SceneField] TabBarButton[] _tabs = [];
    [SceneField] ExclusivePanelManager[] _slots = [];
    [SceneField] Template _panel = null!;
    [SceneField] Sprite[] _portraits = [];
    [Inject] WindowStack _windowStack = null!;
    [Inject] ToastManager2 _toastManager = null!;
    [Inject] ToolTipManager2 _toolTipManager = null!;

    protected override void Awake()
    {
        _question.Subscribe(Ask);

        RewardItem[] items = [new() { Name = "coin", Amount = 2000 }, new() { Name = "default_energy", Amount = 20 }];
        Func<object>[] toasts =
        [
            () => new Toast { Description = "gallery.hint_1" },
            () => new Toast { Description = "gallery.hint_1", Type = ToastType.GLOW, Items = items },
            () => new ColoredToast { Description = "gallery.hint_2", ColorHex = "Negative" },
            () => new IconToast { Description = "gallery.hint_3", Icon = _portraits[0], BackgroundIconColorHex = "Gold" },
            () => new RewardToast { Description = "All yours!", Items = items },
        ];
        foreach (var (button, toast) in _toasts.Zip(toasts)) button.Subscribe(() => _toastManager.Show(toast()));

        var gear = new Gear
        {
            MainStat = new() { Statistics = Statistics.ATTACK, Value = 120 },
            AdditionalStats = [new() { Statistics = Statistics.HEALTH, ModificationType = ModificationType.FACTOR, Value = 15 }],
        };
        Func<object>[] toolTips =
        [
            () => new ToolTip2("gallery.hint_2"),
            () => new IconTooltipWithDescription("gallery.buy", "gallery.hint_3", "default_energy"),
            () => new GearTooltip(gear),
        ];
        foreach (var (button, toolTip) in _toolTips.Zip(toolTips)) button.Subscribe(() => _toolTipManager.Show(toolTip()));

        LayersGalleryPanel[] panels = [.. _portraits.Select(portrait => new LayersGalleryPanel(portrait))];
        foreach (var slot in _slots)
        {
            slot.PresenterMap.Register<LayersGalleryPanel>(new PresenterFactory<LayersGalleryPanelPresenter>(_panel, slot.Object));
            slot.InitializeWith(panels[0]);
            slot.Bind();
            slot.Activate();
        }
        foreach (var (tab, panel) in _tabs.Zip(panels))
        {
            tab.Subscribe(() => Task.WhenAll(_slots.Select(slot => slot.SwitchTo(panel))));
            _slots[0].Subscribe(shown => tab.Selected = panel.Equals(shown));
        }
    }

    async Task Ask()
    {
        var question = ConfirmWindow2.Create(_windowStack, "gallery.question", "gallery.hint_3",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Ok("global.confirm_window.ok"));
        _answer.Value = $"Answered: {await _windowStack.Ask(question)}";
    }
}
