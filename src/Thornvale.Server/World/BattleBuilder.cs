namespace Thornvale.Server.World;

/// <summary>Puts a team and the enemies of a configured battle into what a battle is made from.</summary>
public sealed class BattleBuilder(GameConfig config, CreatureBuilder creatures)
{
    const int NoLeader = -1;

    /// <summary>
    /// A battle of sample heroes, who all have the level. A dragon of their leader's colour flies with them, and they bring a booster of each category.
    /// </summary>
    public BattleFieldInput Build(string battleId, IReadOnlyList<string> heroIds, int level, Difficulty difficulty = Difficulty.NORMAL)
    {
        var team = CreateTeam(heroIds, level);
        var leader = team.GetAllCreatures().FirstOrDefault();
        if (config.DragonsConfig.Find(dragon => dragon.Color == leader?.Color) is { } dragon)
            team.Dragon = new SimpleDragon(dragon.DragonConfigId, Math.Min(level, dragon.MaximumLevel()));
        team.Boosters =
        [
            .. config.BoostersConfig.Boosters.DistinctBy(booster => booster.Categories[0])
                .Select(booster => new BoosterData { Name = booster.BoosterConfigId, Amount = booster.MaxAmount }),
        ];
        return Build(battleId, team, difficulty);
    }

    public BattleFieldInput Build(string battleId, BattlefieldTeamData team, Difficulty difficulty = Difficulty.NORMAL)
    {
        var battle = config.BattleActionsConfig.GetBattleActionConfig(battleId, difficulty)
            ?? throw new ArgumentException($"There is no battle \"{battleId}\" in the difficulty {difficulty}.", nameof(battleId));
        return new BattleFieldInput
        {
            BattleId = battleId,
            BattleConfig = battle,
            PlayerTeam = team,
            EnemyTeam = CreateTeam([.. CreateEnemies(battle).Select(wave => new WaveData { Heroes = [.. wave], LeaderSlot = NoLeader })]),
        };
    }

    /// <summary>The waves of a battle. Enemies have negative ids, by which the engine tells the sides apart.</summary>
    public List<List<Creature>> CreateEnemies(BattleConfig battle)
    {
        var enemies = 0;
        return battle.Waves.ConvertAll(wave =>
            wave.Enemies.ConvertAll(enemy => creatures.Build(enemy.CreatureConfigId, -++enemies, enemy.Level, enemy.Ascension)));
    }

    /// <summary>Heroes at a level, with the stars and skills that they usually have by then. The first one leads.</summary>
    /// <param name="isEnemy">Enemies have negative ids.</param>
    public BattlefieldTeamData CreateTeam(IReadOnlyList<string> heroIds, int level, bool isEnemy = false)
    {
        var stars = CreatureBuilder.AscensionFor(level);
        return CreateTeam(new WaveData
        {
            Heroes = [.. heroIds.Select((id, slot) => creatures.Build(id, isEnemy ? -1 - slot : 1 + slot, level, Math.Max(stars, FirstAscension(id)), stars))],
        });
    }

    int FirstAscension(string heroId) => config.CreaturesConfig.GetCreatureConfig(heroId)?.BaseAscension ?? 1;

    static BattlefieldTeamData CreateTeam(params WaveData[] waves) => new()
    {
        Waves = waves,
        Power = waves.SelectMany(wave => wave.Heroes).Sum(creature => creature?.Power ?? 0),
    };
}
