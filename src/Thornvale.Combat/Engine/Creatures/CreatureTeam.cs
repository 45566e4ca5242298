using System.Collections.Immutable;

namespace Thornvale.Combat.Engine;

/// <summary>One side of a battle: its creatures in waves, of which one fights at a time, its dragon and its boosters.</summary>
public sealed class CreatureTeam
{
    List<CreatureBattleState?>? _listedWave;
    int _listedSlots;
    ImmutableArray<CreatureBattleState> _creatures = [];

    public BattleTeam TeamType { get; set; }
    public BattleType BattleType { get; set; }

    /// <summary>The creatures of each wave by slot.</summary>
    public List<List<CreatureBattleState?>> Waves { get; set; } = [];
    public List<Booster> Boosters { get; set; } = [];
    public TeamCommander? Dragon { get; set; }

    /// <summary>The creature whose leader skill works on the whole side.</summary>
    public CreatureBattleState? Leader { get; set; }

    /// <summary>The side belongs to the world, not to a player.</summary>
    public bool IsMonstersTeam { get; set; }
    public int CurrentWave { get; set; }

    /// <summary>The creatures of the current wave, the dead included. Empty after the last wave.</summary>
    public ImmutableArray<CreatureBattleState> AllCreatures()
    {
        if (CurrentWave >= Waves.Count)
            return [];
        var wave = Waves[CurrentWave];
        // Asked for many times in every step, and a wave hardly ever changes.
        if (wave != _listedWave || wave.Count != _listedSlots)
        {
            _creatures = [.. wave.OfType<CreatureBattleState>()];
            _listedWave = wave;
            _listedSlots = wave.Count;
        }
        return _creatures;
    }

    public List<CreatureBattleState> AliveCreatures()
    {
        var alive = new List<CreatureBattleState>(AllCreatures().Length);
        AddAliveCreatures(alive);
        return alive;
    }

    internal void AddAliveCreatures(List<CreatureBattleState> creatures)
    {
        foreach (var creature in AllCreatures())
        {
            if (creature.Alive)
                creatures.Add(creature);
        }
    }

    public bool HasAliveCreature()
    {
        foreach (var creature in AllCreatures())
        {
            if (creature.Alive)
                return true;
        }
        return false;
    }

    /// <summary>The slots of the current wave.</summary>
    public IReadOnlyList<CreatureBattleState?> AllCreaturesSlots() => Waves[CurrentWave];

    public void ApplyLeaderPassive()
    {
        if (Leader?.LeaderPassiveProvider is not { } provider)
            return;
        foreach (var creature in AliveCreatures())
            creature.AddPassiveEffect(provider(creature));
    }

    /// <summary>A dragon works on the creatures of both sides.</summary>
    public void ApplyDragonPassives(TeamCommander? dragon)
    {
        if (dragon == null)
            return;
        foreach (var creature in AllCreatures())
        {
            foreach (var provider in dragon.DragonPassiveProviders)
                creature.AddPassiveEffect(provider(creature));
        }
    }

    /// <summary>Replaces the infections of earlier opponents by those of the current ones.</summary>
    public void ApplyInfectPassives(CreatureTeam opponentTeam)
    {
        foreach (var creature in AllCreatures())
            creature.RemovePassiveEffects(effect => effect.Triggers.Any(trigger => trigger is IInfectable { Infection: true }));
        foreach (var opponent in opponentTeam.AllCreatures())
        {
            if (opponent.InfectPassiveProvider is not { } provider)
                continue;
            foreach (var creature in AllCreatures())
            {
                foreach (var infection in provider(creature))
                    creature.AddPassiveEffect(infection);
            }
        }
    }
}
