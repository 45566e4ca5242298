namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>A place on the blackboard: who stands there and what he gives, or room for the next one.</summary>
public sealed class PickSlotPresenter : Component
{
    [SceneField] SceneObject _filled = null!, _free = null!, _next = null!;
    [SceneField] Medal _medal = null!;
    [SceneField] ImageFromBundle2 _face = null!, _item = null!;
    [SceneField] Text _gain = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Button _button = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] Gamestate _gamestate = null!;
    string _shown = "";

    public Func<Task>? Clicked { get; set; }

    /// <param name="stars">What a free place asks for.</param>
    public void Setup(Offering? offering, TileColor itemColor, string gain, bool active, int stars)
    {
        var hero = offering is HeroOffering { HeroId: var id } ? _gamestate.HeroCollection.GetItem(id) : null;
        _filled.SetActive(offering != null);
        _free.SetActive(offering == null);
        _next.SetActive(active);
        _gain.Value = gain;
        _stars.Count = offering == null ? stars : 0;
        _face.Setup(hero == null ? null : AssetPaths.Avatar(hero.AppearanceId));
        _item.Setup(offering is ItemOffering item ? _looks.Of(item.Name).Picture : null);
        _medal.TileColor = hero?.Color ?? itemColor;
        if (offering != null && offering.Key != _shown) _filled.Rect.ScaleTo(1, .25f).From(new(.4f)).Ease(Eases.OutBack);
        _shown = offering?.Key ?? "";
    }

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
}
