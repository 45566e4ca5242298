namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>One of the player's heroes who may go into a fusion. A mark tells that he wears gear, which the player keeps.</summary>
public sealed class RecipeIngredientSmallPresenter : Component
{
    [SceneField] NewHeroCardPresenter _hero = null!;
    [SceneField] Button _button = null!;
    [SceneField] Sprite _gear = null!;
    [Inject] Gamestate _gamestate = null!;

    public Action? Clicked { get; set { field = value; _button.Enabled = value != null; } }

    protected override void Awake() => _button.Clicked += () => Clicked?.Invoke();

    public void Setup(Creature hero, bool selected = false)
    {
        _hero.Setup(hero);
        _hero.Card.Mark = _gamestate.GearCollection.AllItemsEnumerable.Any(gear => gear.UsedBy == hero.Id) ? _gear : null;
        _hero.Card.State = selected ? CardState.Selected : CardState.Normal;
    }
}
