using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class GenericContentWindowPresenter : BaseConfirmWindowPresenter<GenericContentWindow>
{
    [SceneField] PresenterMap _contents = null!;
    [SceneField] Text _timer = null!;
    [SceneField] CheckBox _check = null!;
    [SceneField] Toggle _toggle = null!;
    [Inject] IServerClock _clock = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    object? _shown;
    IPresenter? _content;

    protected override void BindModel()
    {
        base.BindModel();
        ShowContent();
        _timer.Object.SetActive(Model.Timer != null);
        if (Model.Timer != null || Model.IsFree != null)
        {
            Tick();
            DisposeOnUnbind(_clock.Subscribe(_ => Tick()));
        }
        _check.Object.SetActive(Model.CheckLabel.Length > 0);
        _check.LabelIds = Model.CheckLabel;
        _toggle.SetSilently(Model.Checked);
        var model = Model;
        DisposeOnUnbind(_toggle.Subscribe(value => model.Checked = value));
        if (model.Refresher is not { } refresher) return;
        refresher.ComponentRefreshed += TakeBack;
        DisposeOnUnbind(new GenericDisposable(() => refresher.ComponentRefreshed -= TakeBack));
    }

    void ShowContent()
    {
        _shown = Model.Content;
        _content = _contents.CreatePresenter(_shown);
        (_shown as ISelectableModel)?.Selected();
        _content.Bind(_shown);
        _content.Visible = true;
    }

    void HideContent()
    {
        if (_content == null) return;
        _content.Visible = false;
        _content.Unbind();
        (_shown as ISelectableModel)?.Deselected();
        _contents.DestroyPresenter(_content);
        (_shown, _content) = (null, null);
    }

    void TakeBack()
    {
        if (Model.Option2 is not { } offer) return;
        offer.Enabled = false;
        ShowOption2(offer);
    }

    void Tick()
    {
        if (Model.Content != _shown)
        {
            HideContent();
            ShowContent();
        }
        _timer.Value = Model.Timer?.Invoke() ?? "";
        if (Model.Option2 is not { } option) return;
        if (Model.IsFree != null) option.Strikethrough = Model.IsFree();
        ShowOption2(option); // its price may change with the time
    }

    protected override void UnbindModel()
    {
        HideContent();
        base.UnbindModel();
    }

    public override void Activate()
    {
        base.Activate();
        _content?.Activate();
        if (Model.HintCloseButton) TutorialHandPointerHelper.ShowHand(_widgetOverlay, Frame.CloseButton, 130);
    }

    public override void Deactivate()
    {
        _content?.Deactivate();
        if (HasModel && Model.HintCloseButton) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        base.Deactivate();
    }
}
