using System.Numerics;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>An arrow that points at something, to the right when it is not turned.</summary>
public sealed class TutorialArrow : Component
{
    [SceneField] SceneObject _default = null!, _mirrored = null!;

    public void Setup(Vector2 anchor, bool mirrored, float rotation = TutorialArrowHelper.UsualRotation)
    {
        Rect.AnchoredPosition = anchor;
        Rect.Rotation = rotation;
        _default.SetActive(!mirrored);
        _mirrored.SetActive(mirrored);
    }

    public void SetVisible(bool visible) => Object.SetActive(visible);
}
