using Autofac;
using Thornvale.Battles.Modes;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Net.Messages;

namespace Thornvale.DevTools;

/// <summary>
/// Who fights in debug battles: somebody who owns everything there is. The services of heroes, teams and battles serve him in a scope of his own, just as they
/// serve the real player, whom nothing of it touches.
/// </summary>
public sealed class DebugPlayer(SceneScope game) : IDisposable
{
    readonly SceneScope _scope = new(game, services =>
    {
        services.Instance(new Gamestate());
        services.Single<HeroCollectionService>();
        services.Single<DragonsService>();
        services.Single<BoostersInfoHelper>();
        services.Single<PlayerRoster>();
        services.Single<BattleLoader>();
        services.Single<SummaryServices>();
        services.Single<BattleModeServices>();
        services.RegisterType<FreeRevives>().As<BattleRevives>().SingleInstance();
        services.Single<DebugCreatureCollection>();
        services.Single<DebugSkills>();
        services.Single<DebugBattleTeamSaveManager>();
        services.Single<DebugBattleMode>();
    });

    public DebugBattleMode Mode => _scope.Container.Resolve<DebugBattleMode>();

    public void Dispose() => _scope.Dispose();

    /// <summary>The server knows of no battle to pay for.</summary>
    sealed class FreeRevives(Gamestate gamestate, ReviveMessage message) : BattleRevives(gamestate, message)
    {
        public override Task<MessageResult> Revive(string battleId, CancellationToken cancel) => Task.FromResult(new MessageResult());
    }
}
