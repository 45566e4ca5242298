using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.LevelUp;

/// <summary>Shows what a lesson, or another star, has made of a hero, and asks where to go next.</summary>
public sealed class HeroUpgradeWindow(WindowStack windowStack, Creature heroBefore, Creature heroAfter) : IQuestion<HeroUpgradeWindow.ActionType>
{
    public enum ActionType { DEFAULT_CLOSE, OPEN_ASCENSION_TAB, OPEN_HEROES }

    public Creature HeroBefore => heroBefore;
    public Creature HeroAfter => heroAfter;
    public bool IsAscension => heroAfter.Ascension > heroBefore.Ascension;

    /// <summary>A lesson leads on from here: the player sees all of it, and has one way to go.</summary>
    public bool TutorialMode { get; set; }
    public Action? OnFinishedAnimation { get; set; }

    public Task<ActionType> Show() => windowStack.Ask(this);
    public void ConfirmAction(ActionType action) => windowStack.Answer(this, action).Forget();

    /// <summary>Goes where the player wants to.</summary>
    public Task Follow(ActionType answer, HeroesScene heroesScene) => answer switch
    {
        ActionType.OPEN_ASCENSION_TAB => heroesScene.Open(new(Mode.ASCENSION, heroAfter.Id), pushBack: false),
        ActionType.OPEN_HEROES => heroesScene.OpenListAsync(),
        _ => Task.CompletedTask,
    };
}
