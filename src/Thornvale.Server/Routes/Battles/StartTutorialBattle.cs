using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Routes.Battles;

/// <summary>The player begins his first battle. Nothing is kept of it, so he may begin it again.</summary>
sealed class StartTutorialBattle(GameWorld world) : Route<StartTutorialBattleMessage.Request, StartTutorialBattleMessage.Response>
{
    protected override StartTutorialBattleMessage.Response Handle(PlayerRequest player, StartTutorialBattleMessage.Request request) =>
        world.FirstBattle.Build(world.Config, world.Creatures);
}
