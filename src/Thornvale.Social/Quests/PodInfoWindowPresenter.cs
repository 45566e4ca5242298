namespace Thornvale.Social.Quests;

public sealed class PodInfoWindowPresenter : WindowPresenter<PodInfoWindow>
{
    [SceneField] LocalizableText _subtitle = null!;
    [SceneField] Text _description = null!;
    [SceneField] ActionButton _ok = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _subtitle.SetParameters(Model.SubTitleParams);
        _description.Value = Model.Description;
        DisposeOnUnbind(_ok.Subscribe(Model.Close));
    }
}
