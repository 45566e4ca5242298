namespace Thornvale.Server.World;

/// <summary>The battle with which the game begins. Its heroes belong to nobody yet.</summary>
public sealed class FirstBattle
{
    public string Place { get; set; } = "";
    public string[] Heroes { get; set; } = [];
    public int HeroLevel { get; set; }
    public string Enemy { get; set; } = "";
    public int Level { get; set; }

    public StartTutorialBattleMessage.Response Build(GameConfig config, CreatureBuilder creatures)
    {
        var battle = new BattleConfig
        {
            BattleKey = new() { Id = "battle_tutorial" },
            BattleType = BattleType.HEX_MAP,
            BattlefieldName = Place,
            Waves = [new() { Enemies = [CreatureBuilder.Describe(config.CreaturesConfig.GetCreatureConfig(Enemy)!, Level)] }],
        };
        var builder = new BattleBuilder(config, creatures);
        return new() { BattleConfig = battle, Heroes = [.. builder.CreateTeam(Heroes, HeroLevel).GetAllCreatures()], Creatures = builder.CreateEnemies(battle) };
    }
}
