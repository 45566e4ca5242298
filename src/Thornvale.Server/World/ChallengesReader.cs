namespace Thornvale.Server.World;

/// <summary>Makes the parts of the challenges from days/challenges.json: all have the same quests, and each asks for more.</summary>
static class ChallengesReader
{
    public sealed class File
    {
        /// <summary>Coins for a quest of each part, and gems for the whole part.</summary>
        public int[] Coins { get; set; } = [];
        public int[] Gems { get; set; } = [];
        public Dictionary<ChallengesCategory, Line> Lines { get; set; } = [];
    }

    public sealed class Line
    {
        /// <summary>Comes with the gems, one more with each part.</summary>
        public RewardItem Prize { get; set; } = new();

        /// <summary>The beginnings of lines for <see cref="QuestReader"/>, each with the numbers that end them.</summary>
        public Dictionary<string, int[]> Quests { get; set; } = [];
    }

    public static void Read(File file, GameConfig config)
    {
        foreach (var (category, line) in file.Lines)
            config.ChallengesConfig.Add(category, [.. file.Gems.Select((gems, part) => new ChallengesPart
            {
                QuestIds = [.. line.Quests.Select((quest, place) =>
                    Add($"{category.ToString().ToLowerInvariant()}_{part + 1}.{place + 1}", $"{quest.Key} {quest.Value[part]}"))],
                QuestPrizes = [new() { Name = "coin", Amount = file.Coins[part] }],
                Prizes = [new() { Name = "gold", Amount = gems }, new() { Name = line.Prize.Name, Amount = line.Prize.Amount * (part + 1) }],
            })]);

        string Add(string id, string line)
        {
            config.QuestsConfig.Add(id, QuestReader.Create(line, config));
            return id;
        }
    }
}
