namespace Thornvale.Arena.Dragons;

public sealed class DragonListTabPresenter : PanelBase<DragonListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _dragon = null!;
    [Inject] SoundsManager _sounds = null!;

    public override void Initialize()
    {
        var dragons = new PresenterMap();
        dragons.Register<DragonSlot>(new PresenterFactory<DragonRowPresenter>(_dragon, Object));
        _list.SetPresenters(dragons);
    }

    protected override void BindModel()
    {
        _sounds.PlayMusic(Music.DragonsCave);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _list.ScrollView!.Enabled = !Model.HighlightEnabled;
        _list.SetContent(Model.DragonSlots, slot => slot.DragonData.DragonConfigId!);
    }
}
