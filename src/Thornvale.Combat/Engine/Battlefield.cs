namespace Thornvale.Combat.Engine;

/// <summary>
/// The battle engine. This part holds what belongs to a battle and takes the player's input; the others hold the steps of the battle, the attacks and skills,
/// the effects and requests, and the automatic moves.
/// </summary>
public sealed partial class Battlefield : IBattlefield, ITurnRule2, IBattleFieldRequestProcessor
{
    const string LevelSuffix = "_level_";

    readonly BattlefieldConfig _config;
    readonly Action<string?, string>? _onBoosterUsed;
    readonly string? _battleId;
    readonly Queue<object> _interrupts = [];
    readonly Dictionary<string, List<CreatureBattleState>> _passivesInBattle = [];
    /// <summary>A battle that waits for the player makes many steps in which nothing happens.</summary>
    List<IBattleFieldAction> _unused = [];
    BattlefieldContext _context = null!;
    CreatureTurnOrderManager _turnOrder = null!;
    TriggersHandler _triggersHandler = null!;
    bool _autoPlay;

    /// <summary>The battle stands before its teams do, since skills and passive effects are built over it; they come with the setup.</summary>
    public Battlefield(
        BattlefieldConfig config,
        BattleType battleType,
        IBattleRandom random,
        IBattleLog log,
        BattleParameters parameters,
        Action<string?, string>? onBoosterUsed = null,
        string? battleId = null)
    {
        _config = config;
        _onBoosterUsed = onBoosterUsed;
        _battleId = battleId;
        BattleType = battleType;
        Random = random;
        Log = log;
        Parameters = parameters;
        GameBoard = new GameBoard(config, random);
        AutoSwapRules = new AutoAttack(GameBoard, config, random);
        TargetManager = new BattlefieldTargetManager(random);
    }

    public event Action<IReadOnlyList<IBattleFieldAction>>? OnAdvanceBattle;

    public IBattleRandom Random { get; }
    public IBattleLog Log { get; }
    public GameBoard GameBoard { get; }
    public AutoAttack AutoSwapRules { get; }
    public BattlefieldTargetManager TargetManager { get; }
    public BattlefieldStats Stats { get; private set; } = null!;
    public BattleType BattleType { get; }
    public BattleParameters Parameters { get; }

    public int TurnIndex => _context.TurnIndex;
    public CreatureBattleState? CurrentTurnCreature => _context.CurrentTurn?.Creature;
    public BattleStatus BattleStatus => _context.BattleStatus;
    public ICustomBoardStrategy? BoardStrategy { get; private set; }
    public CreatureTeam HeroTeam => _context.HeroTeam;
    public CreatureTeam EnemyTeam => _context.EnemyTeam;
    public bool IsFinished => _context.Stage == BattleStage.FINISHED;
    public bool IsRunning => _context.Stage is BattleStage.RUNNING or BattleStage.REVIVE;

    public bool AutoPlay
    {
        get => _autoPlay;
        set
        {
            _autoPlay = value;
            TargetManager.SetAutoPlay(value);
        }
    }

    public void Setup(BattlefieldContext context, ICustomBoardStrategy? boardStrategy)
    {
        _context = context;
        _turnOrder = new CreatureTurnOrderManager(Parameters.AttackSpeedDistribution, context);
        _triggersHandler = new TriggersHandler(context, this);
        BoardStrategy = boardStrategy;
        Stats = new BattlefieldStats(HeroTeam, EnemyTeam, Log);
        GameBoard.GenerateNewGrid(BoardStrategy);
        TargetManager.Setup(HeroTeam, EnemyTeam, _config);
        AutoPlay = Parameters.AutoPlay;
        _interrupts.Clear();
        context.Setup();
    }

    public void Process()
    {
        var actions = _unused;
        ProcessBattle(actions);
        // Whoever listens may keep what it gets.
        if (actions.Count == 0)
        {
            Publish([]);
            return;
        }
        _unused = [];
        Publish(actions);
    }

    void Publish(IReadOnlyList<IBattleFieldAction> actions) => OnAdvanceBattle?.Invoke(actions);

    /// <summary>The preview is only for the screen; a battle without one saves the work.</summary>
    CreatureQueue GetCreatureQueue() => OnAdvanceBattle == null ? new CreatureQueue([], false, 0) : _turnOrder.GetCreatureQueue();

    public void Interrupt(object request) => _interrupts.Enqueue(request);

    public void ResumeAfterDefeat(bool shouldRevive) => _context.SaveReviveDecision(shouldRevive);

    public bool IsTeamActive(BattleTeam team) => CurrentTurnCreature?.Team == team;

    public bool IsTurnExpired() => _context.IsEndTurnReached();

    public int GetTurnLimit() => _context.TurnLimit;

    public bool PreviewSwap(BoardCell first, BoardCell second, out TileGrid? preview)
    {
        GameBoard.PreviewSwap(first, second, out var swappable, out var valid, out preview);
        // Only the first move of a turn has to match.
        return swappable && (valid || _context.CurrentTurn is { MoveCount: > 0 });
    }

    /// <summary>Swaps are taken while the turn has moves left; later ones would resolve the board twice.</summary>
    public void SwapTiles(BoardCell first, BoardCell second)
    {
        if (_context.CurrentTurn is not { CanSwap: true } turn)
            return;
        if (!PreviewSwap(first, second, out _))
        {
            Publish([new InvalidMoveAction(first, second)]);
            return;
        }
        GameBoard.SwapTiles(first, second);
        turn.MoveCount++;
        var swap = new TileGridChanges(GameBoard.GRID_WIDTH, GameBoard.GRID_HEIGHT, TileGridChanges.ChangeReason.SwapTiles);
        swap.SetSwap(first, second);
        if (turn.MovesLeft > 0)
        {
            Publish([new NextMoveAction { States = [GameBoard.TileGrid], Changes = [swap], MovesLeft = turn.MovesLeft }]);
            return;
        }
        turn.States.Add(GameBoard.TileGrid);
        turn.Changes.Add(swap);
        ResolveBoard(turn);
        Publish([new LastMoveAction()]);
    }

    public void InvokeActiveSkill(
        SkillInvoker invoker, CreatureBattleState? targetedAlly, CreatureBattleState? targetedOpponent, float optimalTargetChance)
    {
        Stats.OnManualSkillActivation(invoker);
        ProcessActiveSkill(invoker, targetedAlly, targetedOpponent, optimalTargetChance);
    }

    public void AddPassiveToCache(CreatureBattleState invoker, string abilityId)
    {
        var suffix = abilityId.IndexOf(LevelSuffix, StringComparison.Ordinal);
        var key = suffix < 0 ? abilityId : abilityId[..suffix];
        if (!_passivesInBattle.TryGetValue(key, out var carriers))
            _passivesInBattle[key] = carriers = [];
        carriers.Add(invoker);
    }

    public CreatureBattleState? GetFirstHeroInTeamWithThisPassive(string abilityId, BattleTeam team) =>
        _passivesInBattle.GetValueOrDefault(abilityId)?.Find(carrier => carrier.Alive && carrier.Team == team);

    public void DebugSkipTurn()
    {
        const int MoreThanAnyTurnHas = 999;
        if (_context.CurrentTurn is { } turn)
            turn.MoveCount = MoreThanAnyTurnHas;
    }

    public void DebugReapCreatures(BattleActionChanges changes) => ReapCreatures(changes, []);

    public IBattleFieldAction ProcessDebugRequest(IDebugRequest request)
    {
        var action = request.Execute(_context);
        if (action is DebugRefreshAction refresh)
            DebugReapCreatures(refresh.Changes);
        return action;
    }
}
