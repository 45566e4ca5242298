namespace Thornvale.Server.World;

/// <summary>Puts up the steps of the Path, one after the other.</summary>
static class PathReader
{
    public static void Read(PathPlan plan, GameConfig config)
    {
        foreach (var (tier, terrace) in plan.Terraces)
            foreach (var (index, line) in terrace.Steps.Index())
            {
                var id = $"path_{config.PathOfDestinyConfig.Count + 1}";
                config.QuestsConfig.Add(id, QuestReader.Create(line, config));
                config.PathOfDestinyConfig.Add(id, new() { QuestId = id, Tier = tier, Prizes = [terrace.Prizes[index % terrace.Prizes.Length].Clone()] });
                if (config.PathOfDestinyConfig.Count % 10 == 0) config.PathOfDestinyConfig[id].Prizes.Add(plan.Tenth.Clone());
            }
        config.PathOfDestinyConfig.Last().Value.Prizes.Insert(0, plan.Last);
    }
}
