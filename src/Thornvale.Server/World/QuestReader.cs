using Thornvale.Server.Quests;

namespace Thornvale.Server.World;

/// <summary>
/// Makes quests of short lines: "battle MAP NUMBER", "stars MAP AMOUNT" for a chest, "region MAP", "visit FEATURE", "spend ITEM AMOUNT", "win TYPE TIMES" and
/// "fight TYPE TIMES" for battles, or a word of the quests with how often. Their texts are "path_of_destiny.mission.NAME" and "NAME.info".
/// </summary>
static class QuestReader
{
    public static QuestConfig Create(string line, GameConfig config)
    {
        QuestConfig quest = line.Split(' ') switch
        {
            ["battle", var map, var number] => new FinishBattleQuestConfig
            {
                Type = "finish_battle", Name = "finish_battle_campaign", NameParameters = [number, map, nameof(Difficulty.NORMAL)],
                TypeData = new() { BattleIds = [FindBattle(config, map, number)], BattleResult = [BattleStatus.WON] },
            },
            ["win", var type, var times] => new FinishBattleQuestConfig
            {
                Type = "finish_battle", Name = $"win_{type.ToLowerInvariant()}", NameParameters = [times], Target = int.Parse(times),
                TypeData = new() { BattleTypes = [Enum.Parse<BattleType>(type)], BattleResult = [BattleStatus.WON] },
            },
            ["fight", var type, var times] => new FinishBattleQuestConfig
            {
                Type = "finish_battle", Name = $"fight_{type.ToLowerInvariant()}", NameParameters = [times], Target = int.Parse(times),
                TypeData = new() { BattleTypes = [Enum.Parse<BattleType>(type)] },
            },
            ["stars", var map, var amount] => new ClaimHexMapStarsQuestConfig
            {
                Type = "claim_hex_map_stars_reward", Name = "region_stars", NameParameters = [amount, map, nameof(Difficulty.NORMAL)],
                TypeData = new() { HexMapId = [map], Stars = int.Parse(amount), Difficulty = Difficulty.NORMAL },
            },
            ["region", var map] => new VisitRegionQuestConfig
            {
                Type = "visit_region", Name = "region", NameParameters = [map, nameof(Difficulty.NORMAL)],
                TypeData = new() { Region = map, Difficulty = Difficulty.NORMAL },
            },
            ["visit", var feature] =>
                new VisitFeatureQuestConfig { Type = "visit_feature", Name = "visit_feature", NameParameters = [feature], TypeData = new() { Feature = feature } },
            ["spend", var item, var amount] => new SpendResourceQuestConfig
            {
                Type = "spend_resource", Name = "spend_resource", NameParameters = [amount, item], Target = int.Parse(amount), TypeData = new() { Resource = item },
            },
            ["collect_artifact", var times] => new CollectArtifactQuestConfig
            {
                Type = "collect_artifact", Name = "count_collect_artifact", NameParameters = [times], Target = int.Parse(times),
            },
            [var type, var times] => new() { Type = type, Name = $"count_{type}", NameParameters = [times], Target = int.Parse(times) },
            _ => throw new InvalidDataException($"Nobody knows the step \"{line}\"."),
        };
        quest.Target = Math.Max(1, quest.Target);
        quest.Description = $"{quest.Name}.info";
        return quest;
    }

    static string FindBattle(GameConfig config, string map, string number) => QuestCount.BattleIdOf(new()
    {
        Id = config.HexMapsConfig.GetHexMapConfig(map)?.Tiles.Find(tile => tile.Type == HexMapTileConfig.FieldType.Battle
            && tile.ActionId.EndsWith($".{number}", StringComparison.Ordinal))?.ActionId
            ?? throw new InvalidDataException($"There is no battle {number} in \"{map}\"."),
        Difficulty = Difficulty.NORMAL,
    });
}
