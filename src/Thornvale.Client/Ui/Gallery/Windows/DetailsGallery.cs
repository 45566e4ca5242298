using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: the window that tells about a thing, and what it can hold.</summary>
public sealed class DetailsGallery : Component
{
    [SceneField] ActionButton _gear = null!, _relic = null!, _chest = null!;
    [Inject] WindowStack _windowStack = null!;

    protected override void Awake()
    {
        var gear = new DetailCard("gallery.skill")
        {
            Look = new("flame_amulet", CreatureRarity.EPIC) { Stars = "5", Amount = "+9" }, Note = "Epic · Flame",
            Description = "4 pieces: hits from the board do 15% more damage.",
            Values = [new("gear.upgrade_panel.main_stat.atk", "44%", IsMain: true), new("gear.upgrade_panel.main_stat.spd", "14"), new("gear.upgrade_panel.main_stat.acc", "8%")],
        };
        var relic = new DetailCard("gallery.passive")
        {
            Look = new("relic_crystal", CreatureRarity.LEGENDARY), Note = "Legendary · Warrior",
            Levels = [new(1, "Heals 3% of all damage done.", true), new(2, "Heals 5% of all damage done.", true), new(3, "Heals 8% of all damage done.", false)],
        };
        RewardItem[] prizes = [new() { Name = "coin", Amount = 2000 }, new() { Name = "gold", Amount = 20 }, new() { Name = "energy", Amount = 60 }];
        _gear.Subscribe(() => Show(gear, ButtonConfigHelper.Default("gear.tooltip.save_button"), ButtonConfigHelper.BuySoft(1200, "gear.tooltip.sell_button")));
        _relic.Subscribe(() => Show(relic, ButtonConfigHelper.Default("global.buttons.close")));
        _chest.Subscribe(() => Show(new("gallery.skill") { Look = new("item_chest_epic_icon", CreatureRarity.EPIC), Description = "It hums.", Contents = prizes }));
        Show(gear, ButtonConfigHelper.Default("gear.tooltip.save_button"), ButtonConfigHelper.BuySoft(1200, "gear.tooltip.sell_button"));
    }

    void Show(DetailCard card, ButtonConfig? left = null, ButtonConfig? right = null) =>
        _windowStack.Push(new GenericContentWindow(_windowStack) { Title = "tooltip.gear.label", Content = card, Option1 = left, Option2 = right }).Forget();
}
