/*
 * Replays reported actions onto its own copy of each creature's values and compares the result
 * with the live battle. Play takes a batch of actions, snapshots creatures when a battle or wave
 * starts, and adds up the changes. AssertShows then compares the current state, and AssertCounted
 * compares the running totals with the statistics. The copies last from call to call, so batches
 * have to be played in order and without gaps.
 */
namespace Thornvale.Combat.Tests.Engine;

/// <summary>Knows the battle only from its actions, as a screen does: the state at the start of each wave, and the changes since.</summary>
sealed class Playback
{
    /// <summary>
    /// A change for a creature that hasn't been snapshotted throws, so a start action has to come
    /// before it.
    /// </summary>
    readonly Dictionary<CreatureBattleState, Shown> _creatures = [];
    /// <summary>
    /// Dragons have no snapshot and count from 0.
    /// </summary>
    readonly Dictionary<TeamCommander, int> _dragonMana = [];

    sealed class Shown
    {
        public int Health { get; set; }
        public int Mana { get; set; }
        public int Shield { get; set; }
        public bool Alive { get; set; }
        /// <summary>
        /// Unlike the values above, this and ManaGained only grow; they are totals for
        /// AssertCounted.
        /// </summary>
        public int Damage { get; set; }
        public int ManaGained { get; set; }
        public List<TimedEffect> Effects { get; } = [];
    }

    public void Play(IReadOnlyList<IBattleFieldAction> actions, IBattlefield battle)
    {
        foreach (var action in actions)
        {
            // The snapshot reads the live battle, not the action, so Play has to run before the
            // battle moves on. Otherwise later changes would be in the snapshot and be added
            // again.
            if (action is BattleStarted or NewWaveAction)
            {
                foreach (var creature in battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures()))
                    Show(creature);
            }
            if (ChangesOf(action) is { } changes)
                Play(changes);
        }
    }

    /// <summary>
    /// TryAdd leaves known creatures alone, so a new wave can't hide a drift in the survivors.
    /// Effects start empty and have to arrive as changes.
    /// </summary>
    void Show(CreatureBattleState creature) => _creatures.TryAdd(creature, new Shown
    {
        Health = creature.Health,
        Mana = creature.Mana,
        Shield = creature.Shield,
        Alive = creature.Alive,
    });

    /// <summary>
    /// Looks the property up by name, so it works for any action type. An action without it gives
    /// null and is skipped.
    /// </summary>
    static BattleActionChanges? ChangesOf(IBattleFieldAction action) =>
        action.GetType().GetProperty("Changes")?.GetValue(action) as BattleActionChanges;

    void Play(BattleActionChanges changes)
    {
        foreach (var change in changes.HealthChanges)
        {
            var creature = _creatures[change.Creature];
            creature.Health += change.ChangeValue;
            // Counts only harm across the two sides, by comparing the signs of the ids. Source 3
            // taking 40 from creature -2 adds 40; source -1 doing so adds nothing.
            if (change.ChangeValue < 0 && change.ChangeType != HealthChangeType.UNDEFINED && change.SourceId > 0 != change.Creature.Id > 0)
                creature.Damage -= change.ChangeValue;
        }
        foreach (var change in changes.ManaChanges)
        {
            var creature = _creatures[change.Creature];
            creature.Mana += change.ChangeValue;
            creature.ManaGained += Math.Max(0, change.ChangeValue);
        }
        foreach (var change in changes.ShieldChanges)
            _creatures[change.Creature].Shield += change.ChangeValue;
        foreach (var change in changes.DragonManaChanges)
            _dragonMana[change.Dragon] = _dragonMana.GetValueOrDefault(change.Dragon) + change.ChangeValue;
        foreach (var change in changes.TimedEffectChanges)
            Play(change, _creatures[change.Creature].Effects);
        // Comes after the effect changes, so a death also clears effects gained in the same
        // action.
        foreach (var change in changes.StatusChanges)
        {
            var creature = _creatures[change.Creature];
            creature.Alive = change.Resurrected || (creature.Alive && !change.Died);
            if (change.Died)
                creature.Effects.Clear();
        }
    }

    static void Play(TimedEffectChange change, List<TimedEffect> effects)
    {
        switch (change.ChangeType)
        {
            case TimedEffectChangeType.NEW:
                effects.Add(change.TimedEffect);
                break;
            // The new effect goes to the end, not into the old one's place. The order counts,
            // because AssertShows compares the lists as sequences.
            case TimedEffectChangeType.NEW_REPLACE:
                effects.Remove(change.Replaced!);
                effects.Add(change.TimedEffect);
                break;
            case TimedEffectChangeType.EXPIRED or TimedEffectChangeType.STRIPED or TimedEffectChangeType.CLEANSE:
                effects.Remove(change.TimedEffect);
                break;
        }
    }

    public void AssertShows(IBattlefield battle)
    {
        foreach (var creature in battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures()))
        {
            var shown = _creatures[creature];
            // The name is in both tuples only so that a failure tells which creature differs.
            Assert.Equal(
                (creature.ToString(), creature.Health, creature.Mana, creature.Shield, creature.Alive),
                (creature.ToString(), shown.Health, shown.Mana, shown.Shield, shown.Alive));
            Assert.Equal(creature.TimedEffects, shown.Effects);
        }
        foreach (var (dragon, mana) in _dragonMana)
            Assert.Equal(dragon.Mana, mana);
    }

    /// <summary>What creatures in overkill take counts without changing their health.</summary>
    public void AssertCounted(BattlefieldStats stats)
    {
        foreach (var (creature, shown) in _creatures)
        {
            var data = stats.CreaturesStats.Creatures[creature.Id];
            if (creature.PassiveEffects.All(effect => effect.PassiveAbilityId != "overkill"))
                Assert.Equal((creature.Id, (uint)shown.Damage), (creature.Id, data.GetTotalReceiveDamage()));
            // Summed over the waves, because the total here isn't reset between them.
            Assert.Equal((creature.Id, (uint)shown.ManaGained), (creature.Id, (uint)data.WaveFightStats.Sum(wave => wave.Stats.ManaGained)));
        }
    }
}
