using System.Numerics;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Shows the arrow of lessons on the overlay for widgets. Where there is none, nothing happens.</summary>
public static class TutorialArrowHelper
{
    public const string ARROW = "TutorialArrow";
    public const float UsualRotation = 120;

    /// <param name="offset">From the middle of the target.</param>
    public static void ShowArrow(WidgetLayer overlay, RectTransform target, Vector2 offset, bool mirrored = false, float rotation = UsualRotation)
    {
        if (target.Object.Get<TutorialArrowParameters>() is { } own) (offset, mirrored, rotation) = (own.Offset, own.Mirrored, own.Rotation);
        var center = overlay.Follow(target);
        ShowArrow(overlay, () => center() + offset, mirrored, rotation);
    }

    static void ShowArrow(WidgetLayer overlay, Func<Vector2> anchor, bool mirrored, float rotation)
    {
        if (overlay.GetWidget<TutorialArrow>(ARROW) is not { } arrow) return;
        arrow.Setup(anchor, mirrored, rotation);
        arrow.SetVisible(true);
    }

    public static void HideArrow(WidgetLayer overlay) => overlay.GetWidget<TutorialArrow>(ARROW)?.SetVisible(false);
}
