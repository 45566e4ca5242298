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
using Thornvale.Server.Players;
using Thornvale.Server.Quests;

namespace Thornvale.Tests;

public sealed class StandIns : IFeatureModule
{
    public static Action<Action<PlayerRequest>> OnServer { get; set; } = _ => { };

    public static Server.Maps.MapProgress? MapProgress { get; set; }

    public void Install(ContainerBuilder services)
    {
        services.Single<Dragon>();
        services.Single<Choice>();
        services.Single<Battle>();
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new FeatureEntry<Dragon>(ApplicationFeatures.TUTORIAL_BATTLE), new FeatureEntry<Choice>(ApplicationFeatures.STARTING_HERO_SELECTION), new FeatureEntry<Battle>(ApplicationFeatures.TUTORIAL_HEX_BATTLE)];

    sealed class Dragon(FinishTutorialBattleMessage finish, ApplicationNavigation navigation) : NavigationElementBase
    {
        public override async Task StartUp(object? parameters)
        {
            await finish.SendAsync(new());
            navigation.ContinueWhenFree().Forget();
        }
    }

    sealed class Choice(OnboardingService service, ApplicationNavigation navigation) : NavigationElementBase
    {
        public override async Task StartUp(object? parameters)
        {
            await service.SelectStartingHero(service.GetStartingHeroes()[0]);
            navigation.ContinueWhenFree().Forget();
        }
    }

    sealed class Battle(ITutorialManager tutorials, RegionService regions, ApplicationNavigation navigation) : NavigationElementBase
    {
        public override async Task StartUp(object? parameters)
        {
            var place = (TutorialHexBattleParameters)parameters!;
            OnServer(player =>
            {
                MapProgress!.Win(player, place.HexMapId, Difficulty.NORMAL, place.HexTileName, 3, 60);
                player.Did("finish_battle", to: new FoughtBattle(new(), BattleType.HEX_MAP, BattleStatus.WON));
            });
            regions.VisitRegion("silverhorn", Difficulty.NORMAL);
            await Task.Yield();
            tutorials.ActiveOnboarding!.Finish();
            tutorials.UpdateActiveOnboarding();
            navigation.ContinueWhenFree().Forget();
        }
    }
}
