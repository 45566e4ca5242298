using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Windows;

public sealed class GenericContentWindowPresenter : BaseConfirmWindowPresenter<GenericContentWindow>
{
    [SceneField] PresenterMap _contents = null!;
    [SceneField] Text _timer = null!;
    [SceneField] CheckBox _check = null!;
    [SceneField] Toggle _toggle = null!;
    [Inject] IServerClock _clock = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    IPresenter? _content;

    protected override void BindModel()
    {
        base.BindModel();
        _content = _contents.CreatePresenter(Model.Content);
        (Model.Content as ISelectableModel)?.Selected();
        _content.Bind(Model.Content);
        _content.Visible = true;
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

    void TakeBack()
    {
        if (Model.Option2 is not { } offer) return;
        offer.Enabled = false;
        ShowOption2(offer);
    }

    void Tick()
    {
        _timer.Value = Model.Timer?.Invoke() ?? "";
        if (Model.Option2 is not { } option) return;
        if (Model.IsFree != null) option.Strikethrough = Model.IsFree();
        ShowOption2(option); // its price may change with the time
    }

    protected override void UnbindModel()
    {
        if (_content is { } content)
        {
            content.Visible = false;
            content.Unbind();
            (Model.Content as ISelectableModel)?.Deselected();
            _contents.DestroyPresenter(content);
        }
        _content = null;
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
