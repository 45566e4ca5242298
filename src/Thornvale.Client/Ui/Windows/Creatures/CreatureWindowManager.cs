using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>
/// Opens the window that tells all about somebody, whatever record the caller has. Of others it shows no more than a player may know.
/// A record that is not there opens nothing.
/// </summary>
public sealed partial class CreatureWindowManager(WindowStack windowStack, ToolTipManager2 toolTipManager, GameConfig config, Gamestate gamestate,
    CreatureSkills skills, CreatureStats stats, DragonsService dragons, ActiveFeaturesService switches, GuildsService guilds, AnalyticsManager analytics,
    IAssets assets)
{
    // The player's own heroes

    public Task OpenPlayerHeroWindow(int heroId, string fromLocation) => OpenPlayerHeroWindow(gamestate.HeroCollection.GetItem(heroId), fromLocation);

    public Task OpenPlayerHeroWindow(Creature? hero, string fromLocation) => hero == null ? Task.CompletedTask
        : OpenOwnHero(hero, GearOf(hero.Equipment), fromLocation);

    public Task OpenHeroSharedOnChatWindow(Creature? hero, SharedHeroGear gear, string fromLocation) => hero == null ? Task.CompletedTask
        : OpenOwnHero(hero, [gear.Weapon, gear.Head, gear.Gloves, gear.OffHand, gear.Armor, gear.Shoes], fromLocation);

    Task OpenOwnHero(Creature hero, Gear?[] equipment, string fromLocation) => Open(new(windowStack, toolTipManager)
    {
        Details = Describe(hero), Stats = stats.Of(hero, full: true), Skills = skills.Of(hero, showLevels: true), Equipment = equipment,
    }, new(fromLocation, hero.CreatureConfigId, hero.Id, CreatureWindowOwnership.HERO));

    // Other players' heroes: who they are and what they can do

    public Task OpenPvpEnemyHeroWindow(SimpleHero? enemy, string fromLocation) =>
        OpenForeignHero(enemy, fromLocation, CreatureWindowView.Nobody, CreatureWindowOwnership.ENEMY);
    public Task OpenGuildMemberHeroWindow(SimpleHero? hero, string fromLocation) =>
        OpenForeignHero(hero, fromLocation, hero?.Id ?? 0, CreatureWindowOwnership.HERO);
    public Task OpenGuildMemberHeroWindow(HeroDescription hero, string fromLocation) => OpenGuildMemberHeroWindow(new SimpleHero
    {
        Id = hero.HeroId, CreatureConfigId = hero.CreatureConfig,
        Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars,
    }, fromLocation);
    public Task OpenChatHeroWindow(SimpleHero? hero, string fromLocation) => OpenForeignHero(hero, fromLocation, hero?.Id ?? 0, CreatureWindowOwnership.NONE);

    Task OpenForeignHero(SimpleHero? hero, string fromLocation, int id, string ownership) => Find(hero?.CreatureConfigId) is not { } creature ? Task.CompletedTask
        : Open(new(windowStack, toolTipManager) { Details = Describe(hero!, creature), Skills = skills.Of(creature, hero!.Relic) },
            new(fromLocation, creature.CreatureConfigId, id, ownership));

    // Guild wars

    /// <summary>Others of his guild see what he wears only with a rank that allows it.</summary>
    /// <param name="useWarData">As he went to war, and not as he is now.</param>
    public Task OpenGuildWarHeroWindow(int ownerId, GuildWarHero hero, bool useWarData, string fromLocation)
    {
        var isOwn = guilds.IsCurrentUser(ownerId);
        if (isOwn && !useWarData) return OpenPlayerHeroWindow(hero.Id, fromLocation);
        return isOwn || guilds.IsMemberExist(ownerId) && guilds.IsActionPossible(GuildAction.VIEW_ALL_MEMBERS_EQUIPMENT)
            ? OpenGuildWarHeroDetailedWindow(hero, fromLocation) : OpenGuildWarHeroBasicWindow(hero, fromLocation);
    }

    /// <summary>With all that the war knows of the hero.</summary>
    public Task OpenGuildWarHeroDetailedWindow(GuildWarHero hero, string fromLocation) => Find(hero.CreatureConfigId) is not { } creature ? Task.CompletedTask
        : Open(new(windowStack, toolTipManager)
        {
            Details = Describe(hero, creature), Stats = hero.CreatureData is { } data ? stats.Of(data) : [],
            Skills = skills.Of(hero, creature), Equipment = GearOf(hero.Equipment),
        }, new(fromLocation, creature.CreatureConfigId, CreatureWindowView.Nobody, CreatureWindowOwnership.NONE));

    public Task OpenGuildWarHeroBasicWindow(GuildWarHero hero, string fromLocation) =>
        OpenForeignHero(hero, fromLocation, CreatureWindowView.Nobody, CreatureWindowOwnership.NONE);

    // Enemies, and heroes that nobody has yet

    public Task OpenGuildTitanWindow(Creature? titan) => titan == null ? Task.CompletedTask : windowStack.Push(Enemy(titan));

    public Task OpenBasicEnemyWindow(Creature? creature, string fromLocation) => creature == null ? Task.CompletedTask
        : Open(Enemy(creature), new(fromLocation, creature.CreatureConfigId, CreatureWindowView.Nobody, CreatureWindowOwnership.ENEMY));

    CreatureWindow Enemy(Creature creature) => new(windowStack, toolTipManager)
    {
        CreatureType = CreatureType.ENEMY, Details = Describe(creature), Stats = stats.Of(creature, full: false), Skills = skills.Of(creature, showLevels: false),
    };

    public Task OpenBasicHeroWindow(string? creatureConfigId, string fromLocation) => OpenBasicHeroWindow(Find(creatureConfigId), fromLocation);
    public Task OpenBasicHeroWindow(CreatureConfig? creature, string fromLocation) => creature == null ? Task.CompletedTask
        : Open(Hero(creature), new(fromLocation, creature.CreatureConfigId, CreatureWindowView.Nobody, CreatureWindowOwnership.NONE));

    /// <returns>OPTION_2 when the player wants to buy; the caller does it.</returns>
    public Task<ConfirmWindow2.ActionType> OpenBuyHeroWindow(string creatureConfigId, ButtonConfig confirmButton, ButtonConfig cancelButton, string fromLocation,
        IComponentRefresher? componentRefresher = null)
    {
        var creature = Find(creatureConfigId) ?? throw new KeyNotFoundException("Missing config for: " + creatureConfigId);
        var window = Hero(creature, new(confirmButton, cancelButton, componentRefresher));
        Watch(window, new(fromLocation, creatureConfigId, CreatureWindowView.Nobody, CreatureWindowOwnership.NONE));
        return windowStack.Ask(window);
    }

    CreatureWindow Hero(CreatureConfig creature, CreatureOffer? offer = null) => new(windowStack, toolTipManager)
    {
        Details = Describe(creature), Stats = stats.Of(creature), Skills = skills.Of(creature), Offer = offer,
    };

    // Dragons

    public Task OpenDragonDetailsWindow(DragonData dragon)
    {
        if (dragon.Invalid) return Task.CompletedTask;
        analytics.Send(analytics.GameEvents.OpenDragonInfo(dragon));
        var name = Services.Localization.LocalizationHelper.DragonNameShort(dragon.DragonConfigId!);
        return windowStack.Push(new CreatureWindow(windowStack, toolTipManager)
        {
            CreatureType = CreatureType.DRAGON, Stats = CreatureStats.Of(dragon), Skills = CreatureSkills.Of(dragon),
            Details = new(DragonLook.Find(assets, dragon), name, dragon.Color, CreatureRarity.LEGENDARY)
            {
                Level = dragon.Level, Ascension = dragon.Stars,
            },
        });
    }

    /// <summary>A dragon that can be won, at its first level.</summary>
    public Task OpenDragonDetailsWindow(string dragonConfigId) => OpenDragonDetailsWindow(dragons.BuildDragon(dragonConfigId, 1));

    // What windows show

    CreatureConfig? Find(string? creatureConfigId) => config.CreaturesConfig.GetCreatureConfig(creatureConfigId);

    Task Open(CreatureWindow window, CreatureWindowView view)
    {
        Watch(window, view);
        return windowStack.Push(window);
    }

    void Watch(CreatureWindow window, CreatureWindowView view) => window.OnTabChange += tab =>
        analytics.Send(analytics.GamePreparationEvents.OpenCreatureWindow(view.Location, view.CreatureConfigId, view.HeroId, view.Ownership, tab.ToString()));

    CreatureDetails Describe(Creature creature, bool isDead = false)
    {
        var known = Find(creature.CreatureConfigId);
        string appearance = known is { AppearanceId.Length: > 0 } ? known.AppearanceId : creature.AppearanceId;
        return Describe(appearance, creature.CreatureConfigId, known?.Color ?? creature.Color, known?.Rarity ?? creature.Rarity, creature.Relic) with
        {
            Class = known?.Class ?? creature.Class,
            Faction = known?.Faction ?? default,
            Level = creature.Level,
            Ascension = creature.Ascension,
            Awakening = creature.Awakening,
            BloodStars = creature.BloodStars,
            IsDead = isDead,
        };
    }

    CreatureDetails Describe(SimpleHero hero, CreatureConfig creature) => Describe(creature) with
    {
        Level = hero.Level,
        Ascension = hero.Ascension,
        Awakening = hero.Awakening,
        BloodStars = hero.BloodStars,
        Relic = hero.Relic == null ? null : config.GetRelicData(hero.Relic.ConfigId, hero.Relic.Level),
    };

    CreatureDetails Describe(CreatureConfig creature) => Describe(creature.AppearanceId, creature.CreatureConfigId, creature.Color, creature.Rarity, null) with
    {
        Class = creature.Class,
        Faction = creature.Faction,
        Ascension = creature.BaseAscension,
    };

    CreatureDetails Describe(string appearanceId, string configId, TileColor color, CreatureRarity rarity, CreatureRelic? relic) =>
        new(appearanceId, Services.Localization.LocalizationHelper.CreatureName(configId), color, rarity)
        {
            Relic = relic == null ? null : config.GetRelicData(relic.ConfigId, relic.Level),
        };

    Gear?[] GearOf(Equipment worn) =>
        [.. new[] { worn.Weapon, worn.Head, worn.Gloves, worn.OffHand, worn.Armor, worn.Shoes }.Select(gamestate.GearCollection.GetItem)];

    Gear?[] GearOf(GuildWarHeroEquipment? worn) =>
        [.. new[] { worn?.Weapon, worn?.Head, worn?.Gloves, worn?.OffHand, worn?.Armor, worn?.Shoes }
            .Select(gear => gear == null ? null : gear.ToGear(config.GearConfig.GetGearSetModification(gear.ConfigId) ?? new()))];
}
