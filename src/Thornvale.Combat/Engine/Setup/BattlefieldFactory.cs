namespace Thornvale.Combat.Engine;

/// <summary>Where all battle modes get their battles from.</summary>
public sealed class BattlefieldFactory(GameConfig gameConfig, IPlayerRoster roster)
{
    public BattlefieldBuilder Create() => new(this, gameConfig, roster);

    /// <summary>Makes skills for a running battle; the developer tools try them out.</summary>
    public SkillFactory DebugCreateSkillFactory(IBattlefield battlefield) =>
        new(gameConfig.SkillsConfig, gameConfig.TimedEffectsConfig, gameConfig.BattlefieldConfig, battlefield);

    public PassiveEffectFactory DebugCreatePassiveFactory(IBattlefield battlefield) =>
        new(gameConfig.PassiveAbilitiesConfig, DebugCreateSkillFactory(battlefield), new CreatureModFactory(gameConfig.CreatureMods), battlefield);
}
