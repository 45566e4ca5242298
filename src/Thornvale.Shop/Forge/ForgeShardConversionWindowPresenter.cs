namespace Thornvale.Shop;

public sealed class ForgeShardConversionWindowPresenter : WindowPresenter<ForgeShardConversionWindow>
{
    [SceneField] JigsawIcon _pieces = null!;
    [SceneField] ItemIcon _whole = null!;
    [SceneField] Text _name = null!, _amount = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] GenericActionButton _cancel = null!, _convert = null!;
    [SceneField] AnimatedConversionComponent _conversion = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var item = Model.Item;
        _pieces.Show(item);
        _whole.Setup(item.Look);
        _name.Value = item.Name;
        _amount.ShowPieces(item, _texts);
        _description.IDS = Model.Description;
        _cancel.Setup(ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"));
        _convert.Setup(new ButtonConfig
        {
            Label = "forge.convert_shards.button", Price = item.Required, Currency = "shard",
            DoubleLine = true, Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = item.IsReady,
        });
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_convert.Subscribe(Model.ConfirmAction, Model.ShowToast));
        _conversion.PlayIdleSequence();
    }
}
