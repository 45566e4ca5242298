using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Challenges;

public sealed class ChallengesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.RegisterType<ChallengesService>().As<IChallengesService>().SingleInstance();
        services.Single<ChallengesFeature>();
        services.Single<ChallengesMainPanel>();
        services.Single<ChallengesQuestList>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ChallengesFeature>(ApplicationFeatures.CHALLENGES)];
}
