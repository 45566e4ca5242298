using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Maps.Reveals;

[GallerySamples]
static class RevealSamples
{
    public static NewCreaturePanel NewHero() => new("wadi", LocalizationHelper.CreatureName("wadi"), CreatureRarity.COMMON, 1,
        LocalizationHelper.CreatureClass(CreatureClass.HEALER), "class_healer", () => Task.CompletedTask) { CanSkip = true };

    public static LevelUpNotificationPanel LevelUp() => new(new()
    {
        Level = 3, PreviousLevel = 2, Prizes = [new() { Name = "gold", Amount = 20 }, new() { Name = "default_energy", Amount = 15 }],
        FreeBattlePassRewards = [new() { Name = "gold", Amount = 3 }], PremiumBattlePassRewards = [new() { Name = "gold", Amount = 3 }, new() { Name = "healing_potion", Amount = 1 }],
    }, battlePassPremiumUnlocked: false, () => { }) { CanSkip = true };
}
