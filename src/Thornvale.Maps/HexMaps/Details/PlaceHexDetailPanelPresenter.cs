using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;

namespace Thornvale.Maps.HexMaps.Details;

public sealed class PlaceHexDetailPanelPresenter : PanelBase<PlaceHexDetailPanel>
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] PrizeList _finds = null!;
    [SceneField] ActionButton _button = null!;

    protected override void BindModel()
    {
        Model.OnChanged += Refresh;
        _frame.CloseClicked += Model.CloseAction;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChanged -= Refresh;
            _frame.CloseClicked -= Model.CloseAction;
        }));
        DisposeOnUnbind(_button.Subscribe(Model.ButtonAction));
        Refresh();
    }

    protected override void UnbindModel() => _finds.Clear();

    void Refresh()
    {
        _frame.TitleIds = Model.Title;
        _picture.Setup(Model.Picture);
        _description.IDS = Model.Description;
        _finds.SetPrizeList(Model.Finds);
        _button.Object.SetActive(Model.ButtonLabel.Length > 0);
        _button.LabelIds = Model.ButtonLabel;
    }
}
