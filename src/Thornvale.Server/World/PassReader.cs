using System.Globalization;

namespace Thornvale.Server.World;

/// <summary>Reads the prizes for the player's own levels from days/pass.json: a line like "gold 5, coin 200" for each, on two tracks.</summary>
static class PassReader
{
    public sealed class File
    {
        public string[] Free { get; set; } = [];
        public string[] Premium { get; set; } = [];
    }

    public static void Read(File file, GameConfig config)
    {
        Add(file.Free, FreeName);
        Add(file.Premium, PremiumName);

        void Add(string[] lines, Func<int, string> name)
        {
            foreach (var (index, line) in lines.Index()) config.NamedRewardsConfig.Add(name(index + 1), new() { Rewards = [.. line.Split(", ").Select(ReadPrize)] });
        }
    }

    public static string FreeName(int level) => $"pass_free_{level}";
    public static string PremiumName(int level) => $"pass_premium_{level}";

    static RewardItem ReadPrize(string words) => words.Split(' ') is [var name, var amount]
        ? new() { Name = name, Amount = int.Parse(amount, CultureInfo.InvariantCulture) }
        : throw new InvalidDataException($"\"{words}\" is no item with an amount.");
}
