namespace Thornvale.Shop.Notices;

/// <summary>The words don't wait for their pictures.</summary>
public sealed class SimpleNotificationWindowPresenter : WindowPresenter<SimpleNotificationWindow>
{
    [SceneField] Text _description = null!;
    [SceneField] SceneObject _top = null!, _bottom = null!;
    [SceneField] ImageFromUrl _backgroundImage = null!, _bottomImage = null!;
    [SceneField] ActionButton _ok = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var notice = Model.Notice;
        (Frame.Title, _description.Value) = (_texts.GetTextOrWords(notice.Title), _texts.GetTextOrWords(notice.Description));
        _top.SetActive(notice.BackgroundImage.Length > 0);
        _bottom.SetActive(notice.BottomImage.Length > 0);
        DisposeOnUnbind(_backgroundImage.SetupOrDisable(notice.BackgroundImage));
        DisposeOnUnbind(_bottomImage.SetupOrDisable(notice.BottomImage));
        DisposeOnUnbind(_ok.Subscribe(Model.Close));
    }
}
