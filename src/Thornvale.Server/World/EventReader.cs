using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>Reads the events, and makes a quest of each of their steps.</summary>
static class EventReader
{
    sealed class File
    {
        public List<EventReward> UsualPrizes { get; set; } = [];
        public Dictionary<string, EventPlan> Events { get; set; } = [];
    }

    public static Dictionary<string, EventPlan> Read(JObject json, GameConfig config)
    {
        var file = WorldFiles.Create<File>(json);
        foreach (var (id, plan) in file.Events)
        {
            if (plan.Prizes.Count == 0) plan.Prizes = file.UsualPrizes;
            foreach (var (index, step) in plan.Steps.Keys.Index()) config.QuestsConfig.Add(QuestId(id, index), QuestReader.Create(step, config));
        }
        return file.Events;
    }

    public static string QuestId(string eventId, int step) => $"{eventId}_{step + 1}";
}
