namespace Thornvale.Battles.Board;

/// <summary>How many swaps are left in the turn.</summary>
public sealed class MovesCountPresenter : Component
{
    [SceneField] Text _label = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public int MovesLeft
    {
        get;
        set
        {
            field = value;
            _label.Value = _localizationManager.FormatAsRawNumber(value);
            _label.Rect.Scale = new(1.2f);
            _label.Rect.ScaleTo(1, .3f);
        }
    }

    public bool IsHeroTurn { set => _label.Color = value ? Palette.Positive : Palette.Negative; }
}
