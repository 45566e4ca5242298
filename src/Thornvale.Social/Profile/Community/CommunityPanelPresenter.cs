namespace Thornvale.Social.Profile;

public sealed class CommunityPanelPresenter : PanelBase<CommunityPanel>
{
    [SceneField] RecycledRows _places = null!;
    [SceneField] Template _place = null!;
    [SceneField] ActionButton _instructions = null!;

    public override void Initialize() =>
        _places.SetViews<CommunityPlaceRow, string>(_place, (row, place) => row.Setup(place, Model.HasGift(place), () => Model.Visit(place)));

    protected override void BindModel()
    {
        DisposeOnUnbind(_instructions.Subscribe(Model.OpenInstructions));
        Follow(Model, () => _places.SetContent(Model.Places, place => place));
    }
}
