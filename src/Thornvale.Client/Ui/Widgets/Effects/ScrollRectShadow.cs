namespace Thornvale.Client.Ui.Widgets;

/// <summary>Lies over a scroll view and darkens the edges beyond which there is more.</summary>
public sealed class ScrollRectShadow : Component, IUpdate
{
    [SceneField] Image _top = null!, _bottom = null!;
    /// <summary>The share of the view over which a shadow comes.</summary>
    [SceneField] float _fadeTolerance = .1f;
    ScrollView? _scrollView;

    protected override void Awake() => _scrollView = Object.GetInParents<ScrollView>();

    public void Update(float dt)
    {
        if (_scrollView is not { } view) return;
        float height = view.Rect.Size.Y, above = view.Content.AnchoredPosition.Y, below = view.Content.Size.Y - height - above;
        Show(_top, above / height);
        Show(_bottom, below / height);
    }

    void Show(Image shadow, float hidden)
    {
        float alpha = Math.Clamp(hidden / _fadeTolerance, 0, 1);
        shadow.Object.SetActive(alpha > 0);
        shadow.Color = shadow.Color.WithAlpha((byte)(alpha * 255));
    }
}
