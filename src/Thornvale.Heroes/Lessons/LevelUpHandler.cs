using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Heroes.Growth.LevelUp;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;

namespace Thornvale.Heroes.Lessons;

/// <summary>A hero learns from another one and from an item, and the player sees what has become of him.</summary>
public sealed class LevelUpHandler(HeroSteps hero, HeroesLevelUpTab levelUp, DialogPanelHelper dialogs, ApplicationNavigation navigation, LessonRunner runner)
    : LessonHandler<HeroesScene>(runner)
{
    const float OverBar = 120, BelowWindow = -60;

    protected override IEnumerable<LessonStep> Steps(IOnboarding onboarding, HeroesScene scene)
    {
        var lesson = (HeroLevelUpLesson)onboarding;
        foreach (var step in hero.Find(scene, lesson.HeroId, dialogs.ResolveMessage("tutorial.dialogues.select_hero_selected"))) yield return step;
        yield return hero.GoOn(scene, DetailTabHighlight.BUTTON_LEVELUP, Mode.LEVEL_UP);
        yield return new("HeroLevelUp") { Words = new DialogPanel { Message = "tutorial.dialogues.level_up_description", Offset = OverBar } };
        yield return Pick("SelectHeroToBurn", "tutorial.dialogues.burn_hero_selected", () => levelUp.HighlightCard(lesson.Teacher!.Id), atRight: false);
        // Items come first.
        yield return Pick("SelectDummyToBurn", "tutorial.dialogues.burn_shard_selected", () => levelUp.HighlightCard(lesson.Item!), atRight: true);

        HeroUpgradeWindow? window = null;
        var seen = new TaskCompletionSource();
        yield return new("LevelUpConfirm")
        {
            Light = Light(levelUp.HighlightActionButton),
            Until = next =>
            {
                levelUp.OnOpenLevelUpWindow = next == null ? null : opened =>
                {
                    (window, opened.TutorialMode, opened.OnFinishedAnimation) = (opened, true, () => seen.TrySetResult());
                    next();
                };
                levelUp.OnCloseLevelUpWindow = next == null ? null : _ => // he has learnt too little for a new level
                {
                    next();
                    return true;
                };
            },
        };
        if (window != null)
        {
            yield return new("LevelUpWindowShow") { Dark = null, Do = () => seen.Task };
            yield return new("LevelUpWindowFinished")
            {
                Words = hero.Answer("tutorial.dialogues.popup_2", background: new("Windows", -1, RaycastTarget: true), offset: BelowWindow),
                Until = next => levelUp.OnCloseLevelUpWindow = next == null ? null : _ =>
                {
                    next();
                    return true;
                },
            };
        }
        yield return new("LevelUpWindowClose") { Dark = 0, EndsLesson = true, Do = () => navigation.MoveTo(ApplicationFeatures.LOBBY) };
    }

    LessonStep Pick(string name, string words, Action light, bool atRight) => new(name)
    {
        Words = new DialogPanel { Message = dialogs.ResolveMessage(words), Offset = OverBar, AtRight = atRight }, // below the cards
        Light = Light(light),
        Until = next => levelUp.OnCardClicked = next,
    };

    Action<bool> Light(Action light) => on =>
    {
        if (on) light();
        else levelUp.HighlightNone();
    };
}
