using Newtonsoft.Json.Linq;
using Thornvale.Combat.Engine;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Server.World;

/// <summary>
/// The world that the local server comes with, read from its data files. Records that nothing makes shorter stand in "tables" as they are; creatures, skills,
/// effects, equipment and regions have short forms of their own, which readers turn into records.
/// </summary>
public sealed class SampleWorld
{
    /// <summary>Each difficulty raises the titans by so many levels.</summary>
    const int TitanLevels = 15;

    static readonly (string List, string Folder, CreatureSize Size)[] Groups =
    [
        ("heroes", "heroes", CreatureSize.NORMAL),
        ("enemies", "enemies", CreatureSize.NORMAL),
        ("semiBosses", "bosses", CreatureSize.SEMI_BOSS),
        ("bosses", "bosses", CreatureSize.BOSS),
        ("titans", "bosses", CreatureSize.TITAN),
    ];

    readonly WorldFiles _files;
    readonly WorldTexts _texts;
    readonly SkillReader _skills;
    readonly PassiveReader _passives;
    readonly SkillLevels _levels;
    readonly Economy _economy;
    readonly Dictionary<string, List<BattleSpecialRule>> _battleRules = [];

    SampleWorld(string folder, DateTimeOffset today)
    {
        _files = new WorldFiles(folder);
        _economy = WorldFiles.Create<Economy>(_files.Read("economy.json"));
        _texts = new WorldTexts(Config, _files);
        _levels = new SkillLevels(Config.SkillsLevelsConfig, _texts);
        _skills = new SkillReader(Config.SkillsConfig);
        _passives = new PassiveReader(Config.PassiveAbilitiesConfig, Config.CreatureMods, _skills);
        var profiles = WorldFiles.Create<Profiles>(_files.Read("profiles.json"));
        foreach (var (_, tables) in _files.ReadFolder("tables"))
            WorldFiles.Populate(tables, Config);
        ProgressReader.AddHeroes(Config);
        ProgressReader.AddRelicPrices(Config);
        AddEffects();
        AddCreatures(profiles);
        AddEquipment();
        var trees = new SkillTreeReader(_passives, _texts).Read(_files.Read("trees/trees.json"));
        AddItems(today);
        AddWar();
        AddArena();
        MixerReader.Read(_files.Read("mixers.json"), Config.MixersConfig);
        AddRegions();
        TavernReader.Read(_files.Read("tavern/missions.json"), Config);
        LobbyReader.Read(_files.Read("lobby.json"), Config.LobbyMapConfig);
        LibraryReader.Read(_files.Read("help/library.json"), Config.LibraryCategoriesSectionsConfig);
        AddTitanBattles();
        PathReader.Read(WorldFiles.Create<PathPlan>(_files.Read("days/path.json")), Config);
        ChallengesReader.Read(WorldFiles.Create<ChallengesReader.File>(_files.Read("days/challenges.json")), Config);
        PassReader.Read(WorldFiles.Create<PassReader.File>(_files.Read("days/pass.json")), Config);

        var events = new EventReader(Config, new(Config), _passives, _battleRules, _economy.Finds).Read(_files.Read("days/events.json"));
        Config.BattleActionsConfig.Configs.FindAll(battle => battle.BattleType is BattleType.HEX_MAP or BattleType.DUNGEON or BattleType.EVENT).ForEach(StarTimes.Set);

        Creatures = new CreatureBuilder(Config, profiles);
        Battles = new BattleBuilder(Config, Creatures);
        Battlefields = new BattlefieldFactory(Config, new SampleRoster(Config));
        Content = new WorldContent(Config, new(_files.Languages(), _texts.Read, _files.HashOfTexts))
        {
            Switches = Switches.Read(_files.Read("switches.json")),
            Economy = _economy,
            BattleRules = _battleRules,
            SkillTrees = trees,
            Markets = ReadMarkets(),
            CustomMarket = WorldFiles.Create<CustomMarketPlan>(_files.Read("custom_market.json")),
            SummonWeek = WorldFiles.Create<SummonWeek>(_files.Read("summoning/week.json")),
            Offers = OfferReader.Read(_files.ReadFolder("offers")),
            Company = WorldFiles.Create<CompanyPlan>(_files.Read("company.json")),
            Missions = WorldFiles.Create<MissionsPlan>(_files.Read("days/missions.json")),
            Events = events,
            Calendars = WorldFiles.Create<CalendarsPlan>(_files.Read("days/calendars.json")),
            Codes = WorldFiles.Create<Dictionary<string, CodePlan>>(_files.Read("days/codes.json")),
            FirstBattle = WorldFiles.Create<FirstBattle>(_files.Read("first_battle.json")),
            Creatures = Creatures,
        };
    }

    /// <summary>What a server serves.</summary>
    public WorldContent Content { get; }

    public GameConfig Config { get; } = new();
    /// <summary>Only heroes can lead.</summary>
    public IEnumerable<CreatureConfig> Heroes => Config.CreaturesConfig.Creatures.Where(creature => creature.LeaderSkillConfigId.Length > 0);
    public CreatureBuilder Creatures { get; }
    public BattleBuilder Battles { get; }
    /// <summary>Where what <see cref="Battles"/> puts together is fought.</summary>
    public BattlefieldFactory Battlefields { get; }

    public Translations Translations => Content.Translations;

    /// <param name="folder">The folder of the data files; by default the one beside the program.</param>
    /// <param name="today">In the game. Some of the world rests in other months.</param>
    public static SampleWorld Load(string? folder = null, DateTimeOffset? today = null) =>
        new(folder ?? Path.Combine(AppContext.BaseDirectory, "World"), today ?? TimeProvider.System.GetUtcNow());

    Dictionary<string, MarketPlan> ReadMarkets()
    {
        var markets = WorldFiles.Create<Dictionary<string, MarketPlan>>(_files.Read("markets.json"));
        foreach (var id in markets.Keys) Markets.NewsOf(id); // or nobody would hear of its goods
        return markets;
    }

    void AddEffects()
    {
        ForEach("effects", (id, effect) =>
        {
            _texts.Learn($"effect_{id}", effect);
            var record = new JObject(effect) { ["TimedEffectId"] = id, ["TimedEffectIcon"] = $"effect_{effect["icon"] ?? id}" };
            record.Remove("icon");
            // The category selects the class and is looked up by its exact name.
            record["Category"] = record["category"];
            record.Remove("category");
            Config.TimedEffectsConfig.TimedEffects.Add(WorldFiles.Create<TimedEffectConfig>(record));
        });
    }

    void AddCreatures(Profiles profiles)
    {
        var creatures = new CreatureReader(Config, profiles, _skills, _passives, _levels);
        var dragons = new DragonReader(Config.DragonsConfig, _skills, _passives, _levels);
        var roster = _files.Read("roster.json");
        foreach (var (list, folder, size) in Groups)
        {
            foreach (var entry in Introduce(roster, list))
                creatures.Add(entry, _files.Read($"{folder}/{entry["id"]}.json"), size, isHero: list == "heroes");
        }
        foreach (var entry in Introduce(roster, "dragons"))
            dragons.Add(entry, _files.Read($"dragons/{entry["id"]}.json"));
    }

    IEnumerable<JObject> Introduce(JObject roster, string list)
    {
        foreach (var entry in roster[list]!.Cast<JObject>())
        {
            _texts.Introduce((string)entry["id"]!);
            yield return entry;
        }
    }

    void AddEquipment()
    {
        var equipment = new EquipmentReader(Config, _skills, _passives, _levels);
        ForEach("boosters", equipment.AddBooster);
        ForEach("relics", equipment.AddRelic);
        ProgressReader.AddGearStatistics(Config, _files.Read("gear/statistics.json").ToObject<Dictionary<Statistics, int[]>>()!);
        foreach (var (id, set) in _files.Read("gear/sets.json"))
            equipment.AddGearSet(id, (JObject)set!);
        foreach (var (creatureClass, weights) in _files.Read("gear/classes.json").ToObject<Dictionary<CreatureClass, Dictionary<Statistics, float>>>()!)
            equipment.AddClass(creatureClass, weights);
    }

    void AddItems(DateTimeOffset today)
    {
        var items = new ItemReader(Config);
        foreach (var (_, file) in _files.ReadFolder("items"))
            items.Add(file);
        items.AddFromTables(Heroes, FusionReader.Read(_files.Read("summoning/fusions.json"), Config.RecipesConfig, today.UtcDateTime));
    }

    /// <summary>War machines work like potions, but are no item of any player.</summary>
    void AddWar()
    {
        var equipment = new EquipmentReader(Config, _skills, _passives, _levels);
        foreach (var (id, machine) in _files.Read("war/machines.json"))
            equipment.AddBooster(id, (JObject)machine!);
        foreach (var (id, trap) in _files.Read("war/traps.json"))
        {
            _texts.Learn(id, (JObject)trap!);
            _passives.Add(WarTraps.AbilityOf(id, Config), (JObject)trap!, TileColor.NEUTRAL);
        }
    }

    void AddArena()
    {
        var abilities = _files.Read("arena.json");
        foreach (var (id, ability) in abilities) _passives.Add(id, (JObject)ability!, TileColor.NEUTRAL);
        _battleRules[GameWorld.Arena] = [.. CompetitionReader.Rules([.. abilities.Properties().Select(ability => ability.Name)], turns: 0)];
    }

    /// <summary>The number before a region's name gives its place in the campaign.</summary>
    void AddRegions()
    {
        var reader = new RegionReader(Config);
        var regions = _files.ReadFolder("regions").Select(file => (Id: file.Name[(file.Name.IndexOf('_') + 1)..], file.Content)).ToArray();
        for (var place = 0; place < regions.Length; place++)
            reader.Add(place + 1, regions[place].Id, regions[place].Content, place + 1 < regions.Length ? regions[place + 1].Id : null);
        var dungeons = new DungeonReader(Config, reader);
        foreach (var (id, dungeon) in _files.Read("dungeons.json"))
            dungeons.Add(id, (JObject)dungeon!, _economy.Finds[id]);
        var competitions = new CompetitionReader(Config, reader, _passives, _battleRules);
        foreach (var (id, competition) in _files.Read("competitions.json"))
            competitions.Add(id, (JObject)competition!);
    }

    /// <summary>Each titan waits alone, in every difficulty.</summary>
    void AddTitanBattles()
    {
        foreach (var titan in Config.CreaturesConfig.Creatures.Where(creature => creature.Size == CreatureSize.TITAN))
        {
            foreach (var difficulty in RegionReader.Difficulties)
            {
                Config.BattleActionsConfig.Configs.Add(new BattleConfig
                {
                    BattleKey = new BattleKey { Id = titan.CreatureConfigId, Difficulty = difficulty },
                    BattleType = BattleType.TITAN,
                    BattlefieldName = "titan",
                    Cost = new ItemCost { Name = "titan_key", Amount = 1 },
                    Revive = new Price(0, "gold"),
                    Waves = [new BattleConfig.WaveConfig { Enemies = [CreatureBuilder.Describe(titan, TitanLevels * (int)difficulty)] }],
                });
            }
        }
    }

    void ForEach(string folder, Action<string, JObject> add)
    {
        foreach (var (_, file) in _files.ReadFolder(folder))
        {
            foreach (var (id, content) in file)
                add(id, (JObject)content!);
        }
    }
}
