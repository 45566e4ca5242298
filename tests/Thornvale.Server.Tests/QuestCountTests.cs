using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.Quests;

namespace Thornvale.Server.Tests;

public sealed class QuestCountTests
{
    /// <summary>All quests hear of all deeds, and each counts its own.</summary>
    [Fact]
    public async Task Quests_count_what_they_ask_for_up_to_their_target()
    {
        await using var test = new TestPlayer();
        var player = test.Request();
        player.Did("spend_resource", 40, "gold");
        player.Did("spend_resource", 500, "coin");
        player.Did("finish_battle", to: new FoughtBattle(new() { Id = "battle01.7", Difficulty = Difficulty.NORMAL }, BattleType.HEX_MAP, BattleStatus.WON));
        player.Did("collect_artifact", to: new Gear { Stars = 3, Set = "boars" });
        player.Did("ascend_hero", 0);
        test.State.Commander.Level = 4;

        Assert.Equal(45, Advance(new SpendResourceQuestConfig { Type = "spend_resource", TypeData = new() { Resource = "gold" } }, 5));
        Assert.Equal(1, Advance(new FinishBattleQuestConfig { Type = "finish_battle", TypeData = new() { BattleIds = ["normal_battle01.7"], BattleResult = [BattleStatus.WON] } }));
        Assert.Equal(0, Advance(new FinishBattleQuestConfig { Type = "finish_battle", TypeData = new() { BattleIds = ["hard_battle01.7"] } }));
        Assert.Equal(1, Advance(new CollectArtifactQuestConfig { Type = "collect_artifact", TypeData = new() { Stars = [3], BattleTypes = [BattleType.HEX_MAP] } }));
        Assert.Equal(0, Advance(new CollectArtifactQuestConfig { Type = "collect_artifact", TypeData = new() { BattleTypes = [BattleType.DUNGEON] } }));
        Assert.Equal(0, Advance(new() { Type = "ascend_hero" }));
        Assert.Equal(4, Advance(new() { Type = "reach_player_account_level" }));
        Assert.Equal(10, Advance(new SpendResourceQuestConfig { Type = "spend_resource", TypeData = new() { Resource = "gold" }, Target = 10 }, 5));

        int Advance(QuestConfig quest, int counter = 0)
        {
            if (quest.Target == 0) quest.Target = 1000;
            return QuestCount.Advance(player, quest, counter);
        }
    }
}
