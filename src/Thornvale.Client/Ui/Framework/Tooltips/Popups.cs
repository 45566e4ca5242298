using System.Numerics;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Where small windows stand that a button opens.</summary>
public static class Popups
{
    const float Margin = 50;

    /// <summary>The button under the pointer.</summary>
    public static Button? Pressed(this Game game) => game.Input.ObjectAt(game.Input.Position)?.GetInParents<Button>();

    /// <summary>The middle of the lower edge of the button under the pointer, else the pointer itself.</summary>
    public static Vector2 PlaceOfPressed(this Game game)
    {
        if (game.Pressed() is not { } button) return game.Input.Position;
        var box = button.Rect.Local;
        return button.Rect.ToWorld(new(box.Center.X, box.Min.Y));
    }

    /// <summary>Below the button that was pressed, but away from the sides of the screen. It is anchored in the middle of its parent.</summary>
    public static void HangBelowPressed(this Component window, float offset)
    {
        var parent = window.Object.Parent!.Rect;
        var (place, room) = (parent.ToLocal(window.Game.PlaceOfPressed()), parent.Local);
        float width = window.Rect.Local.W;
        float least = room.Min.X + Margin + width / 2, most = room.Max.X - Margin - width / 2;
        window.Rect.AnchoredPosition = new(least > most ? room.Center.X : Math.Clamp(place.X, least, most), place.Y + offset);
    }
}
