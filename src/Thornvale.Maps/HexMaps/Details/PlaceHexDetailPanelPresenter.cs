namespace Thornvale.Maps.HexMaps.Details;

public sealed class PlaceHexDetailPanelPresenter : HexDetailPanelPresenter<PlaceHexDetailPanel>
{
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] PrizeList _finds = null!;
    [SceneField] SceneObject _taken = null!;
    [SceneField] ActionButton _button = null!;

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_button.Subscribe(Model.ButtonAction));
    }

    protected override void UnbindModel() => _finds.Clear();

    protected override void Refresh()
    {
        Frame.TitleIds = Model.Title;
        _picture.Setup(Model.Picture);
        _description.IDS = Model.Description;
        _finds.SetPrizeList(Model.Finds);
        _taken.SetActive(Model.IsTaken);
        _button.Object.SetActive(Model.ButtonLabel.Length > 0);
        _button.LabelIds = Model.ButtonLabel;
    }
}
