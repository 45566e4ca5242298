using System.Diagnostics;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>Fights battles that are not shown, one after the other, for a part of every frame.</summary>
public sealed class SpeedBattleSession(ISpeedBattleRunner runner, int battles, IServerClock clock, MainLoop loop, ILog log)
{
    static readonly TimeSpan TimePerFrame = TimeSpan.FromSeconds(1.0 / 90);
    readonly SpeedBattleState[] _battles = [.. Enumerable.Range(0, battles).Select(index => new SpeedBattleState(index, SpeedBattleStatus.NOT_STARTED))];
    bool _isStarted;

    /// <summary>Any battle of the series has got further.</summary>
    public event Action? OnBattleStageChanged;

    public string Id { get; } = Guid.NewGuid().ToString();
    public ISpeedBattleRunner Runner => runner;

    /// <summary>All battles of the series, in order.</summary>
    public IReadOnlyList<SpeedBattleState> Battles => _battles;
    public bool IsCompleted { get; private set; }

    /// <summary>The series ends with the running battle.</summary>
    public bool IsAborting { get; private set; }

    /// <summary>The running battle ends as soon as it can, as lost.</summary>
    public bool IsStoppingBattle { get; private set; }

    /// <summary>Once; later calls do nothing.</summary>
    public async Task Start()
    {
        if (_isStarted) return;
        _isStarted = true;
        for (var index = 0; index < battles && !IsAborting; index++) await Fight(index);
        IsCompleted = true;
        OnBattleStageChanged?.Invoke();
    }

    public void AbortSession()
    {
        IsAborting = true;
        foreach (var waiting in _battles.Where(battle => battle.Status == SpeedBattleStatus.NOT_STARTED).ToArray())
            Change(waiting with { Status = SpeedBattleStatus.CANCELLED });
    }

    public void AbortBattle() => IsStoppingBattle = true;

    /// <summary>A battle that fails is the last one.</summary>
    async Task Fight(int index)
    {
        IsStoppingBattle = false;
        Change(_battles[index] with { Status = SpeedBattleStatus.RUNNING, StartTimestamp = clock.CurrentServerTime });
        try
        {
            var started = await runner.StartBattle();
            if (!started.Success)
            {
                Fail(index, started.Error);
                return;
            }
            var battlefield = started.Data!.Battlefield;
            Change(_battles[index] with { BattleGuid = started.Data.BattleGuid, TurnLimit = battlefield.GetTurnLimit() });
            await Play(battlefield);
            var finished = await runner.FinishBattle(started.Data, battlefield.BattleStatus);
            if (!finished.Success) Fail(index, finished.Error);
            else Change(_battles[index] with
            {
                Status = SpeedBattleStatus.COMPLETED,
                EndTimestamp = clock.CurrentServerTime,
                Result = battlefield.BattleStatus,
                ReachEndTurn = battlefield.IsTurnExpired(),
                IsStopped = IsStoppingBattle,
            });
        }
        catch (Exception e)
        {
            Fail(index, new(e));
        }
    }

    async Task Play(IBattlefield battlefield)
    {
        while (!battlefield.IsFinished)
        {
            var begin = Stopwatch.GetTimestamp();
            do
            {
                if (IsStoppingBattle) battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
                battlefield.Process();
            }
            while (!battlefield.IsFinished && Stopwatch.GetElapsedTime(begin) < TimePerFrame);
            await loop.NextFrame();
        }
    }

    void Fail(int index, ErrorData error)
    {
        log.Error($"A quick battle failed: {error}");
        AbortSession();
        Change(_battles[index] with { Status = SpeedBattleStatus.ERROR, EndTimestamp = clock.CurrentServerTime });
    }

    void Change(SpeedBattleState battle)
    {
        _battles[battle.Index] = battle;
        OnBattleStageChanged?.Invoke();
    }
}
