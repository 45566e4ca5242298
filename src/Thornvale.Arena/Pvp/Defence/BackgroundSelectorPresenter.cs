namespace Thornvale.Arena.Pvp;

public sealed class BackgroundSelectorPresenter : WindowPresenter<BackgroundSelector>
{
    [SceneField] RecycledRows _slots = null!;
    [SceneField] Template _place = null!;

    /// <summary>The team is seen above it.</summary>
    public override bool TransparentCurtain => true;

    protected override void Close() => Model.Close().Forget();

    public override void Initialize() => _slots.SetViews<BackgroundSlotPresenter, DefenseBackgroundConfig>(_place, (slot, place) => slot.Show(place, Model));

    protected override void BindModel()
    {
        base.BindModel();
        Follow(Model, () => _slots.SetContent(Model.Slots, place => place.Background));
    }
}
