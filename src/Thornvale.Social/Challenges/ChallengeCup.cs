using System.Numerics;

namespace Thornvale.Social.Challenges;

/// <summary>A cup on the shelf, one for each part: won ones are golden, the present one fills from below, those to come are shadows.</summary>
public sealed class ChallengeCup : Component
{
    const float DropTime = .4f, DropHeight = 60;

    [SceneField] RectTransform _gold = null!;
    [SceneField] SceneObject _glow = null!;

    /// <param name="part">How much of it is golden, from 0 to 1.</param>
    public void Show(float part, bool isWon)
    {
        _gold.SetSize(new(_gold.Size.X, Rect.Size.Y * part));
        _gold.Object.SetActive(part > 0);
        _glow.SetActive(part >= 1 && !isWon);
    }

    /// <summary>It lands on the shelf for good.</summary>
    public void Land() => Rect.MoveTo(Rect.AnchoredPosition, DropTime).From(Rect.AnchoredPosition + new Vector2(0, DropHeight)).Ease(Eases.OutBounce);
}
