using Thornvale.Client.Services.Onboarding;
using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Details;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;

namespace Thornvale.Heroes.Lessons;

/// <summary>The way to one hero, and on from him, which many lessons share.</summary>
public sealed class HeroSteps(MainCollectionTab list, HeroesDetailsPanel details)
{
    /// <param name="words">The key of what is said in the list; it may be nothing.</param>
    public IEnumerable<LessonStep> Find(HeroesScene scene, int heroId, string words = "")
    {
        if (scene.Place?.Mode == Mode.DETAILS && details.Hero?.Id == heroId) yield break; // the lesson before was about him, too
        if (scene.Place?.Mode != Mode.LIST) yield return new() { Dark = 0, Do = () => scene.OpenListAsync(pushBack: false) };
        yield return new("ChooseHero")
        {
            Words = words.Length == 0 ? null
                : new DialogPanel { Narrator = DialogPanel.NarratorType.DEFAULT, Position = SimpleDialogPanel.PositionType.MIDDLE, Message = words, Offset = -200 },
            CanGoBack = true,
            Light = on => list.SetTutorialMode(on, heroId),
            Until = Comes(scene, Mode.DETAILS),
        };
    }

    public LessonStep GoOn(HeroesScene scene, DetailTabHighlight way, Mode to) => new("HeroDetails") { Light = PointAt(way), Until = Comes(scene, to) };

    /// <summary>Words of the hero whom the player looks at: he needn't stand beside them once more.</summary>
    public SimpleDialogPanel Answer(string words, SimpleDialogPanel.PositionType position = SimpleDialogPanel.PositionType.BOTTOM,
        SimpleDialogPanel.BackgroundOptions? background = null, float offset = 0) =>
        new()
        {
            Header = details.Hero is { } hero ? LocalizationHelper.CreatureName(hero.CreatureConfigId) : "", Message = words,
            Position = position, Offset = offset, Background = background,
        };

    public Action<bool> PointAt(DetailTabHighlight what) => on => details.SetTutorialMode(on ? what : DetailTabHighlight.NONE);

    /// <summary>Until the player comes to this panel.</summary>
    public static Action<Action?> Comes(HeroesScene scene, Mode mode) =>
        LessonStep.Hears<HeroPlace>(opened => scene.Opened += opened, opened => scene.Opened -= opened, place => place.Mode == mode);
}
