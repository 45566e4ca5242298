using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Balance;

/// <summary>Somebody who plays the heroes by hand: again and again he uses a skill or swaps two tiles.</summary>
abstract class HandPlayer(IBattlefield battle, GameConfig config)
{
    /// <summary>Skills that give each other mana could go on for ever.</summary>
    const int MostSkills = 20;

    int _skills;

    protected IBattlefield Battle => battle;
    protected GameConfig Config => config;
    protected int MovesLeft { get; private set; }
    protected bool IsNewTurn { get; private set; }
    protected CreatureBattleState Hero => battle.CurrentTurnCreature!;
    protected IReadOnlyList<CreatureBattleState> Targets => BoardAttackHelper.GetAllowedTargets(Hero, battle.EnemyTeam);

    public void Play()
    {
        battle.OnAdvanceBattle += Watch;
        while (!battle.IsFinished)
        {
            if (MovesLeft > 0 && battle.IsRunning && Hero is { Alive: true, Awake: true } && battle.EnemyTeam.HasAliveCreature()) Act();
            battle.Process();
        }
    }

    void Watch(IReadOnlyList<IBattleFieldAction> actions)
    {
        foreach (var action in actions)
            if (action is StartTurnAction turn) (MovesLeft, IsNewTurn, _skills) = (turn.Active && turn.Attacker.Team == BattleTeam.HEROES ? turn.MovesLimit : 0, true, 0);
            else if (action is NextMoveAction or LastMoveAction) (MovesLeft, IsNewTurn) = (action is NextMoveAction move ? move.MovesLeft : 0, false);
    }

    protected abstract void Act();

    protected SkillInvoker[] FindReady() => _skills == MostSkills ? [] :
    [
        .. battle.HeroTeam.AllCreatures().Append<SkillInvoker?>(battle.HeroTeam.Dragon).OfType<SkillInvoker>()
            .Where(invoker => invoker.SkillReady && SkillTargetingHandler.HasValidTargets(invoker, battle.HeroTeam, battle.EnemyTeam)),
    ];

    /// <summary>A skill for one of his heroes goes to the weakest.</summary>
    protected void Use(SkillInvoker invoker)
    {
        _skills++;
        var ally = invoker.Skill!.RequireAttackerTarget
            ? SkillTargetingHandler.GetSelectableTargets(invoker, invoker.Skill, battle.HeroTeam, battle.EnemyTeam).MinBy(hero => hero.GetRemainingHealth()) : null;
        battle.InvokeActiveSkill(invoker, ally, battle.TargetManager.GetSelectedTarget(invoker), optimalTargetChance: 1);
    }

    protected void Swap((BoardCell First, BoardCell Second) cells) => ((ITurnRule2)battle).SwapTiles(cells.First, cells.Second);

    /// <summary>All swaps of two neighbours, with the boards after them.</summary>
    protected IEnumerable<((BoardCell First, BoardCell Second) Cells, TileGrid Grid, bool IsMatch)> FindSwaps()
    {
        for (var x = 0; x < GameBoard.GRID_WIDTH; x++)
            for (var y = 0; y < GameBoard.GRID_HEIGHT; y++)
                foreach (var other in (BoardCell[])[new(x + 1, y), new(x, y + 1), new(x + 1, y + 1), new(x + 1, y - 1)])
                {
                    if (!battle.GameBoard.TileGrid.ValidTile(other.X, other.Y)) continue;
                    battle.GameBoard.PreviewSwap(new(x, y), other, out _, out var isMatch, out var grid);
                    if (grid != null) yield return ((new(x, y), other), grid, isMatch);
                }
    }
}

/// <summary>Any match will do, and every skill at once.</summary>
sealed class RandomPlayer(IBattlefield battle, GameConfig config, Random random) : HandPlayer(battle, config)
{
    protected override void Act()
    {
        if (FindReady() is [var invoker, ..])
        {
            Use(invoker);
            return;
        }
        var swaps = FindSwaps().ToLookup(swap => swap.IsMatch);
        Swap(random.GetItems([.. (swaps.Contains(true) ? swaps[true] : swaps[false]).Select(swap => swap.Cells)], 1)[0]);
    }
}

/// <summary>Every skill at once, and always the swap that the game would show him against the weakest enemy.</summary>
sealed class GreedyPlayer(IBattlefield battle, GameConfig config) : HandPlayer(battle, config)
{
    protected override void Act()
    {
        if (FindReady() is [var invoker, ..])
        {
            Use(invoker);
            return;
        }
        Battle.AutoSwapRules.EvaluateSwap(Hero, Targets.MinBy(target => target.Health), out var first, out var second, allowEmptyMove: true, optimalMoveChance: 1);
        Swap((first, second));
    }
}

/// <summary>
/// Looks for the best swaps of a whole turn, weighs damage against mana, aims at those who are dangerous and soon gone, and keeps skills until they are worth it.
/// </summary>
sealed class ThoughtfulPlayer(IBattlefield battle, GameConfig config) : HandPlayer(battle, config)
{
    /// <summary>So many rows of swaps he has in mind at a time.</summary>
    const int Ideas = 8;

    const float Weakened = 0.7f, Hurt = 0.45f, NearlyOver = 0.25f;

    /// <summary>What a full bar of mana is worth, in attacks.</summary>
    const float WorthOfSkill = 1.3f;

    Queue<(BoardCell, BoardCell)> _plan = [];

    protected override void Act()
    {
        if (IsNewTurn)
        {
            var target = Targets.MaxBy(enemy => DangerOf(enemy) / ToughnessOf(enemy))!;
            if (Battle.TargetManager.ManualTarget != target) Battle.TargetManager.SetManualTarget(target);
            if (ChooseSkill() is { } invoker)
            {
                Use(invoker);
                return;
            }
            Plan(target);
        }
        Swap(_plan.TryDequeue(out var next) ? next : FindSwaps().First().Cells);
    }

    static float DangerOf(CreatureBattleState enemy) => enemy.TotalAttack * enemy.SpeedGainFactor * (1 + enemy.Mana / 200f);

    float ToughnessOf(CreatureBattleState enemy) =>
        (enemy.Health + enemy.Shield) * (1 + enemy.Defense / 400f) / (1 + 0.25f * Hero.CreatureColor.AffinityTo(enemy.CreatureColor));

    /// <summary>He heals whoever needs it, then weakens the enemies, then hits them, but lets the last of a wave fall without a skill.</summary>
    SkillInvoker? ChooseSkill()
    {
        var (heroes, enemies) = (Battle.HeroTeam.AliveCreatures(), Battle.EnemyTeam);
        var needsHealing = heroes.Average(hero => hero.GetRemainingHealth()) < Weakened || heroes.Exists(hero => hero.GetRemainingHealth() < Hurt);
        var isWorthIt = enemies.CurrentWave == enemies.Waves.Count - 1 || enemies.AliveCreatures().Sum(enemy => enemy.Health) >= NearlyOver * enemies.AllCreatures()
            .Max(enemy => enemy.MaxHealth);
        return (from invoker in FindReady()
                let kinds = KindsOf(invoker.Skill!.Config).ToArray()
                let place = kinds.Contains(SkillType.RESURRECT) ? 0 : kinds.Contains(SkillType.ATTACK) ? 3 : kinds.Contains(SkillType.HEAL) ? 1 : 2
                where place == 0 || (place == 1 ? needsHealing : isWorthIt)
                orderby place
                select invoker).FirstOrDefault();
    }

    IEnumerable<SkillType> KindsOf(BaseSkillConfig skill) =>
        skill is CompositeSkillConfig composite ? composite.ElementIds.SelectMany(id => KindsOf(Config.SkillsConfig.GetSkillConfig(id)!)) : [skill.Type];

    void Plan(CreatureBattleState target)
    {
        var (board, now) = (Battle.GameBoard, Battle.GameBoard.TileGrid);
        (TileGrid Grid, (BoardCell, BoardCell)[] Swaps)[] ideas = [(now, [])];
        for (var move = 0; move < MovesLeft; move++)
        {
            (TileGrid Grid, (BoardCell, BoardCell)[] Swaps)[] next =
            [
                .. ideas.SelectMany(idea =>
                {
                    board.TileGrid = idea.Grid;
                    return FindSwaps().Where(swap => swap.IsMatch).Select(swap => (swap.Grid, ((BoardCell, BoardCell)[])[.. idea.Swaps, swap.Cells])).ToArray();
                }).OrderByDescending(idea => WorthOf(idea.Grid, target)).Take(Ideas),
            ];
            if (next.Length == 0) break;
            ideas = next;
        }
        board.TileGrid = now;
        _plan = new(ideas[0].Swaps);
    }

    float WorthOf(TileGrid grid, CreatureBattleState target)
    {
        var (rules, tiles) = (Config.BattlefieldConfig, BoardAttackHelper.CalculateCollectedTiles(grid, comboLevel: 0));
        var damage = tiles.ColorTiles.Index().Where(color => color.Item > 0)
            .Sum(color => BoardAttackHelper.CalculateDamage(Hero, target, (TileColor)color.Index, color.Item, tiles.ComboLevel, criticalHit: false, mod: default, rules).Damage);
        var mana = Battle.HeroTeam.AliveCreatures().Sum(hero => Math.Min(ManaSkillInvoker.MAX_MANA - hero.Mana,
            (hero == Hero ? 1 : rules.PassiveManaGainFactor) * hero.ManaGainFactor * tiles.ColorTiles[(int)hero.Creature.Color]));
        return damage + WorthOfSkill * Hero.TotalAttack * mana / ManaSkillInvoker.MAX_MANA;
    }
}
