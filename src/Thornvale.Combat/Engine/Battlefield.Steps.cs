namespace Thornvale.Combat.Engine;

/// <summary>The steps of a battle. Each one moves the battle, its wave or its turn on by one stage.</summary>
public sealed partial class Battlefield
{
    void ProcessBattle(List<IBattleFieldAction> actions)
    {
        switch (_context.Stage)
        {
            case BattleStage.NOT_STARTED:
                StartBattle(actions);
                break;
            case BattleStage.REVIVE:
                ProcessRevive(actions);
                break;
            case BattleStage.RUNNING when _context.ShouldStartRevive():
                actions.Add(new AskForReviveAction());
                _context.StartRevive();
                break;
            case BattleStage.RUNNING when _context.IsBattleEnded(out var status) || IsInterrupted(out status):
                actions.Add(new EndGameAction(status));
                Stats.OnWaveEnd(HeroTeam, EnemyTeam);
                _context.EndBattle(status);
                break;
            case BattleStage.RUNNING:
                ProcessWave(actions);
                break;
        }
    }

    void StartBattle(List<IBattleFieldAction> actions)
    {
        CreaturesStatsHandler.OnBattleSetup(_context);
        _turnOrder.OnBattleSetup();
        actions.Add(new BattleStarted
        {
            CreatureQueue = GetCreatureQueue(),
            Heroes = HeroTeam,
            Enemies = EnemyTeam,
            CurrentWave = EnemyTeam.CurrentWave,
            TotalWavesCount = EnemyTeam.Waves.Count,
        });
        _context.StartBattle();
    }

    bool IsInterrupted(out BattleStatus status)
    {
        while (_interrupts.TryDequeue(out var request))
        {
            if (request is TryForceFinishBattle finish)
            {
                status = finish.Result;
                return true;
            }
        }
        status = BattleStatus.UNDEFINED;
        return false;
    }

    void ProcessRevive(List<IBattleFieldAction> actions)
    {
        if (_context.ReviveStage == ReviveStage.PENDING)
            return;
        if (_context.ReviveStage == ReviveStage.ACCEPTED)
        {
            _interrupts.Clear(); // whoever gave up while the last hero fell has thought better of it
            var action = new ReviveAction();
            foreach (var hero in HeroTeam.AllCreatures())
            {
                HealSystem.Revive(hero, hero.MaxHealth, action.Changes);
                ManaSystem.ApplyManaFromSkill(hero, ManaSkillInvoker.MAX_MANA, hero.Id, action.Changes);
            }
            actions.Add(action);
            _turnOrder.OnHeroTeamRevived();
            Stats.OnHeroTeamRevived();
        }
        _context.ConsumeRevive();
    }

    void ProcessWave(List<IBattleFieldAction> actions)
    {
        if (_context.WaveStage == WaveStage.NOT_STARTED)
        {
            _triggersHandler.OnWaveStart(actions);
            _turnOrder.OnWaveStarted();
            actions.Add(new WaveStarted { CreatureQueue = GetCreatureQueue() });
            _context.StartWave();
        }
        else if (_context.IsWaveDefeated())
        {
            // A turn under way goes on in the new wave.
            _context.ChangeWave();
            TargetManager.ReevaluateTargets(actions);
            CreaturesStatsHandler.OnNewWave(_context);
            _turnOrder.OnNewWave();
            Stats.OnWaveEnd(HeroTeam, EnemyTeam);
            var action = new NewWaveAction { CreatureQueue = GetCreatureQueue() };
            foreach (var hero in HeroTeam.AllCreatures())
                TimedEffectSystem.ReportGrowth(hero, action.Changes);
            actions.Add(action);
        }
        else if (_context.CurrentTurn is { } turn)
        {
            ProcessTurn(turn, actions);
        }
        else
        {
            BeginTurn(actions);
        }
    }

    void BeginTurn(List<IBattleFieldAction> actions)
    {
        var creature = _turnOrder.TakeNextCreature();
        _context.CreateCreatureTurn(creature);
        _turnOrder.OnTurnSetup(creature);
        Stats.OnTurnSetup(_context, _autoPlay);
        _triggersHandler.OnPreTurn(creature, actions);
    }

    void ProcessTurn(TurnContext turn, List<IBattleFieldAction> actions)
    {
        switch (turn.Stage)
        {
            case TurnStage.NOT_STARTED when !turn.Creature.Awake:
                actions.Add(new SkipTurnAction { Attacker = turn.Creature, CreatureQueue = GetCreatureQueue() });
                ExecuteTimedEffects(turn, actions, TimedEffectTrigger.START_TURN);
                turn.Stage = TurnStage.COMPLETED;
                break;
            case TurnStage.NOT_STARTED:
                StartTurn(turn, actions);
                break;
            case TurnStage.STARTED:
                ProcessMoves(turn, actions);
                break;
            case TurnStage.BOARD_MOVES_FINISHED:
                var tiles = CollectAttackTiles(turn, actions);
                if (turn.CanAct && tiles.TilesCount > 0)
                    ProcessBoardAttack(turn.Creature, tiles, actions);
                turn.Stage = TurnStage.TILES_COLLECTED;
                break;
            case TurnStage.TILES_COLLECTED:
                _triggersHandler.OnEndTurn(turn.Creature, actions);
                turn.Stage = TurnStage.COMPLETED;
                break;
            case TurnStage.COMPLETED:
                ExecuteTimedEffects(turn, actions, TimedEffectTrigger.END_TURN);
                actions.Add(new EndTurnAction { Attacker = turn.Creature, CreatureQueue = GetCreatureQueue() });
                _turnOrder.EndCreatureTurn(turn.Creature);
                _context.EndTurn();
                break;
        }
    }

    void StartTurn(TurnContext turn, List<IBattleFieldAction> actions)
    {
        var creature = turn.Creature;
        if (!AutoSwapRules.HasMatchingSwap())
            ReshuffleBoard(turn, actions);
        var action = new StartTurnAction
        {
            Attacker = creature,
            CreatureQueue = GetCreatureQueue(),
            MovesLimit = turn.MovesLimit,
            TurnCounter = TurnIndex,
        };
        actions.Add(action);
        _triggersHandler.OnStartTurn(creature, actions);
        ExecuteTimedEffects(turn, actions, TimedEffectTrigger.START_TURN);
        action.Active = creature.Alive;
        if (creature.Alive)
        {
            TargetManager.SetAttacker(creature);
            TargetManager.ReevaluateTargets(actions);
        }
        turn.Stage = TurnStage.STARTED;
    }

    void ProcessMoves(TurnContext turn, List<IBattleFieldAction> actions)
    {
        var canMove = turn.CanAct && !turn.HasDied;
        if (turn.CanSwap && canMove)
        {
            if (_autoPlay || turn.Creature.Team == BattleTeam.ENEMIES)
                AutoMove(turn, actions);
            return;
        }
        // The last swap has resolved the board already.
        if (turn.States.Count == 0)
        {
            ResolveBoard(turn);
            actions.Add(new LastMoveAction());
        }
        turn.Stage = TurnStage.BOARD_MOVES_FINISHED;
    }

    void ResolveBoard(TurnContext turn)
    {
        var resolved = GameBoard.EndTurn();
        Stats.OnSpawnNewTiles(resolved.NewTilesPower);
        turn.States.AddRange(resolved.States);
        turn.Changes.AddRange(resolved.Changes);
    }
}
