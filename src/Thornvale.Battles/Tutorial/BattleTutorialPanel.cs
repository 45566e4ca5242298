using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.Tutorial;

/// <summary>Greets a new player before the first battle of all.</summary>
public sealed class BattleTutorialPanel(Action onComplete) : SelectableModelBase
{
    public void Continue() => onComplete();
}
