using System.Numerics;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Shows the hands of lessons on the overlay for widgets. Where there are none, nothing happens.</summary>
public static class TutorialHandPointerHelper
{
    public const string POINTER = "TutorialHandPointer", DRAGGER = "TutorialHandDragger";

    /// <summary>From which side the hand points, in degrees.</summary>
    public const float BOTTOM_RIGHT_TO_CENTER = -52, TOP_TO_DOWN = 90, TOP_LEFT_TO_DOWN = 130, BOTTOM_LEFT_TO_CENTER = 232, BOTTOM_TO_CENTER = -90;

    public static void ShowHand(WidgetLayer overlay, RectTransform target, float rotation = BOTTOM_RIGHT_TO_CENTER)
    {
        if (overlay.GetWidget<TutorialHandPointer>(POINTER) is not { } hand) return;
        Vector2 offset = default;
        if (target.Object.Get<TutorialHandParameters>() is { } own)
        {
            offset = own.AddOffset ? 2 * own.Offset : own.Offset;
            if (own.OverrideRotation) rotation = own.Rotation;
        }
        var center = overlay.Follow(target);
        hand.Setup(() => center() + offset, rotation);
        hand.SetVisible(true);
    }

    public static void HideHand(WidgetLayer overlay) => overlay.GetWidget<TutorialHandPointer>(POINTER)?.SetVisible(false);

    public static void ShowHandDrag(WidgetLayer overlay, RectTransform start, RectTransform end, float rotation = BOTTOM_RIGHT_TO_CENTER)
    {
        if (overlay.GetWidget<TutorialHandDragger>(DRAGGER) is not { } hand) return;
        hand.Setup(overlay.Follow(start), overlay.Follow(end), rotation);
        hand.SetVisible(true);
    }

    public static void HideHandDrag(WidgetLayer overlay) => overlay.GetWidget<TutorialHandDragger>(DRAGGER)?.SetVisible(false);
}
