using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Battles;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Server.World;

/// <summary>
/// Makes a region's map and battles. The map is drawn in letters, the top row first, and every other row is shifted by half a tile. Digits are the battles in
/// their order, the other signs stand for what <c>places</c> says of them.
/// </summary>
sealed class RegionReader(GameConfig config)
{
    const int StarsPerBattle = 3;
    const int StarTiers = 3;

    /// <summary>The level at which the last region ends. A later difficulty begins where the one before it ended, and leads so much further.</summary>
    const int LastLevel = 131, LevelsPerDifficulty = 45;

    /// <summary>Of the last region. In a later difficulty the chests go on from there.</summary>
    const int LastPlace = 12;

    /// <summary>The gems of the three chests for stars.</summary>
    static readonly int[] ChestGems = [25, 50, 75];
    public static readonly Difficulty[] Difficulties = [Difficulty.NORMAL, Difficulty.HARD, Difficulty.BRUTAL, Difficulty.INFERNO];

    /// <summary>From a tile to its neighbours: beside it, above it and below it.</summary>
    public static readonly Axial[] Directions = [new(1, 0), new(-1, 0), new(0, 1), new(1, 1), new(0, -1), new(-1, -1)];

    static readonly Dictionary<char, (string Picture, Field Type)> Legend = new()
    {
        ['.'] = ("ground", Field.Impassable),
        [','] = ("ground_2", Field.Impassable),
        ['t'] = ("tree", Field.Impassable),
        ['T'] = ("trees", Field.Impassable),
        ['r'] = ("rocks", Field.Impassable),
        ['l'] = ("land", Field.Impassable),
        ['L'] = ("land_2", Field.Impassable),
        ['S'] = ("special", Field.Impassable),
        ['~'] = ("water", Field.Impassable),
        ['='] = ("road", Field.Empty),
    };

    /// <param name="place">In the campaign, from 1.</param>
    public void Add(int place, string mapId, JObject json, string? nextMapId)
    {
        var region = WorldFiles.Create<RegionFile>(json);
        region.Place = place;
        config.RegionsMapConfig.AddRegion(new RegionConfig
        {
            MapId = mapId,
            GearSets = region.GearSets,
            UnlockPrice = new Price(0, "coin"),
        });
        var map = new JObject
        {
            ["Id"] = mapId,
            ["MapType"] = nameof(MapType.CAMPAIGN),
            ["TiersCount"] = StarTiers,
            ["MaxStarsPerBattleCount"] = StarsPerBattle,
            ["StartingHexName"] = NameOf(mapId, '1', region),
            ["AvailableInDifficulties"] = new JArray(Difficulties.Select(difficulty => difficulty.ToString())),
            ["Directions"] = JArray.FromObject(Directions),
        };
        var record = WorldFiles.Create<HexMapConfig>(map);
        record.Tiles.AddRange(ReadTiles(mapId, region, nextMapId));
        config.HexMapsConfig.HexMaps.Add(record);
        foreach (var difficulty in Difficulties)
        {
            for (var number = 1; number <= region.Battles.Length; number++)
                config.BattleActionsConfig.Configs.Add(CreateBattle(mapId, region, number, difficulty));
            config.StarsProgressConfig.Maps.Add(CreateStars(mapId, region, difficulty));
        }
    }

    IEnumerable<HexMapTileConfig> ReadTiles(string mapId, RegionFile region, string? nextMapId) =>
        ReadMap(region.Map).Select(place => CreateTile(mapId, region, place.Sign, place.Axial, nextMapId));

    /// <summary>Where each sign of a drawing stands.</summary>
    public static IEnumerable<(char Sign, Axial Axial)> ReadMap(string[] map)
    {
        for (var line = 0; line < map.Length; line++)
        {
            var row = map.Length - 1 - line;
            foreach (var (column, sign) in map[line].Replace(" ", "").Index()) yield return (sign, new(column + (row + 1) / 2, row));
        }
    }

    HexMapTileConfig CreateTile(string mapId, RegionFile region, char sign, Axial axial, string? nextMapId)
    {
        if (Legend.TryGetValue(sign, out var land))
            return new HexMapTileConfig { Name = $"{mapId}_land_{axial.Q}_{axial.R}", Axial = axial, Type = land.Type, Sprite = $"{mapId}_{land.Picture}" };
        var tile = new HexMapTileConfig { Name = NameOf(mapId, sign, region), Axial = axial, Sprite = $"{mapId}_road" };
        if (region.Place == 1) tile.Tags.Add(TileTags.Hand);
        tile.Tags.AddRange(region.Places.GetValueOrDefault(sign)?.Tags ?? []);
        if (char.IsAsciiDigit(sign))
        {
            tile.Type = Field.Battle;
            tile.ActionId = BattleId(region, sign - '0');
            tile.Details.Add(new HexMapTileDetailConfig { Sprite = sign - '0' == region.Battles.Length ? "map_boss" : "map_battle" });
            return tile;
        }
        var place = region.Places.GetValueOrDefault(sign) ?? throw new InvalidDataException($"The map of {mapId} has a sign that nothing explains: {sign}");
        tile.Details.Add(new HexMapTileDetailConfig { Sprite = $"map_{place.Picture}" });
        if (place.Gives != null)
        {
            tile.ActionId = tile.Name;
            config.PickItemHexActionsConfig.Add(new HexTilePickItemActionConfig { Id = tile.Name, GameItemName = place.Gives, Amount = place.Amount });
        }
        else if (place.IsExit)
        {
            tile.Type = nextMapId == null ? Field.Empty : Field.OpenRegion;
            tile.ActionId = nextMapId ?? TileTags.ContentFinished;
        }
        else
        {
            tile.Type = Field.UnlockContent;
        }
        return tile;
    }

    static string NameOf(string mapId, char sign, RegionFile region) =>
        region.Names.GetValueOrDefault(sign) ?? (char.IsAsciiDigit(sign) ? $"{mapId}_{sign}" : $"{mapId}_{region.Places[sign].Picture}_{(int)sign}");

    /// <summary>Screens read the battle's number behind the point.</summary>
    static string BattleId(RegionFile region, int number) => $"battle{region.Place:00}.{number}";

    BattleConfig CreateBattle(string mapId, RegionFile region, int number, Difficulty difficulty)
    {
        var last = number == region.Battles.Length;
        var level = LevelIn(difficulty, region.Levels[0] + (region.Levels[1] - region.Levels[0]) * (number - 1) / (region.Battles.Length - 1));
        var waves = region.Battles[number - 1].Split('|');
        var gearStars = Math.Min(5, 1 + level / 45);
        string[] rewards = ["coin", .. FindGear(region.GearSets, number), region.Scroll, Spoils.ScrollShards];
        return new BattleConfig
        {
            BattleKey = new BattleKey { Id = BattleId(region, number), Difficulty = difficulty },
            BattleType = BattleType.HEX_MAP,
            BattlefieldName = mapId,
            Cost = new ItemCost { Name = "default_energy", Amount = 3 + (int)difficulty },
            Revive = new Price(20 * (int)difficulty, "gold"),
            OptimalMoveChance = Math.Min(1, 0.45f + 0.15f * (int)difficulty),
            Tags = last ? [BattleHexTag.UnlockRegion] : number == region.GrindFrom ? [BattleHexTag.UnlockGrind] : [],
            Waves = [.. waves.Select(wave => new BattleConfig.WaveConfig { Enemies = [.. ReadWave(wave, level)] })],
            PotentialRewards = [.. rewards],
            DetailedPotentialRewards = [.. rewards.Select(name => new RewardItem { Name = name, Amount = 1 })],
            GearStars = new GearBoundaryStars { Min = gearStars, Max = gearStars + 1 },
        };
    }

    static int LevelIn(Difficulty difficulty, int level) =>
        difficulty == Difficulty.NORMAL ? level : LastLevel + LevelsPerDifficulty * (difficulty - Difficulty.HARD) + LevelsPerDifficulty * level / LastLevel;

    /// <summary>Each battle has a slot of gear of its own, so that whoever misses a piece knows where to go. The boss has all of them.</summary>
    public IEnumerable<string> FindGear(string[] sets, int number)
    {
        foreach (var set in sets)
        {
            var pieces = config.GearConfig.Where(piece => piece.Set == set).Select(piece => piece.GearConfigId).ToArray();
            foreach (var piece in number <= pieces.Length ? [pieces[number - 1]] : pieces) yield return piece;
        }
    }

    /// <summary>The leader of a wave is two levels above the others.</summary>
    public IEnumerable<CreatureDescription> ReadWave(string wave, int level)
    {
        foreach (var id in wave.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var creature = config.CreaturesConfig.GetCreatureConfig(id) ?? throw new InvalidDataException($"There is no creature \"{id}\" to fight.");
            yield return CreatureBuilder.Describe(creature, creature.Size == CreatureSize.NORMAL ? level : level + 2);
        }
    }

    static StarsMapConfig CreateStars(string mapId, RegionFile region, Difficulty difficulty)
    {
        var starsPerTier = region.Battles.Length * StarsPerBattle / StarTiers;
        var place = region.Place + LastPlace * (difficulty - Difficulty.NORMAL);
        return new StarsMapConfig
        {
            Id = mapId,
            Difficulty = difficulty,
            Tiers =
            [
                .. Enumerable.Range(1, StarTiers).Select(tier => new StarsTierConfig
                {
                    Stars = tier * starsPerTier,
                    Rewards =
                    [
                        Prize("gold", ChestGems[tier - 1]),
                        Prize("coin", 150 * tier * place),
                        .. tier == StarTiers && difficulty == Difficulty.NORMAL ? region.LastChest.Select(prize => Prize(prize.Key, prize.Value)) : [],
                    ],
                }),
            ],
        };
    }

    static PotentialRewardItem Prize(string name, int amount) => new() { Name = name, AmountMin = amount, AmountMax = amount };

    /// <summary>What a region's file says.</summary>
    sealed class RegionFile
    {
        [JsonIgnore] public int Place { get; set; }

        /// <summary>The level of the enemies in the first and in the last battle.</summary>
        public int[] Levels { get; set; } = [];
        public string[] GearSets { get; set; } = [];

        /// <summary>The scroll that battles may give.</summary>
        public string Scroll { get; set; } = "";

        /// <summary>What the last chest for stars holds beside gems and coins.</summary>
        public Dictionary<string, int> LastChest { get; set; } = [];
        public string[] Map { get; set; } = [];

        /// <summary>From which battle on the player may fight them again from a list.</summary>
        public int GrindFrom { get; set; } = 1;

        /// <summary>The enemies of each battle by their ids, with "|" between waves.</summary>
        public string[] Battles { get; set; } = [];
        public Dictionary<char, Place> Places { get; set; } = [];

        /// <summary>Names of tiles that the client's introduction looks for.</summary>
        public Dictionary<char, string> Names { get; set; } = [];
    }

    sealed class Place
    {
        public string Picture { get; set; } = "";

        /// <summary>The item that the player finds here.</summary>
        public string? Gives { get; set; }
        public int Amount { get; set; }

        /// <summary>The way to the next region.</summary>
        public bool IsExit { get; set; }

        /// <summary>What reaching the tile unlocks.</summary>
        public string[] Tags { get; set; } = [];
    }
}
