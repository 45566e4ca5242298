using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.State;
using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.LevelUp;

/// <summary>Shows what a lesson, or another star, has made of a hero, and asks where to go next.</summary>
public sealed record HeroUpgradeWindow(WindowStack WindowStack, Creature HeroBefore, Creature HeroAfter)
{
    public enum ActionType { DEFAULT_CLOSE, OPEN_ASCENSION_TAB, OPEN_HEROES }

    public bool IsAscension => HeroAfter.Ascension > HeroBefore.Ascension;

    public void ConfirmAction(ActionType action) => WindowStack.PopWithResult(this, action).Forget();

    public static async Task Show(FeedingServices services, Creature before, Creature after)
    {
        switch (await services.WindowStack.PushForResult<ActionType>(new HeroUpgradeWindow(services.WindowStack, before, after)))
        {
            case ActionType.OPEN_ASCENSION_TAB: await services.HeroesScene.Open(new(Mode.ASCENSION, after.Id)); break;
            case ActionType.OPEN_HEROES: await services.HeroesScene.OpenListAsync(); break;
        }
    }
}
