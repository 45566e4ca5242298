using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Onboarding;

public sealed class OnboardingInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<OnboardingService>();
        services.Single<LessonTable>();
        services.Single<TutorialManager2>();
        services.Single<LessonEscort>(eager: true);
        services.Single<FirstCalls>();
        services.Single<LessonRunner>();
        services.RegisterType<LessonRun>().ExternallyOwned();
        services.RegisterGeneric(typeof(PassingLessonHandler<>)).SingleInstance();
    }
}
