using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Onboarding.FirstHero;

[GallerySamples]
static class FirstHeroSamples
{
    public static StartingHeroSelectionPanel FirstHero(StartingHeroSelectionPanel panel, GameConfig config)
    {
        config.OnboardingConfig.SelectHero = new() { Red = "cestus", Green = "tengri", Blue = "captain-brine" };
        return panel;
    }
}
