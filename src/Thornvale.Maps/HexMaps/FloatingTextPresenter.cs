using System.Numerics;

namespace Thornvale.Maps.HexMaps;

/// <summary>Words that rise and fade.</summary>
public sealed class FloatingTextPresenter : Component
{
    const float Height = 150, Time = 1;

    [SceneField] Text _text = null!;

    public void Show(string words, Vector2 place)
    {
        _text.Value = words;
        (Rect.AnchorMin, Rect.AnchorMax, Rect.AnchoredPosition) = (default, default, place);
        new Sequence().Insert(0, Rect.MoveYTo(place.Y + Height, Time)).Insert(Time / 2, _text.FadeTo(0, Time / 2)).Append(Object.Destroy);
    }
}
