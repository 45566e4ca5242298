namespace Thornvale.Client.Ui.Kit;

/// <summary>How available what a card shows is.</summary>
public enum CardState
{
    Normal,
    Selected,
    /// <summary>Taken already: dimmed, with a green tick.</summary>
    Taken,
    /// <summary>Not to be had now: without colour.</summary>
    Off,
}

/// <summary>
/// A hero on a card. The tile colour fills the ground and the badge; the rarity colours the frame only. Children stand over the
/// portrait, such as a plaque with the reason why the hero is not to be had.
/// </summary>
public sealed class HeroCard : KitPiece
{
    [SceneField] Image _ground = null!, _portrait = null!, _frame = null!, _mark = null!;
    [SceneField] LevelBadge _badge = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Text _name = null!;
    [SceneField] VerticalGroup _words = null!;
    [SceneField] SceneObject _foot = null!, _halo = null!, _taken = null!, _over = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _frames = [];

    public Sprite? Portrait { get; set { field = value; Refresh(); } }
    public string HeroName { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of the name, in place of the words.</summary>
    [TextKey] public string NameIds { get; set { field = value; Refresh(); } } = "";
    public TileColor TileColor { get; set { field = value; Refresh(); } } = TileColor.NEUTRAL;
    public CreatureRarity Rarity { get; set { field = value; Refresh(); } } = CreatureRarity.COMMON;
    public int Level { get; set { field = value; Refresh(); } }
    public int Stars { get; set { field = value; Refresh(); } }
    public int Awakened { get; set { field = value; Refresh(); } }
    public int BloodStars { get; set { field = value; Refresh(); } }
    /// <summary>Shows the places of stars that the hero does not have yet.</summary>
    public int StarPlaces { get; set { field = value; Refresh(); } }
    /// <summary>One small sign at the upper right.</summary>
    public Sprite? Mark { get; set { field = value; Refresh(); } }
    /// <summary>How far the shade behind stars and name reaches up.</summary>
    public float FootHeight { get; set { field = value; Refresh(); } } = 120;
    /// <summary>What stars and name leave free below them, for a bar.</summary>
    public float FreeFoot { get; set { field = value; Refresh(); } }
    public CardState State { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _ground.Sprite = _grounds.For(TileColor);
        _frame.Sprite = _frames.For(Rarity);
        _portrait.SetSprite(Portrait);
        (_badge.Level, _badge.TileColor) = (Level, TileColor);
        _badge.Object.SetActive(Level > 0);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of, _stars.Off) = (Stars, Awakened, BloodStars, StarPlaces, State == CardState.Off);
        _name.SetText(HeroName, NameIds);
        _foot.SetActive(Stars + StarPlaces > 0 || _name.Object.ActiveSelf);
        _foot.Rect.SizeDelta = _foot.Rect.SizeDelta with { Y = FootHeight };
        _words.Padding = new(0, 0, 0, FreeFoot);
        _mark.SetSprite(Mark);
        _halo.SetActive(State == CardState.Selected);
        _taken.SetActive(State == CardState.Taken);
        foreach (var image in Object.Children.Where(c => c != _over).SelectMany(c => c.GetAllInChildren<Image>(includeInactive: true)))
            image.Grey = State == CardState.Off;
        _name.Color = State == CardState.Off ? Palette.TextSoft : Palette.Text;
    }
}
