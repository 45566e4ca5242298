using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;
using static Thornvale.Heroes.GearUpgradeWindow;
using static Thornvale.Heroes.HeroesEquipmentPanel;

namespace Thornvale.Heroes.Lessons;

/// <summary>The player makes a hero's weapon better, blow by blow, until the server has seen enough.</summary>
public sealed class GearUpgradeHandler(HeroSteps hero, HeroesEquipmentPanel equipment, Gamestate gamestate, LessonRunner runner) : LessonHandler<HeroesScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding onboarding, HeroesScene scene)
    {
        var heroId = ((GearUpgradeLesson)onboarding).HeroId;
        if (scene.Place is { Mode: Mode.EQUIPMENT } place && place.HeroId == heroId) // he has just been dressed
        {
            var weapon = gamestate.HeroCollection.GetItem(heroId)!.Equipment.Weapon;
            yield return new() { Dark = 0, Do = () => scene.Open(place with { ItemId = weapon }, pushBack: false) };
        }
        else
        {
            foreach (var step in hero.Find(scene, heroId)) yield return step;
            yield return hero.GoOn(scene, DetailTabHighlight.GEAR_WEAPON, Mode.EQUIPMENT);
        }

        GearUpgradeWindow? window = null;
        yield return new("HeroEquipment")
        {
            Words = hero.Answer("tutorial.dialogues.ready_to_upgrade_gear", SimpleDialogPanel.PositionType.MIDDLE),
            Light = on => equipment.SetTutorialMode(on ? HighlightMode.UPGRADE : HighlightMode.NONE),
            Until = next => equipment.GearDetails.OnUpgradeWindowShow = next == null ? null : opened =>
            {
                (window, opened.CanDefaultClose) = (opened, false);
                next();
            },
        };

        var closed = false;
        for (var blow = window!.SelectedGear.Level + 1; ; blow++)
        {
            // Nothing lies in the dark meanwhile: the window may have to ask the server again.
            yield return new(blow == window.SelectedGear.Level + 1 ? "UpgradeWindowShow" : $"UpgradeGearStart{blow - 1}")
            {
                Dark = null, Until = OrClosed(next => window.OnGearReadyToUpgrade = next),
            };
            if (closed) yield break;
            var again = gamestate.ScheduledOnboarding.FirstOrDefault() == onboarding.Name;
            yield return new(again ? $"UpgradeGearReady{blow}" : "UpgradeGearDone")
            {
                Light = on => window.SetHighlightMode(!on ? HighlightType.NONE : again ? HighlightType.UPGRADE_ONCE : HighlightType.CLOSE),
                Until = OrClosed(next => window.OnUpgradeClick = next),
            };
            if (closed) yield break;
        }

        Action<Action?> OrClosed(Action<Action?> until) => next =>
        {
            until(next);
            equipment.GearDetails.OnUpgradeWindowClose = next == null ? null : () =>
            {
                closed = true;
                next();
            };
        };
    }
}
