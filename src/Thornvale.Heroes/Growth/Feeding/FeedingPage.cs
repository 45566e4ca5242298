namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>The page of a hero who gains from others: he stands before the blackboard, and the slot has room for what he gains.</summary>
public sealed class FeedingPage : Component
{
    const int StarPlaces = 6;

    [SceneField] AdvancedTabs _tabs = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] LessonGoal _goal = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] FeedingBoard _board = null!;
    [SceneField] SceneObject _values = null!, _loading = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;

    /// <param name="farewell">The key of what happens to those who are chosen.</param>
    /// <param name="gain">Tells what each gives, in the player's language.</param>
    public IDisposable Bind(FeedingTab tab, string farewell, Func<Offering, string> gain) => _board.Bind(tab, farewell, gain);

    /// <param name="complete">The key of why nobody can give him anything now.</param>
    public void Refresh(FeedingTab tab, Creature hero, string complete, params IEnumerable<string> parameters)
    {
        _tabs.Setup(hero.Id, tab.Mode);
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (hero.Ascension, hero.Awakening, hero.BloodStars, StarPlaces);
        _objectHighlighter.SetHighlight(_values, tab.HighlightedOffering != null); // a lesson shows what a card changes
        _loading.SetActive(tab.IsAsking);
        _goal.Object.SetActive(tab.IsComplete);
        if (tab.IsComplete) _goal.Show(tab, hero, complete, parameters);
        _figure.Show(hero.AppearanceId);
    }

    public void CleanUp()
    {
        _objectHighlighter.SetHighlight(_values, false);
        _figure.CleanUp();
    }
}
