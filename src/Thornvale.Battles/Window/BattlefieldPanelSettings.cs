namespace Thornvale.Battles.Window;

public enum BoosterPanelVisibility { DISPLAY_ALL_SLOTS, DISPLAY_NON_EMPTY, HIDE_ALL }

/// <summary>
/// What the battle screen shows, hides or refuses to open. A battle mode owns it; tutorials change it while the battle runs and then announce the change.
/// </summary>
public sealed class BattlefieldPanelSettings
{
    public BoosterPanelVisibility BoosterPanelVisibility { get; set; }
    public bool BlockColorAffinityWindow { get; set; }
    public bool BlockQueuePopupWindow { get; set; }
    public bool BlockCreatureDetailsWindow { get; set; }
    public bool BlockDragonDetailsWindow { get; set; }
    public bool BlockTargetingEnemies { get; set; }
    public bool BlockAutoplay { get; set; }
    /// <summary>The player only tries it: his next battles are his own again.</summary>
    public bool ForgetsAutoplay { get; set; }
    public bool HideAttackQueue { get; set; }
    public bool HideWaveCounter { get; set; }
    public bool HideTurnCounter { get; set; }
    public bool HideColorAffinity { get; set; }
    public bool HideSettings { get; set; }
    public bool HideAutoplay { get; set; }
    public bool HideSpeedUp { get; set; }
    public bool HideSwapTileHints { get; set; }
    public bool HidePlayerDragon { get; set; }
    public bool HideChatIcon { get; set; }

    /// <summary>Seconds without a swap until the screen suggests one.</summary>
    public float TimeToShowHint { get; set; } = 12;
    public BattlefieldMusic Music { get; set; } = BattlefieldMusic.STANDARD_RANDOM;
    public BattlefieldSound StartBattleSound { get; set; } = BattlefieldSound.STANDARD;
}
