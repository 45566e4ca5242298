/*
 * Fills the switches of one battle from the game config, the battle's own config and the saved
 * settings. Every battle kind starts from the private Create, which gives a fresh object holding
 * the move chances and feature switches, and then overrides only what differs for that kind.
 * Whatever a kind does not override keeps its default, so AutoPlay and TutorialBattle are false
 * unless set here.
 */
using Thornvale.Core.Shared;

namespace Thornvale.Combat.Engine;

/// <summary>Makes the switches of a battle of each kind.</summary>
public sealed class BattleParametersFactory(GameConfig gameConfig, IBattleSettings settings)
{
    /// <summary>The scripted battle with which the game begins.</summary>
    public BattleParameters CreateTutorialBattle(BattleConfig battleConfig)
    {
        var parameters = Create(battleConfig);
        parameters.TutorialBattle = true;
        return parameters;
    }

    public BattleParameters CreateHexBattle(BattleConfig battleConfig, string hexMapId, bool autoPlay, bool tutorial)
    {
        var parameters = Create(battleConfig);
        // A true argument wins and the saved choice is not even read; a false one does not switch
        // autoplay off but leaves the decision to the choice saved for this map.
        parameters.AutoPlay = autoPlay || settings.GetAutoplay(battleConfig.BattleType, hexMapId);
        parameters.TutorialBattle = tutorial;
        return parameters;
    }

    public BattleParameters CreateTitanBattle(BattleConfig battleConfig)
    {
        var parameters = CreateWithSavedAutoplay(battleConfig);
        parameters.AttackSpeedDistribution = Distribution.SPEED_GAIN_WITH_HANDICAP;
        return parameters;
    }

    public BattleParameters CreatePvpBattle(BattleConfig battleConfig) => CreateWithSavedAutoplay(battleConfig);

    public BattleParameters CreateEventBattle(BattleConfig battleConfig) => CreateWithSavedAutoplay(battleConfig);

    /// <summary>
    /// Starts with AutoPlay off, whatever the player saved for this battle type.
    /// </summary>
    public BattleParameters CreateCompetitionBattle(BattleConfig battleConfig) => Create(battleConfig);

    public BattleParameters CreateDebugBattle(BattleConfig battleConfig) => Create(battleConfig);

    BattleParameters CreateWithSavedAutoplay(BattleConfig battleConfig)
    {
        var parameters = Create(battleConfig);
        // The id is null because only hex maps have a choice of their own; here one choice covers
        // the whole battle type.
        parameters.AutoPlay = settings.GetAutoplay(battleConfig.BattleType, null);
        return parameters;
    }

    /// <summary>
    /// Feature switches are read at the moment of the call, so a later change of settings reaches
    /// only battles created afterwards.
    /// </summary>
    BattleParameters Create(BattleConfig battleConfig) => new()
    {
        AutoPlayHeroesOptimalMoveChance = gameConfig.BattlefieldConfig.HeroesOptimalMoveChance,
        AutoPlayEnemiesOptimalMoveChance = battleConfig.OptimalMoveChance,
        KeepSpeedOnDead = settings.IsFeatureActive(Features.BATTLE_KEEP_SPEED_ON_DEATH),
        UseAutoCommonEffects = settings.IsFeatureActive(Features.AUTO_COMMON_EFFECTS),
        IsLowestHpOnStartTurnFixFeatureActive = settings.IsFeatureActive(Features.LOWEST_HP_ON_START_TURN_FIX),
        IsTriggerAfterEveryAttackSkillFeatureActive = settings.IsFeatureActive(Features.TRIGGER_AFTER_EVERY_ATTACK_SKILL),
        IncludeDragonColorInDamage = settings.IsFeatureActive(Features.INCLUDE_DRAGON_COLOR_IN_DMG_CALCULATIONS),
    };
}
