using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>An arrow that points at something, to the right when it is not turned.</summary>
public sealed class TutorialArrow : Component, IUpdate
{
    [SceneField] SceneObject _default = null!, _mirrored = null!;
    Func<Vector2> _anchor = () => default;

    /// <param name="anchor">Tells the place anew in each frame: the window may change its size.</param>
    public void Setup(Func<Vector2> anchor, bool mirrored, float rotation = TutorialArrowHelper.UsualRotation)
    {
        _anchor = anchor;
        Rect.Rotation = rotation;
        _default.SetActive(!mirrored);
        _mirrored.SetActive(mirrored);
        Update(0);
    }

    public void Update(float dt) => Rect.AnchoredPosition = _anchor();

    public void SetVisible(bool visible) => Object.SetActive(visible);
}
