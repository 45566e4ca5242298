namespace Thornvale.Core.Model.Config;

public class BattleActionsConfig : ConfigTables
{
    readonly TableIndex<(string Id, Difficulty Difficulty), BattleConfig> _byKey = new(battle => (battle.BattleKey.Id, battle.BattleKey.Difficulty));

    public List<BattleConfig> Configs { get; set; } = [];

    public BattleConfig? GetBattleActionConfig(string id, Difficulty difficulty) => _byKey.Find(Configs, (id, difficulty));

    public Difficulty GetBattleConfigDifficulty(string id) => Configs.Find(battle => battle.BattleKey.Id == id)?.BattleKey.Difficulty ?? Difficulty.UNDEFINED;
}
