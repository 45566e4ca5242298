using System.Numerics;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Paths;

/// <summary>The path winds down through its steps, three beside each other. Somebody small walks ahead.</summary>
public sealed class OfferPath : OfferArt
{
    const int Columns = 3;
    /// <summary>What is in sight of the ground in a narrow window, and beside it.</summary>
    const float Ground = 1620;
    const float Hop = .5f, HopHeight = 60;
    /// <summary>Where he sits on a step.</summary>
    static readonly Vector2 Seat = new(-96, 132);

    /// <summary>The room above the steps; there is more where the ground has something to show.</summary>
    const float Header = 380, BigHeader = 534, Sides = 24, Bottom = 40;

    [SceneField] Text _title = null!, _description = null!, _timer = null!;
    [SceneField] ImageFromUrl _background = null!, _walker = null!;
    [SceneField] RectTransform _path = null!, _list = null!, _ground = null!;
    [SceneField] Image _edge = null!;
    [SceneField] SceneObject _roads = null!, _tiles = null!;
    [SceneField] Template _tile = null!, _road = null!;
    [SceneField] Vector2 _cell = new(330, 330);
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<PathTile> _shown = [];
    readonly List<PathRoad> _ways = [];
    IDisposable? _ticks;
    int _next = -1;

    public override bool SellsItself => true;

    protected override void Awake()
    {
        _background.OnReady += ShowGround;
        ShowGround(); // it may have come before
    }

    /// <summary>The picture hangs from above, however high it is.</summary>
    void ShowGround()
    {
        if (_background.Image.Sprite is not { } picture) return;
        _ground.SizeDelta = new(_ground.SizeDelta.X, Ground * picture.Size.Y / picture.Size.X);
        _edge.Object.SetActive(_ground.Size.Y < Rect.Size.Y);
    }

    public override void Show(OfferWindow offer)
    {
        var (path, content) = ((PathWindow)offer, offer.Content);
        _title.Value = _texts.GetWords(content.Texts, "title");
        _description.Value = _texts.GetWords(content.Texts, "description");
        _background.Show(content.Assets.GetValueOrDefault("background", ""));
        _list.Fill(Sides, ((PathOfferContent)content).HeaderSize == "Big" ? BigHeader : Header, Sides, Bottom);
        PathStep[] steps = [.. path.Steps];
        _path.SizeDelta = new(_path.SizeDelta.X, (steps.Length + Columns - 1) / Columns * _cell.Y + 24);
        foreach (var (index, step) in steps.Index())
        {
            if (index == _shown.Count) AddTile(index);
            _shown[index].Setup(step, path);
            if (index > 0) _ways[index - 1].Show(step.At != PathStep.Place.LOCKED, steps[index - 1].Road);
        }
        _walker.Show(content.Assets.GetValueOrDefault("walker", ""));
        Walk(Math.Min(steps.Count(step => step.At == PathStep.Place.TAKEN), steps.Length - 1));
        var end = offer.Offer.Package.EndTimestamp;
        void Tick(long now) => _timer.Value = end <= 0 ? ""
            : _texts.GetText(content.Texts.GetValueOrDefault("TimerEndsIn", "shop.offer.timer.ends_in"), _texts.FormatAsTimer(Math.Max(0, end - now), 2));
        _ticks?.Dispose();
        _ticks = _clock.Subscribe(Tick);
        Tick(_clock.CurrentServerTime);
    }

    void Walk(int next)
    {
        if (_next < 0) _walker.Rect.AnchoredPosition = PlaceOf(next) + Seat;
        else if (next != _next) _walker.Rect.JumpTo(PlaceOf(next) + Seat, HopHeight, 2, Hop);
        _next = next;
    }

    void AddTile(int index)
    {
        var tile = _tile.Instantiate<PathTile>(_tiles);
        tile.Rect.AnchoredPosition = PlaceOf(index);
        _shown.Add(tile);
        if (index == 0) return;
        var (from, to) = (PlaceOf(index - 1), PlaceOf(index));
        var road = _road.Instantiate<PathRoad>(_roads);
        road.Rect.AnchoredPosition = (from + to) / 2;
        road.Rect.Rotation = from.Y == to.Y ? 0 : 90;
        _ways.Add(road);
    }

    /// <summary>Every other row goes back.</summary>
    Vector2 PlaceOf(int index)
    {
        var (row, column) = (index / Columns, index % Columns);
        return new(((row % 2 == 0 ? column : Columns - 1 - column) - (Columns - 1) / 2f) * _cell.X, -(row + .5f) * _cell.Y);
    }

    public override void Enter()
    {
        foreach (var (index, tile) in _shown.Index()) tile.Rect.ScaleTo(1, .25f).From(new(0)).Ease(Eases.OutBack).Delay(.1f + index * .05f);
    }

    protected override void OnDestroy() => _ticks?.Dispose();
}
