using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Changes panels behind a short dark moment, unless a curtain covers the screen already.</summary>
public sealed class LoaderFadeAnimation : PanelAnimationBase
{
    [Inject("DefaultLoader")] NavigationManager.ILoader _defaultLoader = null!;
    [Inject("ExplicitLoader")] NavigationManager.ILoader _explicitLoader = null!;
    [Inject("CrossFader")] MainLoaderPresenter _crossFader = null!;

    public override bool Visible { get => Object.ActiveSelf; set => Object.SetActive(value); }

    bool Covered => _defaultLoader.Visible || _explicitLoader.Visible;

    public override async Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel)
    {
        Visible = true;
        if (Covered) return;
        _crossFader.Visible = true;
        await _crossFader.Hide();
    }

    public override async Task Hide(IPresenter self, IPresenter? next, CancellationToken cancel)
    {
        if (!Covered)
        {
            _crossFader.ResetAlpha(0);
            await _crossFader.Show();
            _crossFader.Visible = false;
        }
        Visible = false;
    }
}
