using Autofac;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Social.Lessons;

/// <summary>For screens that only say a few words, when the player comes for the first time.</summary>
public sealed class FirstWordsHandlers(FirstWordsHandler words, ITutorialManager tutorialManager) : OnboardingHandlers<object, FirstWordsHandler>(tutorialManager)
{
    protected override FirstWordsHandler? Choose(IOnboarding onboarding) => FirstWordsHandler.Knows(onboarding) ? words : null;
}

sealed class LessonsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.RegisterType<FirstWordsHandler>(); // each screen has its own
        services.RegisterType<FirstWordsHandlers>();
    }
}
