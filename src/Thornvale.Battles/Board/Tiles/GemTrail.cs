using System.Numerics;

namespace Thornvale.Battles.Board.Tiles;

/// <summary>The strength of a collected gem on its way to whom it goes: to the combo gem that it helped to make, or to the attacker.</summary>
public sealed class GemTrail : Component
{
    [SceneField] Image _image = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="from">A place in the world.</param>
    /// <param name="target">It may move meanwhile.</param>
    /// <param name="bend">How far the way swings out to its left.</param>
    public Tween Fly(Vector2 from, Func<Vector2> target, TileColor color, float seconds, float bend = 0)
    {
        _image.Sprite = _assets.Get<Sprite>(AssetPaths.Trail(color));
        Move(0);
        return Tween.Value(0, 1, seconds, Move).For(this).Ease(Eases.InOutQuad);

        void Move(float part)
        {
            var way = target() - from;
            var aside = way == default ? default : Vector2.Normalize(new(-way.Y, way.X)) * bend;
            Rect.Position = from + way * part + aside * MathF.Sin(part * MathF.PI);
            var heading = way + aside * MathF.PI * MathF.Cos(part * MathF.PI);
            Rect.Rotation = MathF.Atan2(heading.Y, heading.X) * 180 / MathF.PI;
        }
    }
}
