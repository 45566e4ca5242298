using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Maps;
using Thornvale.Server.Quests;

namespace Thornvale.Tests;

/// <summary>The battles of the lessons are won as soon as the newcomer comes there.</summary>
public sealed class StandIns : IFeatureModule
{
    /// <summary>Where the battles are won.</summary>
    public static RunningGame Game { get; set; } = null!;

    public void Install(ContainerBuilder services)
    {
        services.Single<DragonBattle>();
        services.Single<Battle>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new FeatureEntry<DragonBattle>(ApplicationFeatures.TUTORIAL_BATTLE), new FeatureEntry<Battle>(ApplicationFeatures.TUTORIAL_HEX_BATTLE),
    ];

    sealed class DragonBattle(FinishTutorialBattleMessage finish, ApplicationNavigation navigation) : NavigationElementBase
    {
        public override async Task StartUp(object? parameters)
        {
            await finish.SendAsync(new());
            navigation.ContinueWhenFree().Forget();
        }
    }

    sealed class Battle(ITutorialManager tutorials, RegionService regions, Gamestate gamestate, MainLoop loop, ApplicationNavigation navigation) : NavigationElementBase
    {
        public override async Task StartUp(object? parameters)
        {
            var (place, lessons) = ((TutorialHexBattleParameters)parameters!, gamestate.ScheduledOnboarding.Length);
            Game.OnServer(player =>
            {
                Game.Server.Get<MapProgress>().Win(player, place.HexMapId, Difficulty.NORMAL, place.HexTileName, stars: 3, seconds: 60);
                player.Did("finish_battle", to: new FoughtBattle(new(), BattleType.HEX_MAP, BattleStatus.WON));
            });
            regions.VisitRegion(place.HexMapId, Difficulty.NORMAL); // the answer brings all that
            await loop.Until(() => gamestate.ScheduledOnboarding.Length < lessons);
            tutorials.ActiveOnboarding!.Finish();
            tutorials.UpdateActiveOnboarding();
            navigation.ContinueWhenFree().Forget();
        }
    }
}
