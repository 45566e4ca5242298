using Newtonsoft.Json.Linq;
using Thornvale.Server.Battles;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Server.World;

/// <summary>Makes the maps of dungeons and rifts: one battle above the other, through land that looks like one of the regions.</summary>
sealed class DungeonReader(GameConfig config, RegionReader regions)
{
    const int Width = 6, Path = 2, StarsPerBattle = 3, StarTiers = 3, DaySeconds = 86_400;

    /// <summary>What lies beside the way, in turn.</summary>
    static readonly string[] Land = ["ground", "tree", "land", "ground_2", "rocks", "trees", "land_2"];

    /// <param name="finds">What its battles may give beside coins.</param>
    public void Add(string mapId, JObject json, List<Economy.Find> finds)
    {
        var dungeon = WorldFiles.Create<DungeonFile>(json);
        config.RegionsMapConfig.AddRegion(new RegionConfig
        {
            MapId = mapId,
            GearSets = dungeon.GearSets,
            StarDusts = dungeon.StarDusts,
            UnlockPrice = new Price(100, "gold"),
            UnlockTime = DaySeconds,
        });
        var map = WorldFiles.Create<HexMapConfig>(new JObject
        {
            ["Id"] = mapId,
            ["MapType"] = nameof(MapType.DUNGEON),
            ["TiersCount"] = StarTiers,
            ["MaxStarsPerBattleCount"] = StarsPerBattle,
            ["StartingHexName"] = TileName(mapId, 1),
            ["AvailableInDifficulties"] = new JArray(nameof(Difficulty.NORMAL)),
            ["Directions"] = JArray.FromObject(RegionReader.Directions),
        });
        map.Tiles.AddRange(CreateTiles(mapId, dungeon));
        config.HexMapsConfig.HexMaps.Add(map);
        config.BattleActionsConfig.Configs.AddRange(Enumerable.Range(1, dungeon.Floors).Select(floor => CreateBattle(mapId, dungeon, floor, finds)));
        config.StarsProgressConfig.Maps.Add(new StarsMapConfig
        {
            Id = mapId,
            Difficulty = Difficulty.NORMAL,
            Tiers =
            [
                .. Enumerable.Range(1, StarTiers).Select(tier => new StarsTierConfig
                {
                    Stars = tier * dungeon.Floors * StarsPerBattle / StarTiers,
                    Rewards = [new() { Name = "coin", AmountMin = 2_000 * tier, AmountMax = 2_000 * tier }],
                }),
            ],
        });
    }

    static string TileName(string mapId, int floor) => $"{mapId}_{floor}";

    static IEnumerable<HexMapTileConfig> CreateTiles(string mapId, DungeonFile dungeon)
    {
        for (var row = 0; row < dungeon.Floors; row++)
            for (var column = 0; column < Width; column++)
            {
                var axial = new Axial(column + (row + 1) / 2, row);
                yield return column == Path
                    ? new()
                    {
                        Name = TileName(mapId, row + 1),
                        Axial = axial,
                        Type = Field.Battle,
                        ActionId = $"{mapId}.{row + 1}",
                        Sprite = $"{dungeon.Look}_road",
                        Details = [new HexMapTileDetailConfig { Sprite = "map_boss" }],
                    }
                    : new()
                    {
                        Name = $"{mapId}_land_{axial.Q}_{axial.R}", Axial = axial, Type = Field.Impassable,
                        Sprite = $"{dungeon.Look}_{Land[(row * 3 + column * 5) % Land.Length]}",
                    };
            }
    }

    BattleConfig CreateBattle(string mapId, DungeonFile dungeon, int floor, List<Economy.Find> finds)
    {
        var level = dungeon.Levels[0] + (dungeon.Levels[1] - dungeon.Levels[0]) * (floor - 1) / (dungeon.Floors - 1);
        var gearStars = Math.Min(5, 1 + level / 40);
        string Enemy(int place) => dungeon.Enemies[(floor + place) % dungeon.Enemies.Length];
        string[] waves = [$"{Enemy(0)} {Enemy(1)} {Enemy(0)}", $"{Enemy(2)} {dungeon.Guards[floor % dungeon.Guards.Length]} {Enemy(3)}"];
        var whole = finds.Where(find => find.Chance > 0).SelectMany(find => find.At(level));
        var pieces = finds.Where(find => find.PieceChance > 0).SelectMany(find => find.At(level)).Select(item => Spoils.ShardsOf(item, config));
        string[] rewards = ["coin", .. regions.FindGear(dungeon.GearSets, floor), .. whole.Union(pieces)];
        return new BattleConfig
        {
            BattleKey = new BattleKey { Id = $"{mapId}.{floor}", Difficulty = Difficulty.NORMAL },
            BattleType = BattleType.DUNGEON,
            BattlefieldName = dungeon.Look,
            Cost = new ItemCost { Name = "default_energy", Amount = 4 },
            Revive = new Price(20, "gold"),
            OptimalMoveChance = .6f,
            Waves = [.. waves.Select(wave => new BattleConfig.WaveConfig { Enemies = [.. regions.ReadWave(wave, level)] })],
            PotentialRewards = [.. rewards],
            DetailedPotentialRewards = [.. rewards.Select(name => new RewardItem { Name = name, Amount = 1 })],
            GearStars = new GearBoundaryStars { Min = gearStars, Max = gearStars + 1 },
        };
    }

    /// <summary>What a dungeon's entry says.</summary>
    sealed class DungeonFile
    {
        /// <summary>The region whose land it has.</summary>
        public string Look { get; set; } = "";

        /// <summary>The level of the enemies on the first and on the last floor.</summary>
        public int[] Levels { get; set; } = [];
        public int Floors { get; set; }
        public string[] GearSets { get; set; } = [];
        public string[] StarDusts { get; set; } = [];
        public string[] Enemies { get; set; } = [];

        /// <summary>Large ones, of whom one waits on each floor.</summary>
        public string[] Guards { get; set; } = [];
    }
}
