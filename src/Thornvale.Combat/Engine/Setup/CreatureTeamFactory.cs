/*
 * Turns the orders for both sides into teams ready to fight. Each side is first built whole, with
 * its dragon, boosters and waves, and then passive effects are layered on in a fixed order: own
 * abilities, those shared within a wave, special rules, leader. Effects known at the start are
 * attached at once, while those of dragons, leaders and infections are left as providers,
 * functions that make an effect for a given creature when called. MirrorWave reuses the same
 * building and wiring for a wave that joins later, but applies neither special rules nor a leader
 * to it.
 */
namespace Thornvale.Combat.Engine;

/// <summary>Builds both sides of one battle, with the skills and passive effects of everybody.</summary>
public sealed class CreatureTeamFactory(CreaturesConfig creaturesConfig, SkillFactory skillFactory, PassiveEffectFactory passiveEffectFactory)
{
    /// <summary>
    /// Only a creature's own abilities are shared and spread, so these are wired before rules and leaders add theirs.
    /// </summary>
    public (CreatureTeam Heroes, CreatureTeam Enemies) CreateTeams(
        BattleType battleType, CreatureTeamOrder heroTeamOrder, CreatureTeamOrder enemyTeamOrder, ICreatureSpeedGainResolver creatureSpeedGainResolver)
    {
        var heroes = CreateTeam(BattleTeam.HEROES, battleType, heroTeamOrder, creatureSpeedGainResolver);
        var enemies = CreateTeam(BattleTeam.ENEMIES, battleType, enemyTeamOrder, creatureSpeedGainResolver);
        enemies.IsMonstersTeam = battleType is BattleType.HEX_MAP or BattleType.DUNGEON or BattleType.TITAN;
        foreach (var (team, order) in new[] { (heroes, heroTeamOrder), (enemies, enemyTeamOrder) })
        {
            foreach (var wave in team.Waves)
                WireOwnAbilities(wave);
            ApplySpecialRules(team, order.SpecialRules);
            SetLeader(team, order.LeaderId);
        }
        return (heroes, enemies);
    }

    CreatureTeam CreateTeam(BattleTeam side, BattleType battleType, CreatureTeamOrder order, ICreatureSpeedGainResolver resolver)
    {
        // The team has to exist first, because every creature state receives it in its
        // constructor.
        var team = new CreatureTeam { TeamType = side, BattleType = battleType, Dragon = CreateDragon(order.Dragon, side) };
        foreach (var (config, amount) in order.Boosters)
        {
            var booster = new Booster(config, amount, side);
            // Set in a second step, since the skill needs the finished booster as its invoker.
            booster.Skill = skillFactory.Create(booster, config.SkillConfigId);
            team.Boosters.Add(booster);
        }
        // Empty slots stay in the wave as null, so a position is the slot and not a running count:
        // in [A, null, B], B has position 2.
        foreach (var wave in order.Waves)
            team.Waves.Add([.. wave.Select((creature, position) => CreateBattleState(creature, team, position, resolver))]);
        return team;
    }

    CreatureBattleState? CreateBattleState(Creature? creature, CreatureTeam team, int position, ICreatureSpeedGainResolver resolver)
    {
        if (creature == null)
            return null;
        var speedGain = resolver.GetSpeedGain(creature, team.TeamType, position);
        // A creature whose config is not found still fights, with the faction UNDEFINED.
        var state = new CreatureBattleState(creature, speedGain, team, position)
        {
            Faction = creaturesConfig.GetCreatureConfig(creature.CreatureConfigId)?.Faction ?? CreatureFaction.UNDEFINED,
        };
        if (!string.IsNullOrEmpty(creature.SkillConfigId))
            state.Skill = skillFactory.Create(state, creature.SkillConfigId);
        foreach (var ability in creature.PassiveAbilities)
            GivePassive(state, ability, state);
        return state;
    }

    /// <summary>
    /// The owner is the source of the effect and may differ from the creature that carries it: for
    /// a shared ability it is the companion who shares it.
    /// </summary>
    void GivePassive(CreatureBattleState creature, string ability, SkillInvoker owner) =>
        creature.AddPassiveEffect(passiveEffectFactory.Create(creature, ability, owner));

    TeamCommander? CreateDragon(DragonData data, BattleTeam side)
    {
        if (data.Invalid)
            return null;
        var dragon = new TeamCommander(data, side == BattleTeam.HEROES);
        if (data.SkillConfigId != "")
            dragon.Skill = skillFactory.Create(dragon, data.SkillConfigId);
        foreach (var skill in data.SkillsData ?? [])
        {
            // Locked skills, active ones and those without an id are passed over. The effect is
            // made per creature when the provider is called, with the dragon as its owner.
            if (skill is { Unlocked: true, IsPassive: true, Id: { } ability })
                dragon.DragonPassiveProviders.Add(creature => passiveEffectFactory.CreateInRunningBattle(creature, ability, dragon));
        }
        return dragon;
    }

    void WireOwnAbilities(IReadOnlyList<CreatureBattleState?> wave)
    {
        CreatureBattleState[] creatures = [.. wave.OfType<CreatureBattleState>()];
        ApplySharedPassives(creatures);
        SetInfectPassivesProviders(creatures);
    }

    /// <summary>Gives each creature what its companions in the same wave share.</summary>
    void ApplySharedPassives(CreatureBattleState[] creatures)
    {
        // All lists are taken before anything is handed out. If A shares x and B shares y, A ends
        // up with y and B with x; reading B's list only after A's turn would find x there too and
        // give it back to A.
        var shared = Array.ConvertAll(creatures, creature => AbilitiesOf<IShareable>(creature, share => share.Shareable, share => share.Id));
        foreach (var (sharer, abilities) in creatures.Zip(shared))
        {
            foreach (var creature in creatures.Where(creature => creature != sharer))
            {
                foreach (var ability in abilities)
                    GivePassive(creature, ability, sharer);
            }
        }
    }

    void SetInfectPassivesProviders(CreatureBattleState[] creatures)
    {
        foreach (var source in creatures)
        {
            // The ids are read once, here, so passives that a creature gains later, from special
            // rules for instance, do not spread through this provider.
            var abilities = AbilitiesOf<IInfectable>(source, infection => infection.Infectable, infection => infection.Id);
            if (abilities.Length > 0)
            {
                source.InfectPassiveProvider = target =>
                    Array.ConvertAll(abilities, ability => passiveEffectFactory.CreateInRunningBattle(target, ability, source));
            }
        }
    }

    /// <summary>
    /// Duplicates are kept: two matching triggers with the same id yield that id twice.
    /// </summary>
    static string[] AbilitiesOf<T>(CreatureBattleState creature, Func<T, bool> spreads, Func<T, string> idOf) =>
        [.. creature.PassiveEffects.SelectMany(effect => effect.Triggers).OfType<T>().Where(spreads).Select(idOf)];

    void ApplySpecialRules(CreatureTeam team, BattleSpecialRule[] rules)
    {
        foreach (var rule in rules.Where(rule => rule.Type == BattleRuleType.CREATURE_MODIFICATION))
        {
            // Reaches the creatures of all waves, not just the first. Two rules with the same
            // modificator give its effect twice.
            foreach (var creature in GetAllCreatures(team))
                GivePassive(creature, rule.ModificatorId, creature);
        }
    }

    void SetLeader(CreatureTeam team, int? leaderId)
    {
        // A null leaderId equals no id, so the team then has no leader. With a match but no leader
        // skill, Leader is set and only the provider is left out.
        team.Leader = GetAllCreatures(team).FirstOrDefault(creature => creature.Id == leaderId);
        if (team.Leader is { Creature.LeaderSkillConfigId: { Length: > 0 } ability } leader)
            leader.LeaderPassiveProvider = creature => passiveEffectFactory.CreateInRunningBattle(creature, ability, leader);
    }

    static IEnumerable<CreatureBattleState> GetAllCreatures(CreatureTeam team) => team.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>();

    /// <summary>Puts copies of the source's current wave against it, as the next wave. They are enemies of their own, with ids of their own.</summary>
    public IReadOnlyList<CreatureBattleState?> MirrorWave(CreatureTeam team, CreatureTeam source)
    {
        var resolver = new StandardCreatureSpeedGainResolver();
        // Starts at zero or at the lowest id present in either team, and each copy counts down
        // from there: with ids 3 and 7 the copies get -1 and -2, and if -2 is already taken the
        // next is -3. At least one creature must exist, as Min throws on an empty sequence.
        var lastId = Math.Min(0, GetAllCreatures(team).Concat(GetAllCreatures(source)).Min(creature => creature.Id));
        List<CreatureBattleState?> wave = [.. source.AllCreatures().Select(original =>
        {
            var copy = original.Creature.Clone();
            copy.Id = --lastId;
            return CreateBattleState(copy, team, original.Position, resolver);
        })];
        // With three waves and CurrentWave 0, the wave at index 1 is replaced; with CurrentWave 2
        // there is no next one, so the copies are appended.
        if (team.CurrentWave + 1 < team.Waves.Count)
            team.Waves[team.CurrentWave + 1] = wave;
        else
            team.Waves.Add(wave);
        WireOwnAbilities(wave);
        return wave;
    }
}
