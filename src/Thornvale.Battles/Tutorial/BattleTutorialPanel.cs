namespace Thornvale.Battles.Tutorial;

/// <summary>Greets a new player before the first battle of all. Whoever has played before may sign in instead.</summary>
public sealed class BattleTutorialPanel(LogoutPanel accounts, Action onComplete) : SelectableModelBase
{
    public LogoutPanel Accounts => accounts;
    public void Continue() => onComplete();
}
