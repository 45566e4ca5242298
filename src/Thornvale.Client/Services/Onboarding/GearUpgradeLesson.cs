using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A piece that a hero wears is made better.</summary>
public sealed class GearUpgradeLesson(Gamestate gamestate) : Lesson("gear_upgrade", DefaultAction.HEROES, ApplicationFeatures.HEROES)
{
    public int HeroId { get; private set; } = -1;

    public override string? Begin()
    {
        base.Begin();
        HeroId = gamestate.HeroCollection.AllItems.FirstOrDefault(hero => hero.Equipment.Count() > 0)?.Id ?? -1;
        return HeroId < 0 ? "No hero with equipment!" : null;
    }
}
