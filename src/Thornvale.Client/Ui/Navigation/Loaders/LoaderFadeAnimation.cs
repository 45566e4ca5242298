using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Changes panels behind a short dark moment, unless a curtain covers the screen already.</summary>
public sealed class LoaderFadeAnimation : PanelAnimationBase
{
    [Inject] NavigationManager _navigation = null!;
    [Inject("CrossFader")] MainLoaderPresenter _crossFader = null!;

    public override bool Visible { get => Object.ActiveSelf; set => Object.SetActive(value); }

    public override async Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel)
    {
        Visible = true;
        if (_navigation.Covered) return;
        _crossFader.Visible = true;
        await _crossFader.Hide();
    }

    public override async Task Hide(IPresenter self, IPresenter? next, CancellationToken cancel)
    {
        if (!_navigation.Covered)
        {
            _crossFader.ResetAlpha(0);
            await _crossFader.Show();
            _crossFader.Visible = false;
        }
        Visible = false;
    }
}
