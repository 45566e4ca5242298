using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: the window that tells about a thing, and what it can hold.</summary>
public sealed class DetailsGallery : Component
{
    [SceneField] ActionButton _gear = null!, _relic = null!, _chest = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] WindowStack _windowStack = null!;

    protected override void Awake()
    {
        var gear = new DetailCard("gear.off_hand.name")
        {
            Look = new("flame_amulet", CreatureRarity.EPIC) { Stars = "5", Amount = "+9" }, Note = _texts.GetText("gear.set.flame.name"),
            Description = _texts.GetText("gallery.hint_2"),
            Values = [new("gear.upgrade_panel.main_stat.atk", "44%", IsMain: true), new("gear.upgrade_panel.main_stat.spd", "14"), new("gear.upgrade_panel.main_stat.acc", "8%")],
        };
        var relic = new DetailCard("gallery.passive")
        {
            Look = new("relic_crystal", CreatureRarity.LEGENDARY), Note = _texts.GetText("relic.no_restrictions"),
            Levels = [.. Enumerable.Range(1, 3).Select(level => new DetailLevel(level, _texts.GetText("gallery.passive_text"), level < 3))],
        };
        RewardItem[] prizes = [new() { Name = "coin", Amount = 2000 }, new() { Name = "gold", Amount = 20 }, new() { Name = "default_energy", Amount = 60 }];
        _gear.Subscribe(() => Show(gear, ButtonConfigHelper.Default("gear.tooltip.save_button"), ButtonConfigHelper.BuySoft(1200, "gear.tooltip.sell_button")));
        _relic.Subscribe(() => Show(relic, ButtonConfigHelper.Default("global.buttons.close")));
        _chest.Subscribe(() => Show(new("tooltip.chest.label") { Look = new("item_chest_epic_icon", CreatureRarity.EPIC), Contents = prizes }));
        Show(gear, ButtonConfigHelper.Default("gear.tooltip.save_button"), ButtonConfigHelper.BuySoft(1200, "gear.tooltip.sell_button"));
    }

    void Show(DetailCard card, ButtonConfig? left = null, ButtonConfig? right = null) =>
        _windowStack.Push(new GenericContentWindow(_windowStack) { Title = "tooltip.gear.label", Content = card, Option1 = left, Option2 = right }).Forget();
}
