namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>All who could stand in one place of a fusion.</summary>
public sealed class MultipleIngredientsRowPresenter : Component
{
    [SceneField] RecycledRows _heroes = null!;
    [SceneField] Template _hero = null!;
    MultipleIngredientsWindow? _window;
    int _place;

    protected override void Awake() => _heroes.SetViews<RecipeIngredientSmallPresenter, Creature>(_hero, (card, hero) =>
    {
        card.Setup(hero, selected: _window!.Selected[_place] == hero);
        card.Clicked = () => _window.Select(_place, hero);
    });

    public void Show(MultipleIngredientsWindow window, int place)
    {
        (_window, _place) = (window, place);
        _heroes.SetContent(window.GetCandidates(place), hero => hero.Id);
    }
}
