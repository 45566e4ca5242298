namespace Thornvale.Combat.Rules;

/// <summary>A battle is lost when its turns are used up; 0 means no limit.</summary>
public readonly record struct TurnLimitRule(int TurnLimit)
{
    public bool IsActive => TurnLimit > 0;

    public bool TurnsExpired(int turnCount) => IsActive && turnCount >= TurnLimit;
}
