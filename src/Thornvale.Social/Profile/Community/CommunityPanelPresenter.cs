namespace Thornvale.Social.Profile;

public sealed class CommunityPanelPresenter : PanelBase<CommunityPanel>
{
    /// <summary>So many rows stand over the owl; the others are scrolled to.</summary>
    const int MostRows = 4;
    const float RowHeight = 144;

    [SceneField] RecycledRows _places = null!;
    [SceneField] Template _place = null!;
    [SceneField] ActionButton _instructions = null!;

    public override void Initialize() =>
        _places.SetViews<CommunityPlaceRow, string>(_place, (row, place) => row.Setup(place, Model.HasGift(place), () => Model.Visit(place)));

    protected override void BindModel()
    {
        DisposeOnUnbind(_instructions.Subscribe(Model.OpenInstructions));
        _places.Rect.SizeDelta = _places.Rect.SizeDelta with { Y = Math.Min(MostRows, Model.Places.Count) * RowHeight };
        Follow(Model, () => _places.SetContent(Model.Places, place => place));
    }
}
