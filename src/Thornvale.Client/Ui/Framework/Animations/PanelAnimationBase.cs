namespace Thornvale.Client.Ui.Framework;

/// <summary>Brings a presenter on and off the screen in its place.</summary>
public abstract class PanelAnimationBase : Component
{
    /// <summary>Setting it stops a running animation and puts the final state there at once.</summary>
    public abstract bool Visible { get; set; }
    public abstract Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel);
    public abstract Task Hide(IPresenter self, IPresenter? next, CancellationToken cancel);
}
