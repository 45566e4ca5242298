namespace Thornvale.DevTools;

/// <summary>
/// A page with any figure as three screens of the game show it: in training, in the hero's details, and in full. Size and place can be tried
/// in the last two. They change this page alone: what looks better belongs into the recipe of the creature.
/// </summary>
public sealed class AnimatorToolEditorSceneManager : Component
{
    [SceneField] DropDown _heroes = null!;
    [SceneField] DebugField _defaultScale = null!, _position = null!, _offset = null!;
    [SceneField] Figure _training = null!, _heroDetails = null!, _heroPreview = null!;
    [SceneField] AnimatedCircle[] _glowRings = [];
    [Inject] IAssets _assets = null!;
    HeroDetailsOffset _edited = new();

    protected override void Awake()
    {
        _heroes.Options = [.. _assets.Names(typeof(FigureData)).Order()];
        _heroes.Subscribe(Show);
        _heroes.Selected = 0;
        _defaultScale.NumberSet += scale => Refresh(_edited with { DefaultScale = scale });
        _position.NumberSet += height => Refresh(_edited with { Position = height });
        _offset.NumberSet += height => Refresh(_edited with { Offset = height });
        Refresh(_edited);
    }

    void Show(int hero)
    {
        var data = _assets.Get<FigureData>(_heroes.Options[hero]);
        foreach (var figure in (Figure[])[_training, _heroDetails, _heroPreview]) figure.Data = data;
        foreach (var rings in _glowRings)
        {
            rings.Setup(TileColor.YELLOW);
            rings.ProperAnimation().For(this);
        }
    }

    void Refresh(HeroDetailsOffset edited)
    {
        _edited = edited;
        (_defaultScale.Number, _position.Number, _offset.Number) = (edited.DefaultScale, edited.Position, edited.Offset);
        _heroDetails.Rect.AnchoredPosition = new(0, edited.Position);
        _heroPreview.Rect.AnchoredPosition = new(0, edited.Position + edited.Offset);
        _heroDetails.Rect.Scale = _heroPreview.Rect.Scale = new(edited.DefaultScale);
    }
}

/// <param name="Offset">How much higher it stands where it is shown in full.</param>
public sealed record HeroDetailsOffset(float DefaultScale = 1, float Position = 0, float Offset = 0);
