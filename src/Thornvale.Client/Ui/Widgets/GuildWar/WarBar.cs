namespace Thornvale.Client.Ui.Widgets;

/// <summary>The points of two guilds as one bar that they share.</summary>
public sealed class WarBar : Component
{
    const float SlideTime = .5f;
    /// <summary>Each side keeps room for its number.</summary>
    const float Least = .26f;

    [SceneField] Text _ownPoints = null!, _foreignPoints = null!;
    [SceneField] RectTransform _split = null!, _own = null!, _foreign = null!;
    [Inject] LocalizationManager _texts = null!;
    float? _share;

    /// <param name="foreign">Nothing before there is an opponent.</param>
    public void Show(int own, int? foreign)
    {
        _ownPoints.Value = _texts.FormatAsNumber(own);
        _foreignPoints.Value = foreign is { } points ? _texts.FormatAsNumber(points) : "";
        _foreign.Object.SetActive(foreign != null);
        MoveTo(foreign is { } other && own + other > 0 ? Math.Clamp((float)own / (own + other), Least, 1 - Least) : .5f);
    }

    void MoveTo(float share)
    {
        if (share == _share) return;
        Tweens.Current.Kill(this);
        if (_share is { } before) Tween.Value(before, share, SlideTime, Split).For(this);
        else Split(share);
    }

    void Split(float share)
    {
        _share = share;
        (_split.AnchorMin, _split.AnchorMax) = (new(share, .5f), new(share, .5f));
        _own.AnchorMax = new(share, 1);
        _foreign.AnchorMin = new(share, 0);
    }
}
