using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class TermsOfServicePanelPresenter : PanelBase<TermsOfServicePanel>
{
    [SceneField] ActionButton _confirm = null!;
    [SceneField] TextLinks _hyperlinks = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_confirm.Subscribe(Model.AcceptTerms));
        var model = Model;
        _hyperlinks.Clicked += model.OpenLink;
        DisposeOnUnbind(new GenericDisposable(() => _hyperlinks.Clicked -= model.OpenLink));
        Model.Shown();
    }
}
