namespace Thornvale.Core.Model.Battle;

/// <summary>All that a battle is made from, as the battle mode assembles it from the server's start reply.</summary>
public class BattleFieldInput
{
    public string BattleId { get; set; } = "";
    public BattleConfig BattleConfig { get; set; } = new();
    public BattlefieldTeamData PlayerTeam { get; set; } = new();
    public BattlefieldTeamData EnemyTeam { get; set; } = new();
    public BattleSpecialRule[] BattleSpecialRules { get; set; } = [];
}
