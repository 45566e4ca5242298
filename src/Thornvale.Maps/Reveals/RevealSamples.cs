using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Maps.Reveals;

[GallerySamples]
static class RevealSamples
{
    public static NewCreaturePanel NewHero(GameConfig config, CreatureSkills skills, CreatureStats stats)
    {
        var wadi = config.CreaturesConfig.GetCreatureConfig("wadi")!;
        var (name, role) = (LocalizationHelper.CreatureName("wadi"), LocalizationHelper.CreatureClass(wadi.Class));
        return new("wadi", name, wadi.Rarity, wadi.BaseAscension, role, "class_healer", () => Task.CompletedTask)
        {
            CanSkip = true, Header = "unlock_window.hero.header", Skills = skills.Of(wadi), Stats = stats.Of(wadi),
        };
    }

    public static LevelUpNotificationPanel LevelUp() => new(new()
    {
        Level = 3, PreviousLevel = 2, Prizes = [new() { Name = "gold", Amount = 20 }, new() { Name = "default_energy", Amount = 15 }],
        FreeBattlePassRewards = [new() { Name = "gold", Amount = 3 }], PremiumBattlePassRewards = [new() { Name = "gold", Amount = 3 }, new() { Name = "healing_potion", Amount = 1 }],
    }, battlePassPremiumUnlocked: false, () => { })
    {
        CanSkip = true,
    };
}
