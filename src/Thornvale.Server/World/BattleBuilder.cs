using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>Puts a team of heroes and the enemies of a configured battle into what a battle is made from.</summary>
public sealed class BattleBuilder(GameConfig config, CreatureBuilder creatures)
{
    /// <summary>Ready for the heroes as they are. Enemies have negative ids, as the engine tells sides apart by them.</summary>
    public BattleFieldInput Build(string battleId, IReadOnlyList<Creature?> heroes, Difficulty difficulty = Difficulty.NORMAL, SimpleDragon? dragon = null, BoosterData[]? boosters = null)
    {
        var battle = config.BattleActionsConfig.GetBattleActionConfig(battleId, difficulty)
            ?? throw new ArgumentException($"There is no battle \"{battleId}\" in the difficulty {difficulty}.", nameof(battleId));
        var enemies = 0;
        return new BattleFieldInput
        {
            BattleId = battleId,
            BattleConfig = battle,
            PlayerTeam = CreateTeam([new WaveData { Heroes = [.. heroes] }], dragon, boosters ?? []),
            EnemyTeam = CreateTeam([.. battle.Waves.Select(wave => new WaveData
            {
                Heroes = [.. wave.Enemies.Select(enemy => creatures.Build(enemy.CreatureConfigId, -++enemies, enemy.Level, enemy.Ascension))],
                LeaderSlot = -1,
            })], null, []),
        };
    }

    /// <summary>A sample team: all heroes have the level, and the skills that heroes of this level usually have.</summary>
    public BattleFieldInput Build(string battleId, IReadOnlyList<string> heroIds, int level, Difficulty difficulty = Difficulty.NORMAL, SimpleDragon? dragon = null, BoosterData[]? boosters = null)
    {
        var skillLevel = CreatureBuilder.AscensionFor(level);
        return Build(battleId, [.. heroIds.Select((id, slot) => creatures.Build(id, slot + 1, level, AscensionOf(id, level), skillLevel))], difficulty, dragon, boosters);
    }

    /// <summary>Rare heroes begin with more stars than they need for their level.</summary>
    int AscensionOf(string heroId, int level) =>
        Math.Max(CreatureBuilder.AscensionFor(level), config.CreaturesConfig.GetCreatureConfig(heroId)?.BaseAscension ?? 1);

    static BattlefieldTeamData CreateTeam(WaveData[] waves, SimpleDragon? dragon, BoosterData[] boosters) => new()
    {
        Waves = waves,
        Dragon = dragon,
        Boosters = boosters,
        Power = waves.SelectMany(wave => wave.Heroes).Sum(creature => creature?.Power ?? 0),
    };
}
