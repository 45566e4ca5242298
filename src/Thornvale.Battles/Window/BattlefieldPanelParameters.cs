namespace Thornvale.Battles.Window;

/// <summary>What a battle mode hands to the battle screen.</summary>
public sealed class BattlefieldPanelParameters
{
    public string BattleGuid { get; init; } = "";

    /// <summary>The place that the player's choices for this battle are remembered by.</summary>
    public string HexMapId { get; init; } = "";
    public string StartSequenceId { get; init; } = "";
    public required IBattlefield Battlefield { get; init; }
    public required BattleConfig BattleConfig { get; init; }
    public BattlefieldRules Rules { get; init; } = new();
    public required IBattlefieldMediator BattlefieldMediator { get; init; }
}
