using Thornvale.Battles.Window;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Window;

/// <summary>A battle mode that does what a test wants.</summary>
sealed class TestMediator : IBattlefieldMediator
{
    public Action<IBattleFieldAction>? Before;
    public Func<Task>? Submit;
    public BattleStatus? Result;
    public int Seconds;
    public bool Finished;
    public BattlefieldRules Rules = new();

    public Observable<BattlefieldPanelSettings> PanelSettings { get; } = new(new());
    public ObservableSet<string> BattlefieldHighlights { get; } = new();
    public Observable EnableAutoplay { get; } = new();

    public void RequestChatPanelAction() { }

    public Task SubmitBattleResults(BattleStatus battleResult, int timeElapsed, int turns)
    {
        (Result, Seconds) = (battleResult, timeElapsed);
        return Submit?.Invoke() ?? Task.CompletedTask;
    }

    public void FinishBattleAction() => Finished = true;

    public Task PreBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel)
    {
        Before?.Invoke(action);
        return Task.CompletedTask;
    }

    public Task PostBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel) => Task.CompletedTask;
    public void SubmitInputEvent(object inputEvent) { }
}
