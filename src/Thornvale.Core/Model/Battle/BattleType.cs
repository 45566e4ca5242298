namespace Thornvale.Core.Model.Battle;

public enum BattleType
{
    HEX_MAP,
    TITAN,
    DUNGEON,
    PVP_DEFENSE,
    PVP_OFFENSE,
    GUILD_WAR,
    COMPETITION,
    EVENT,
    DEBUG,
    SPARRING,
    TEST_PVP_DEFENSE_TEAM,
    TEST_DEFENSE_GUILD_WAR_BATTLE,
    MINI_PORTAL,
}

public static class BattleTypeExtensions
{
    /// <summary>The short code of the battle type in analytics events.</summary>
    public static string ToModeParam(this BattleType mode) => mode switch
    {
        BattleType.HEX_MAP => "C",
        BattleType.TITAN => "T",
        BattleType.DUNGEON => "D",
        BattleType.PVP_DEFENSE or BattleType.PVP_OFFENSE or BattleType.TEST_PVP_DEFENSE_TEAM => "P",
        BattleType.GUILD_WAR or BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE => "GW",
        BattleType.COMPETITION => "K",
        BattleType.EVENT => "E",
        BattleType.SPARRING => "S",
        BattleType.DEBUG => nameof(BattleType.DEBUG),
#if DEBUG
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
#else
        _ => mode.ToString(),
#endif
    };
}
