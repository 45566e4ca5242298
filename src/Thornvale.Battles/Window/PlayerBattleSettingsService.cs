using Thornvale.Client.Services.Settings;

namespace Thornvale.Battles.Window;

/// <summary>Remembers for each kind of battle whether the player left autoplay and the higher speed on.</summary>
public sealed class PlayerBattleSettingsService(SettingsManager settings, ActiveFeaturesService features) : IBattleSettings
{
    public const float NormalSpeed = 1.2f;
    public const float FastSpeed = 1.5f;

    public bool IsFeatureActive(string featureName) => features.IsFeatureActive(featureName);

    public bool GetAutoplay(BattleType battleType, string? id) => battleType switch
    {
        BattleType.HEX_MAP => settings.GetBool(SettingsManager.AUTOPLAY, false),
        BattleType.TITAN or BattleType.PVP_DEFENSE or BattleType.PVP_OFFENSE => false,
        _ => settings.GetBool(KeyFor(SettingsManager.AUTOPLAY, battleType, id), false),
    };

    public void SetAutoplaySettings(bool autoplay, BattleType battleType, string? id)
    {
        if (battleType == BattleType.HEX_MAP)
            settings.SetPreference(SettingsManager.AUTOPLAY, autoplay);
        else if (battleType is BattleType.DUNGEON or BattleType.PVP_OFFENSE or BattleType.EVENT)
            settings.SetPreference(KeyFor(SettingsManager.AUTOPLAY, battleType, id), autoplay);
    }

    public bool GetSpeedUpSettings(BattleType battleType, string? id) => SpeedUpKey(battleType, id) is { } key && settings.GetBool(key, false);

    public void SetSpeedUpSetting(bool speedUp, BattleType battleType, string? id)
    {
        if (SpeedUpKey(battleType, id) is { } key)
            settings.SetPreference(key, speedUp);
    }

    /// <summary>How much faster than real time a battle runs.</summary>
    public static float GetSpeed(bool speedUpEnabled) => speedUpEnabled ? FastSpeed : NormalSpeed;

    /// <summary>Some kinds of battle always begin at normal speed.</summary>
    static string? SpeedUpKey(BattleType battleType, string? id) => battleType switch
    {
        BattleType.HEX_MAP => SettingsManager.SPEED_UP,
        BattleType.TITAN => SettingsManager.TITAN_SPEED_UP,
        BattleType.DUNGEON => KeyFor(SettingsManager.SPEED_UP, battleType, id),
        BattleType.PVP_OFFENSE => SettingsManager.PVP_SPEED_UP,
        BattleType.GUILD_WAR => SettingsManager.GUILD_WAR_SPEED_UP,
        BattleType.EVENT => SettingsManager.EVENT_SPEED_UP,
        BattleType.SPARRING => SettingsManager.SPARRING_SPEED_UP,
        BattleType.TEST_PVP_DEFENSE_TEAM => SettingsManager.TEST_PVP_DEFENSE_TEAM_SPEED_UP,
        BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE => SettingsManager.TEST_DEFENSE_GUILD_WAR_BATTLE_SPEED_UP,
        _ => null,
    };

    static string KeyFor(string choice, BattleType battleType, string? id) => $"{choice}_{battleType}+{id}";
}
