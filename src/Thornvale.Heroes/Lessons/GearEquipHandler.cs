using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;
using static Thornvale.Heroes.HeroesEquipmentPanel;

namespace Thornvale.Heroes.Lessons;

/// <summary>A hero puts on two pieces of gear, and the player hears what a set is.</summary>
public sealed class GearEquipHandler(HeroSteps hero, HeroesEquipmentPanel equipment, DialogPanelHelper dialogs, LessonRunner runner)
    : LessonHandler<HeroesScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding onboarding, HeroesScene scene)
    {
        var lesson = (GearEquipLesson)onboarding;
        foreach (var step in hero.Find(scene, lesson.HeroId, dialogs.ResolveMessage("tutorial.dialogues.select_hero_for_gear_equip_2_selected"))) yield return step;
        yield return hero.GoOn(scene, DetailTabHighlight.GEAR_WEAPON, Mode.EQUIPMENT);
        for (var piece = 1; !lesson.IsDressed; piece++)
        {
            var gear = lesson.GearToEquip!.Id;
            yield return new($"SelectGear{piece}") { Light = Light(HighlightMode.GEAR, gear), Until = next => equipment.OnGearSelected = next };
            yield return new($"EquipGear{piece}") { Light = Light(HighlightMode.EQUIP, gear), Until = next => equipment.GearDetails.OnGearEquipped = next };
        }
        yield return new("ExplainSet") { Words = hero.Answer("tutorial.dialogues.gear_set_explanation_2"), Light = Light(HighlightMode.SET) };
    }

    Action<bool> Light(HighlightMode mode, int gear = -1) => on => equipment.SetTutorialMode(on ? mode : HighlightMode.NONE, gear);
}
