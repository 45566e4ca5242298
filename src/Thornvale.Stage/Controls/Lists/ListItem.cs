using System.Numerics;

namespace Thornvale.Stage;

/// <summary>An item of a <see cref="RecycledList"/>: its place in the content and, while it is in sight, what shows it.</summary>
sealed class ListItem(object key, object model)
{
    CanvasGroup? _fade;
    Tween? _fading, _moving;

    public object Key => key;
    public object Model { get; set; } = model;
    /// <summary>From the content's upper left corner, y up.</summary>
    public Box Place;
    public RectTransform? View;
    /// <summary>Not shown yet since it was added.</summary>
    public bool New = true;
    public bool Moving => _moving is { Running: true };

    /// <summary>Where the view's pivot stands when it covers the place.</summary>
    Vector2 Anchor => Place.Min + Place.Size * View!.Pivot;

    public void Put(RectTransform view, SceneObject content)
    {
        View = view;
        if (view.Object.Parent != content) view.Object.SetParent(content);
        view.AnchorMin = view.AnchorMax = new(0, 1);
        Jump();
    }

    public void Jump()
    {
        _moving?.Kill();
        View!.SizeDelta = Place.Size;
        View.AnchoredPosition = Anchor;
    }

    /// <param name="from">How far from its place it begins.</param>
    public void Glide(Vector2 from, float seconds, float delay = 0)
    {
        Jump();
        if (from != default) _moving = View!.MoveTo(Anchor, seconds).From(Anchor + from).Ease(Eases.OutCubic).Delay(delay);
    }

    public Vector2 Distance => View!.AnchoredPosition - Anchor;

    /// <summary>Fades in from nothing, or out to nothing; meanwhile nobody can click it.</summary>
    public void Fade(bool show, float seconds, float delay = 0, Action? done = null)
    {
        EndFade();
        _fade = View!.Object.Add(new CanvasGroup { Alpha = show ? 0 : 1, BlocksRaycasts = show });
        _fading = _fade.FadeTo(show ? 1 : 0, seconds).Delay(delay).OnComplete(() => { EndFade(); done?.Invoke(); });
    }

    void EndFade()
    {
        _fading?.Kill();
        if (_fade != null) View!.Object.Remove(_fade);
        (_fading, _fade) = (null, null);
    }

    public void Release(IListViews views)
    {
        if (View is not { } view) return;
        _moving?.Kill();
        EndFade();
        View = null;
        views.Release(view, Model);
    }
}
