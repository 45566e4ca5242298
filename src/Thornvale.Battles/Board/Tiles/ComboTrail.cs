using System.Numerics;
using Thornvale.Client.Services.Bundles;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Battles.Board.Tiles;

/// <summary>The strength of a collected gem on its way to the combo gem that it helped to make.</summary>
public sealed class ComboTrail : Component
{
    const float Seconds = .35f;
    [SceneField] Image _image = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="target">It may fall meanwhile.</param>
    public Tween Fly(Vector2 from, RectTransform target, TileColor color)
    {
        _image.Sprite = _assets.Get<Sprite>(AssetPaths.Trail(color));
        Rect.AnchoredPosition = from;
        return Tween.Value(0, 1, Seconds, Move).For(this).Ease(Eases.InOutQuad);

        void Move(float part)
        {
            var way = target.AnchoredPosition - from;
            Rect.Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            Rect.AnchoredPosition = from + way * part;
        }
    }
}
