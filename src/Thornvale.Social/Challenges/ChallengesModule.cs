using Autofac;
using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Challenges;

public sealed class ChallengesModule : IFeatureModule
{
    static readonly Destination Way = new(ApplicationFeatures.CHALLENGES) { Switch = Core.Shared.Features.CHALLENGES };

    public void Install(ContainerBuilder services)
    {
        services.RegisterType<ChallengesService>().As<IChallengesService>().SingleInstance();
        services.Single<ChallengesFeature>();
        services.Single<ChallengesMainPanel>();
        services.Single<ChallengesQuestList>();
        services.RedDot(Way, (Gamestate player, QuestsService quests) => player.Challenges.Lines.Values.Any(quests.HasPrize), isPrize: true);
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ChallengesFeature>(ApplicationFeatures.CHALLENGES) { Panels = [typeof(ChallengesMainPanel)] }];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_CHALLENGES", "lobby.challenges.icon", Way)];
}
