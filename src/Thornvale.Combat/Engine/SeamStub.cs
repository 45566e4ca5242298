// Stand-ins for the engine's types, so that the rules compile beside it. Whoever adds the real types deletes this file.
#pragma warning disable
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Combat.Rules;
namespace Thornvale.Combat.Engine;

public enum BattleTeam { HEROES, ENEMIES }
public enum HealthChangeType { UNDEFINED, HEAL, RESURRECT, LIFE_STEAL, REFLECT, TIMED_EFFECT, BLOCK_ATTACK, SKILL_ATTACK, LIFE_BALANCE, REVIVE, DEBUG }
public enum HealthChangePower { VERY_WEAK = -2, WEAK, NORMAL, STRONG, VERY_STRONG }
public enum TimedEffectChangeType { UNDEFINED, NEW, NEW_REPLACE, UPDATE, EXPIRED, STRIPED, CLEANSE, RESISTED, FULL, BLOCKED }
// NextFloat is in [0, 1); Next is in [0, count).
public interface IBattleRandom { float NextFloat(); int Next(int count); }
// Writes "id | message" and tells the crash log, once for each id in a battle.
public interface IBattleLog { void Error(string id, string message); }
public interface IBattlefield
{
    int TurnIndex { get; }
    CreatureBattleState? CurrentTurnCreature { get; }
    CreatureTeam HeroTeam { get; }
    CreatureTeam EnemyTeam { get; }
    BattleParameters Parameters { get; }
    IBattleRandom Random { get; }
    IBattleLog Log { get; }
    CreatureBattleState? GetFirstHeroInTeamWithThisPassive(string abilityId, BattleTeam team);
}
public class BattleParameters
{
    public bool UseAutoCommonEffects { get; set; }
    public bool TutorialBattle { get; set; }
    public bool KeepSpeedOnDead { get; set; }
    public bool IsLowestHpOnStartTurnFixFeatureActive { get; set; }
    public bool IsTriggerAfterEveryAttackSkillFeatureActive { get; set; }
    public bool IncludeDragonColorInDamage { get; set; }
}
public interface IBattleSkillData
{
    IBattleSkillData? Root { get; }
    bool TryResolveValue(string name, out int value);
    void SetValue(string name, int value);
    bool TryGetActivationCounter(string counterId, out int counterValue);
}
public class BattleSkillData : IBattleSkillData
{
    int[] c = new int[4]; Dictionary<string, int> v = new();
    public BattleSkillData() { Root = this; }
    public BattleSkillData(IBattleSkillData root) { Root = root; }
    public static BattleSkillData CreateRoot() => new();
    public IBattleSkillData Root { get; }
    public bool TryResolveValue(string name, out int value) => v.TryGetValue(name, out value);
    public void SetValue(string name, int value) => v[name] = value;
    public bool TryGetActivationCounter(string id, out int value) { var i = Array.IndexOf(new[] { "round", "turn", "wave", "battle" }, id); value = i < 0 ? 0 : c[i]; return i >= 0; }
    public void IncreaseCounter() { for (int i = 0; i < 4; i++) c[i]++; }
    public void ResetCounter(bool wave, bool turn, bool round) { if (round) c[0] = 0; if (turn) c[1] = 0; if (wave) c[2] = 0; }
}
public struct ActionResults
{
    public static ActionResults Empty => default;
    public int Kills, Hits, CriticalHits, Heals, PositiveEffectsCount, NegativeEffectsCount, RemovedPositiveEffectsCount, RemovedNegativeEffectsCount;
    public TargetData[]? Targets; public BoardAttackColors AttackColors;
    public int EffectsCount => PositiveEffectsCount + NegativeEffectsCount;
    public int RemoveEffectsCount => RemovedPositiveEffectsCount + RemovedNegativeEffectsCount;
    public struct TargetData { public BattleTeam Team; public int Id, Hits, CriticalHits, Healed; }
    public struct BoardAttackColors { public int Red, Green, Blue, Yellow, Purple; public int GetTotal() => Red + Green + Blue + Yellow + Purple; }
}
public abstract class SkillInvoker
{
    public ISkill? Skill { get; set; }
    public BattleSkillData BattleSkillData { get; } = BattleSkillData.CreateRoot();
    public int RecastCounter { get; set; }
    public abstract int Id { get; }
    public abstract BattleTeam Team { get; }
    public abstract bool IgnoreResistance { get; }
    public abstract int TotalAttack { get; }
    public abstract bool SkillReady { get; }
}
public abstract class ManaSkillInvoker : SkillInvoker { public const int MAX_MANA = 100; public virtual int Mana { get; set; } public override bool SkillReady => Skill != null && Mana > 99; }
public class Booster(BoosterConfig config, int charges, BattleTeam team) : SkillInvoker
{
    public int Charges { get; set; } = charges; public BoosterConfig Config => config;
    public override int Id => 2000000; public override BattleTeam Team => team; public override bool IgnoreResistance => true; public override int TotalAttack => 100;
    public bool IgnoreTaunt => true; public override bool SkillReady => Skill != null && Charges > 0;
}
public class DragonData { public TileColor Color; public string DragonConfigId = ""; public int Attack; public float CriticalRateFactor, CriticalDamageFactor; }
public class TeamCommander(DragonData data, bool player) : ManaSkillInvoker
{
    public DragonData DragonData => data;
    public override int Id => player ? 1000000 : -1000000; public override BattleTeam Team => player ? BattleTeam.HEROES : BattleTeam.ENEMIES;
    public override bool IgnoreResistance => true; public override int TotalAttack => data.Attack;
    public float CriticalRateFactor => data.CriticalRateFactor; public float CriticalDamageFactor => data.CriticalDamageFactor;
    public int ManaGainMultiplier => 2; public bool ShouldIgnoreManaGain => Skill == null;
    public void SetMana(int mana) => Mana = Math.Max(0, mana);
}
public static class SkillInvokerExtensions { public static string GetConfigId(this SkillInvoker? i) => i switch { CreatureBattleState c => c.Creature.CreatureConfigId, TeamCommander t => t.DragonData.DragonConfigId, Booster b => b.Config.BoosterConfigId, _ => "" }; }
public class CreatureLife { public bool consumed; public float restoreHealthFactor; }
public interface IEffectTrigger { void ResetCounter(bool wave, bool turn, bool round); }
public interface IStatsModifier { void ModifyStats(CreatureBattleState target); }
public interface IPassiveEffect : IBattleSkillData { IReadOnlyList<IEffectTrigger> Triggers { get; } IReadOnlyList<IStatsModifier> StatsModifiers { get; } string PassiveAbilityId { get; } }
public interface ITargetBoardHitEffect : IEffectTrigger { void TargetBoardHitEffect(CreatureBattleState target, CreatureTeam targetTeam, CreatureBattleState? attacker, BattleActionChanges changes); }
public interface ITargetSkillHitEffect : IEffectTrigger { void TargetSkillHitEffect(CreatureBattleState target, CreatureTeam targetTeam, CreatureBattleState? attacker, BattleActionChanges changes); }
public interface IAttackerBoardHitEffect : IEffectTrigger { void AttackerBoardHitEffect(CreatureBattleState attacker, BattleActionChanges changes); }
public interface IAttackerSkillHitEffect : IEffectTrigger { void AttackerSkillHitEffect(CreatureBattleState attacker, BattleActionChanges changes); }
public interface IAfterEverySkillAttackTrigger : IEffectTrigger { void AfterEverySkillAttackTrigger(CreatureBattleState target, CreatureTeam targetTeam, CreatureBattleState? attacker, BattleActionChanges changes, int order); }
public interface IInvokerSkillModificator : IEffectTrigger { void EvaluateInvokerSkillMods(CreatureBattleState target, ref SkillMod mod); }
public interface ITargetSkillModificator : IEffectTrigger { void EvaluateTargetSkillMods(CreatureBattleState attacker, ref SkillMod mod); }
public interface IAttackerSkillAttackModificator : IEffectTrigger { void EvaluateAttackerSkillAttackMods(CreatureBattleState target, ref SkillAttackMod mod); }
public interface ITargetSkillAttackModificator : IEffectTrigger { void EvaluateTargetSkillAttackMods(CreatureBattleState attacker, ref SkillAttackMod mod); }
public struct SkillMod { public float HealMultiplier, ManaMultiplier; }
public struct SkillAttackMod { public float DamageMultiplier; public int AccuracyModificator; public float ArmorPiercing; public bool RestrainCriticalHits; }
public static class EffectTrigger
{
    public static IEnumerable<T> GetTriggers<T>(CreatureBattleState c) where T : class => c.PassiveEffects.SelectMany(p => p.Triggers).OfType<T>().Concat(c.TimedEffects.OfType<T>());
}
public class CreatureBattleState : ManaSkillInvoker
{
    readonly BattleTeam _team; int _total; int _extra;
    public CreatureBattleState(Creature creature, Func<float>? speedGainProvider, BattleTeam team, int position, int extraPriority)
    { Creature = creature; _team = team; Position = position; Health = creature.StartHealth; Alive = Health > 0; _extra = extraPriority; ResetStats(); }
    public Creature Creature { get; } public override BattleTeam Team => _team; public CreatureFaction Faction { get; set; }
    public override int Id => Creature.Id; public override bool IgnoreResistance => false; public override int TotalAttack => _total; public void StatusRate(int v) => _total = v;
    public override bool SkillReady => Skill != null && Mana > 99 && !Muted && Alive && Awake;
    public int GetExtraPriority() => _extra;
    public double Speed; public int QueuePlace = 1000, Position;
    public bool Alive, Awake, Overkill, Unrecoverable, Unkillable, Immune, Muted, ShareDamage, ManaGainBlocked, Overkillable, BlockPositiveTimedEffects, BlockResurrection, Indestructible, Taunt, LifeBalanceResistance, RestrainAttackCriticalHits, RestrainAbilityCriticalHits, IgnoreTauntAndProvoke;
    public CreatureBattleState? ProvokedBy;
    public HashSet<TimedEffectCategory> StatusResistance = new(); public HashSet<string> StatusResistanceId = new();
    public int Health { get; set; } public int BonusMaxHealth, Shield, MaxShield, MovesLimit, AttackTileMod, Accuracy, Resistance, BaseAttack, Defense;
    public int MaxHealth => Creature.Health + BonusMaxHealth;
    public float StatusDamageResistance, ReflectDamage, ShieldTakenFactor, ManaGainFactor, SpeedGainFactor, CriticalChance, CriticalDamageFactor, AttackDamageDealModifier, AbilityDamageDealModifier, AttackDamageTakenModifier, AbilityDamageTakenModifier, AttackArmorPiercing, AbilityArmorPiercing, MaxHealthStatusDamageModifier, MaxHealthSkillDamageModifier, ApplyManaModifier, CollectTileManaModifier, HealDealModifier, ResurrectHealDealModifier, HealReceivedModifier, ResurrectHealReceivedModifier;
    public TileColor AttackTileColor, DefenseFromTileColor, CreatureColor;
    public float OptimalTileTargetChance => Creature.OptimalTileTargetChance;
    public List<TimedEffect> TimedEffects { get; } = new(); public List<IPassiveEffect> PassiveEffects { get; } = new(); public List<CreatureLife> AdditionalLifes { get; } = new();
    public Func<CreatureBattleState, IPassiveEffect>? LeaderPassiveProvider;
    readonly Dictionary<string, int> _counters = new();
    public void SetCustomCounter(string n, int v) => _counters[n] = v; public bool TryGetCustomCounter(string n, out int v) => _counters.TryGetValue(n, out v);
    public void SetHealth(int v) => Health = Math.Max(0, v); public void SetMana(int v) => Mana = Math.Max(0, v); public void SetShield(int v) => Shield = Math.Max(0, v);
    public void LogHealthChange(int d, int s, HealthChangeType t) { } public void LogManaChange(int d, int s, ManaChangeType t) { } public void LogManaChangeAdvanced(int d, int s, ManaChangeType t) { }
    public void Attacked() { foreach (var e in TimedEffects) e.AttackedAction(this); }
    public void ResetStats()
    {
        Awake = true; Unrecoverable = Unkillable = Immune = Muted = ShareDamage = ManaGainBlocked = Overkillable = BlockPositiveTimedEffects = BlockResurrection = Indestructible = Taunt = LifeBalanceResistance = RestrainAttackCriticalHits = RestrainAbilityCriticalHits = IgnoreTauntAndProvoke = false;
        ProvokedBy = null; StatusResistance.Clear(); StatusResistanceId.Clear(); AdditionalLifes.Clear(); MovesLimit = AttackTileMod = 0;
        StatusDamageResistance = ReflectDamage = ShieldTakenFactor = AttackDamageDealModifier = AbilityDamageDealModifier = AttackDamageTakenModifier = AbilityDamageTakenModifier = AttackArmorPiercing = AbilityArmorPiercing = MaxHealthStatusDamageModifier = MaxHealthSkillDamageModifier = ApplyManaModifier = CollectTileManaModifier = HealDealModifier = ResurrectHealDealModifier = HealReceivedModifier = ResurrectHealReceivedModifier = 0;
        AttackTileColor = TileColor.ANY; DefenseFromTileColor = CreatureColor = Creature.Color; _total = BaseAttack = _extra; Defense = Creature.Defense; Accuracy = Creature.Accuracy; Resistance = Creature.Resistance;
        ManaGainFactor = Creature.ManaGainFactor; SpeedGainFactor = Creature.SpeedGainFactor; CriticalChance = Creature.CriticalChanceFactor; CriticalDamageFactor = Creature.CriticalDamageFactor;
    }
    public void ApplyEffects() { ResetStats(); foreach (var p in PassiveEffects) foreach (var m in p.StatsModifiers) m.ModifyStats(this); foreach (var e in TimedEffects) e.ModifyStats(this); }
}
public static class CreatureBattleStateExtensions
{
    public static bool HasFullHealth(this CreatureBattleState c) => c.Health >= c.MaxHealth;
    public static float GetMissingHealth(this CreatureBattleState c) => Math.Clamp((float)(c.MaxHealth - c.Health) / c.MaxHealth, 0, 1);
    public static float GetRemainingHealth(this CreatureBattleState c) => Math.Clamp((float)c.Health / c.MaxHealth, 0, 1);
    public static bool HasFullMana(this ManaSkillInvoker c) => c.Mana > 99;
    public static float GetRemainingMana(this ManaSkillInvoker c) => Math.Clamp(c.Mana / 100f, 0, 1);
}
public class CreatureTeam
{
    public BattleTeam TeamType { get; set; } public BattleType BattleType { get; set; } public List<List<CreatureBattleState?>> Waves { get; set; } = new(); public int CurrentWave { get; set; }
    public TeamCommander? Dragon { get; set; } public CreatureBattleState? Leader { get; set; } public List<Booster> Boosters { get; set; } = new();
    public IReadOnlyList<CreatureBattleState> AllCreatures() => CurrentWave < Waves.Count ? Waves[CurrentWave].OfType<CreatureBattleState>().ToArray() : Array.Empty<CreatureBattleState>();
    public IReadOnlyList<CreatureBattleState> AliveCreatures() => AllCreatures().Where(c => c.Alive).ToList();
}
public interface IBattleFieldAction { }
public class TargetAction : IBattleFieldAction { public CreatureBattleState? Target { get; set; } }
public class LifeChangedAction : IBattleFieldAction { public CreatureBattleState? Target { get; set; } public BattleActionChanges Changes { get; } = new(); }
public class BattleActionChanges
{
    public List<HealthChange> HealthChanges { get; } = new(); public List<ShieldChange> ShieldChanges { get; } = new(); public List<ManaChange> ManaChanges { get; } = new(); public List<StatusChange> StatusChanges { get; } = new();
    public List<TimedEffectChange> TimedEffectChanges { get; } = new(); public List<DragonManaChange> DragonManaChanges { get; } = new(); public List<BoosterStatsChange> BoosterStatsChanges { get; } = new();
}
public class HealthChange { public required CreatureBattleState Creature { get; init; } public int SourceId { get; init; } public int RawChangeValue { get; init; } public int ChangeValue { get; init; } public HealthChangeType ChangeType { get; init; } public int Order { get; init; } public HealthChangePower Power { get; init; } public bool Critical { get; init; } public bool Consumed { get; set; } public string ChangeId { get; init; } = ""; public bool SharedDamage { get; init; } public bool IsTargetIndestructible { get; init; } }
public class ShieldChange { public required CreatureBattleState Creature { get; init; } public int SourceId { get; init; } public int ChangeValue { get; init; } public HealthChangeType ChangeType { get; init; } public int Order { get; init; } public bool Consumed { get; set; } }
public class ManaChange { public required CreatureBattleState Creature { get; init; } public int SourceId { get; init; } public int ChangeValue { get; init; } public ManaChangeType ChangeType { get; init; } public bool SkillReady { get; init; } public int Order { get; init; } public bool Consumed { get; set; } }
public class DragonManaChange { public required TeamCommander Dragon { get; init; } public int SourceId { get; init; } public int ChangeValue { get; init; } public ManaChangeType ChangeType { get; init; } public int Value { get; init; } }
public class TimedEffectChange { public required CreatureBattleState Creature { get; init; } public required TimedEffect TimedEffect { get; init; } public int TurnsLeft { get; init; } public TimedEffectChangeType ChangeType { get; init; } public TimedEffect? Replaced { get; init; } public int Order { get; init; } public bool Consumed { get; set; } }
public class StatusChange { public required CreatureBattleState Creature { get; init; } public int Order { get; init; } public bool Died { get; init; } public bool Resurrected { get; init; } public bool Overkilled { get; init; } public bool LifeConsumed { get; init; } public bool? SkillReady { get; init; } public bool Consumed { get; set; } }
public class BoosterStatsChange { public required Booster Booster { get; init; } public int Charges { get; init; } public int ChargesChange { get; init; } }
public class BoardAttackTiles { public int ComboLevel; public int[] colorTiles = new int[10]; public int TilesCount => colorTiles.Sum(); }
public static class BoardAttackHelper
{
    public static IReadOnlyList<CreatureBattleState> GetAllowedTargets(CreatureBattleState attacker, CreatureTeam defenders)
    {
        var alive = defenders.AliveCreatures();
        if (!attacker.IgnoreTauntAndProvoke)
        {
            if (attacker.ProvokedBy is { Alive: true } p) return new[] { p };
            var t = alive.Where(c => c.Taunt).ToArray(); if (t.Length > 0) return t;
        }
        return alive;
    }
}
public static class TileColorExtension
{
    public static bool StrongerThan(this TileColor c, TileColor o) => c == TileColor.STRONGER ? o != TileColor.STRONGER : (c, o) is (TileColor.RED, TileColor.GREEN) or (TileColor.GREEN, TileColor.BLUE) or (TileColor.BLUE, TileColor.RED) or (TileColor.YELLOW, TileColor.PURPLE) or (TileColor.PURPLE, TileColor.YELLOW) || o == TileColor.WEAKER && c is >= TileColor.RED and <= TileColor.PURPLE;
    public static bool WeakerThan(this TileColor c, TileColor o) => c == TileColor.WEAKER ? o != TileColor.WEAKER : (c, o) is (TileColor.RED, TileColor.BLUE) or (TileColor.GREEN, TileColor.RED) or (TileColor.BLUE, TileColor.GREEN) or (TileColor.YELLOW, TileColor.YELLOW) or (TileColor.PURPLE, TileColor.PURPLE) || o == TileColor.STRONGER && c is >= TileColor.RED and <= TileColor.PURPLE;
}
