using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes the tavern's missions of its stories.</summary>
static class TavernReader
{
    /// <summary>The first mission is over before the player has found his mug.</summary>
    const int Seconds = 10, Heroes = 3, Difficulties = 5, Hour = 3600;

    public static void Read(JObject file, GameConfig config)
    {
        var plan = WorldFiles.Create<Plan>(file);
        config.DragonsTavernMissionsConfig.Add(new()
        {
            Id = TavernRules.FirstMission, Difficulty = 1, Duration = Seconds, RequiredHeroesCount = Heroes,
            BasePrize = Prize(config.DragonsConfig[0].ItemsCostOfLevelUpTo(2)[0]),
            Requirements = [new TavernMissionStarsRequirementConfig([1])],
        });
        foreach (var (id, story) in plan.Stories)
            for (var difficulty = 1; difficulty <= Difficulties; difficulty++) config.DragonsTavernMissionsConfig.Add(plan.Tell(id, story, difficulty));
    }

    static RewardItem Prize(Price price) => new() { Name = price.CurrencyItem, Amount = price.Cost };

    sealed class Plan
    {
        public int[] Heroes { get; set; } = [];
        public Dictionary<string, int[]> Bonuses { get; set; } = [];
        public int[] Stars { get; set; } = [];
        public int[] Power { get; set; } = [];
        public Dictionary<string, Story> Stories { get; set; } = [];

        public DragonsTavernMissionConfig Tell(string id, Story story, int difficulty)
        {
            var (at, pieces, other) = (difficulty - 1, story.Hours < 6 ? 2 : 3, story.Food == "meat" ? "fruit" : "meat");
            RewardItem Food(string kind, int amount) => new() { Name = $"{kind}_{difficulty}", Amount = amount };
            return new()
            {
                Id = $"{id}_level{difficulty}", Difficulty = difficulty, Duration = story.Hours * Hour, RequiredHeroesCount = Heroes[at],
                BasePrize = Food(story.Food, pieces), BaseBonusPrize = new() { Name = story.Bonus, Amount = Bonuses[story.Bonus][at] },
                PassPrize = Food(other, pieces - 1), BonusPassPrize = Food(story.Food, 1),
                Requirements = [.. story.Needs.Take(difficulty).Select(need => Need(need.Split(' '), at))],
            };
        }

        /// <summary>Stars and power grow with the difficulty.</summary>
        ITavernMissionRequirementConfig Need(string[] need, int at) => Enum.Parse<TavernMissionRequirementType>(need[0]) switch
        {
            TavernMissionRequirementType.COLOR => new TavernMissionColorRequirementConfig([Enum.Parse<TileColor>(need[1])]),
            TavernMissionRequirementType.FACTION => new TavernMissionFactionRequirementConfig([Enum.Parse<CreatureFaction>(need[1])]),
            TavernMissionRequirementType.CLASS => new TavernMissionClassRequirementConfig([Enum.Parse<CreatureClass>(need[1])]),
            TavernMissionRequirementType.RARITY => new TavernMissionRarityRequirementConfig([Enum.Parse<CreatureRarity>(need[1])]),
            TavernMissionRequirementType.STARS => new TavernMissionStarsRequirementConfig([Stars[at]]),
            _ => new TavernMissionPowerRequirementConfig([Power[at]]),
        };
    }

    sealed class Story
    {
        public int Hours { get; set; }
        public string Food { get; set; } = "";
        public string Bonus { get; set; } = "";
        public string[] Needs { get; set; } = [];
    }
}
