using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>
/// The world that the local server comes with, read from its data files. Records that nothing makes shorter stand in "tables" as they are; creatures, skills, effects and
/// regions have short forms of their own, which readers turn into records.
/// </summary>
public sealed class SampleWorld
{
    readonly WorldFiles _files;
    readonly WorldTexts _texts;

    SampleWorld(string folder)
    {
        _files = new WorldFiles(folder);
        _texts = new WorldTexts(Config, _files);
        foreach (var (_, tables) in _files.ReadFolder("tables"))
            WorldFiles.Populate(tables, Config);
        var skills = new SkillReader(Config.SkillsConfig);
        var passives = new PassiveReader(Config.PassiveAbilitiesConfig, Config.CreatureMods, skills);
        AddEffects();
        var profiles = WorldFiles.Create<Profiles>(_files.Read("profiles.json"));
        AddCreatures(new CreatureReader(Config, profiles, skills, passives, _texts));
        AddRegions(new RegionReader(Config));
        AddTitanBattles();
        Creatures = new CreatureBuilder(Config, profiles);
        Battles = new BattleBuilder(Config, Creatures);
        Translations = _files.Languages().ToDictionary(language => language, _texts.Read);
    }

    public GameConfig Config { get; } = new();
    public CreatureBuilder Creatures { get; }
    public BattleBuilder Battles { get; }

    /// <summary>The texts of each language that the files speak, by key.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Translations { get; }

    /// <param name="folder">The folder of the data files; by default the one beside the program.</param>
    public static SampleWorld Load(string? folder = null) => new(folder ?? Path.Combine(AppContext.BaseDirectory, "World"));


    void AddEffects()
    {
        foreach (var (_, effects) in _files.ReadFolder("effects"))
        {
            foreach (var (id, value) in effects)
            {
                var effect = (JObject)value!;
                _texts.Learn(id, effect);
                var record = new JObject(effect) { ["TimedEffectId"] = id, ["TimedEffectIcon"] = $"effect_{effect["icon"] ?? id}" };
                record.Remove("icon");
                // The category selects the class and is looked up by its exact name.
                record["Category"] = record["category"];
                record.Remove("category");
                Config.TimedEffectsConfig.TimedEffects.Add(WorldFiles.Create<TimedEffectConfig>(record));
            }
        }
    }

    /// <summary>Every creature of the roster that has a file.</summary>
    void AddCreatures(CreatureReader creatures)
    {
        var roster = _files.Read("roster.json");
        foreach (var (list, folder, size) in Groups)
        {
            var files = _files.ReadFolder(folder).ToDictionary(file => file.Name, file => file.Content);
            foreach (var entry in roster[list]!.Cast<JObject>())
            {
                if (files.TryGetValue((string)entry["id"]!, out var file))
                    creatures.Add(entry, file, size, isHero: list == "heroes");
            }
        }
    }

    /// <summary>The number before a region's name gives its place in the campaign.</summary>
    void AddRegions(RegionReader reader)
    {
        var regions = _files.ReadFolder("regions").Select(file => (Id: file.Name[(file.Name.IndexOf('_') + 1)..], file.Content)).ToArray();
        for (var place = 0; place < regions.Length; place++)
            reader.Add(regions[place].Id, regions[place].Content, place + 1 < regions.Length ? regions[place + 1].Id : null);
    }

    /// <summary>Each titan waits alone, in every difficulty.</summary>
    void AddTitanBattles()
    {
        foreach (var titan in Config.CreaturesConfig.Creatures.Where(creature => creature.Size == CreatureSize.TITAN))
        {
            foreach (var difficulty in (Difficulty[])[Difficulty.NORMAL, Difficulty.HARD, Difficulty.BRUTAL, Difficulty.INFERNO])
            {
                var level = TitanLevels * (int)difficulty;
                Config.BattleActionsConfig.Configs.Add(new BattleConfig
                {
                    BattleKey = new BattleKey { Id = titan.CreatureConfigId, Difficulty = difficulty },
                    BattleType = BattleType.TITAN,
                    BattlefieldName = "titan",
                    Cost = new ItemCost { Name = "titan_key", Amount = 1 },
                    Waves =
                    [
                        new BattleConfig.WaveConfig
                        {
                            Enemies =
                            [
                                new CreatureDescription
                                {
                                    CreatureConfigId = titan.CreatureConfigId, AppearanceId = titan.AppearanceId, Color = titan.Color, Rarity = titan.Rarity,
                                    Size = titan.Size, Level = level, Ascension = CreatureBuilder.AscensionFor(level),
                                },
                            ],
                        },
                    ],
                });
            }
        }
    }

    const int TitanLevels = 15;

    static readonly (string List, string Folder, CreatureSize Size)[] Groups =
    [
        ("heroes", "heroes", CreatureSize.NORMAL),
        ("enemies", "enemies", CreatureSize.NORMAL),
        ("semiBosses", "bosses", CreatureSize.SEMI_BOSS),
        ("bosses", "bosses", CreatureSize.BOSS),
        ("titans", "bosses", CreatureSize.TITAN),
    ];
}
