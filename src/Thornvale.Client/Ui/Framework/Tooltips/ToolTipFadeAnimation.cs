namespace Thornvale.Client.Ui.Framework;

/// <summary>Fades a tooltip in where it was placed, shifted so that it stays inside the screen.</summary>
public sealed class ToolTipFadeAnimation : TweenAnimation
{
    [SceneField] CanvasGroup _group = null!;
    /// <summary>Milliseconds.</summary>
    [SceneField] int _fadeTime = 200;
    [SceneField] float _offsetY = -8;
    [SceneField] float _marginX = 24;

    public override async Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel)
    {
        _group.Alpha = 0;
        Object.SetActive(true);
        await Game.Loop.NextFrame(cancel); // its texts have their size only then
        Object.LayoutNow();
        MoveInside();
        await base.Show(self, previous, cancel);
    }

    protected override void Settle(bool visible) => _group.Alpha = visible ? 1 : 0;

    protected override Tween StartShow(IPresenter self, IPresenter? previous) => _group.FadeTo(1, _fadeTime / 1000f);

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        _group.Alpha = 1;
        return _group.FadeTo(0, _fadeTime / 1000f);
    }

    void MoveInside()
    {
        if (Rect.Parent is not { } parent) return;
        var (room, size) = (parent.Local, Rect.Size);
        var corner = parent.ToLocal(Rect.Position) - size * Rect.Pivot;
        var shift = Math.Max(0, room.X + _marginX - corner.X) + Math.Min(0, room.X + room.W - _marginX - (corner.X + size.X));
        // Under a button at the foot of the screen there is no room.
        var lift = Math.Max(_offsetY, room.Y + _marginX - corner.Y);
        Rect.AnchoredPosition += new System.Numerics.Vector2(shift, lift);
    }
}
