namespace Thornvale.Battles.Outcome;

/// <summary>How a battle ended. The battle mode goes on when the player has seen it.</summary>
public sealed class BattleResultPanel(BattleType battleType, BattleStatus battleResult, int stars, Action? onCompleted)
{
    public BattleType BattleType => battleType;
    public BattleStatus BattleResult => battleResult;
    public int Stars => stars;
    public bool Completed { get; private set; }

    public void CompletedAction()
    {
        Completed = true;
        onCompleted?.Invoke();
    }
}
