using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: one of several things, a number, a dragon, a level.</summary>
public sealed class SelectorsGallery : Component
{
    [SceneField] GenericTabBarPresenter _tabs = null!;
    [SceneField] DropdownPresenter _sort = null!, _hour = null!;
    [SceneField] ValueSelectorPresenter _amount = null!;
    [SceneField] LevelBarPresenter[] _levels = [];
    [SceneField] DragonSlotComponentPresenter[] _dragons = [];
    [SceneField] AnimatedCircle _light = null!;
    [Inject] GameConfig _config = null!;

    protected override void Awake()
    {
        GenericTabBar tabs = null!;
        tabs = new(index => tabs.SelectTab(index), "filters.inbox.heroes", "filters.inbox.equipment", "filters.inbox.scrolls", "filters.inbox.potions");
        tabs.SetNotification(2, true);
        tabs.Buttons[3].Enabled = false;
        Bind(_tabs, tabs);

        string[] values = ["attack", "health", "defense", "speed", "accuracy"];
        _sort.Setup("gallery.sort", [.. values.Select(value => new DropdownChoice($"filters.stat.{value}"))], 1, [3]);
        _sort.SetupNotifications([2]);
        _hour.Setup("", [.. Enumerable.Range(0, 4).SelectMany(_ => values).Select(value => new DropdownChoice($"filters.stat.{value}"))], 16);
        Bind(_amount, new ValueSelector(0, 1200));

        if (_config.AscensionMaxLevelConfig.Count == 0) _config.AscensionMaxLevelConfig.Add(new() { Ascension = 3, MaxLevel = 40 });
        if (_config.CreatureUpgradeCostsConfig.CreatureUpgradeCosts.Count == 0)
            _config.CreatureUpgradeCostsConfig.CreatureUpgradeCosts.Add(new()
            {
                Ascension = 3, LevelXp = [.. Enumerable.Range(1, 40).Select(level => new UpgradeCost { Level = level, Experience = 50 * level })],
            });
        _levels[0].Setup(12, 200, 3);
        _levels[0].Refresh(15, 300, 3, isPredict: true);
        _levels[1].Setup(_config.AscensionMaxLevelConfig.GetMaxLevelForAscension(3), 0, 3);

        _light.Setup(TileColor.PURPLE);
        new Sequence().Append(_light.StartAnimation(.6f)).Append(_light.ProperAnimation()).For(this);

        DragonData.SkillData[] skills =
        [
            new() { Icon = "skill_fire_breath", Rarity = CreatureRarity.EPIC, Unlocked = true }, new() { Icon = "skill_rage", Rarity = CreatureRarity.RARE, Unlocked = true },
            new() { Icon = "skill_volcano", Rarity = CreatureRarity.LEGENDARY },
        ];
        Bind(_dragons[0], new DragonSlot(Dragon("emberwing", TileColor.RED, level: 24, stars: 3) with { DragonId = 1 }, selected: true));
        Bind(_dragons[1], new DragonSlot(Dragon("rimescale", TileColor.BLUE, level: 1, stars: 1), selected: false));

        DragonData Dragon(string name, TileColor color, int level, int stars) =>
            new() { DragonConfigId = name, AppearanceId = name, Color = color, Level = level, Stars = stars, SkillsData = skills };
    }

    static void Bind(Framework.IPresenter presenter, object model)
    {
        presenter.Initialize();
        presenter.Bind(model);
    }
}
