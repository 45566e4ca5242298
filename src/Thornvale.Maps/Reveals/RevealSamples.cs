using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Maps.Reveals;

[GallerySamples]
static class RevealSamples
{
    public static NewCreaturePanel NewHero() => new("wadi", LocalizationHelper.CreatureName("wadi"), CreatureRarity.COMMON, 1,
        LocalizationHelper.CreatureClass(CreatureClass.HEALER), "class_healer", () => Task.CompletedTask) { CanSkip = true };
}
