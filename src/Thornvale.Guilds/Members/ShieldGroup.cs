using System.Numerics;

namespace Thornvale.Guilds;

/// <summary>Five pegs and the chest that they earn.</summary>
public sealed class ShieldGroup : Component
{
    const float Flight = .4f;
    static readonly Vector2 FromBelow = new(0, -260);

    [SceneField] List<RectTransform> _pegs = null!;
    [SceneField] List<Image> _shields = null!;
    [SceneField] Image _chest = null!;
    [SceneField] SceneObject _tick = null!, _next = null!;
    [SceneField] Sprite[] _looks = [], _chests = [];

    /// <param name="from">The shields below which this group is empty.</param>
    /// <param name="to">Those that earn its chest.</param>
    /// <param name="seen">Those that hung there before: the others fly to their pegs.</param>
    public void Setup(int from, int to, int shields, int seen, bool isPlayersTurn)
    {
        int group = Object.SiblingIndex;
        _next.SetActive(false);
        foreach (var (peg, shield) in _shields.Index())
        {
            // A table with other steps has more or less than a shield on each peg.
            var needed = from + (int)MathF.Ceiling((to - from) * (peg + 1) / (float)_shields.Count);
            var hangs = shields >= needed;
            shield.Object.SetActive(hangs);
            shield.Sprite = _looks[(group * 3 + peg * 2) % _looks.Length];
            if (hangs && seen < needed) shield.Rect.MoveTo(Vector2.Zero, Flight).From(FromBelow).Ease(Eases.OutBounce);
            if (hangs || !isPlayersTurn || _next.ActiveSelf || shields < from) continue;
            _next.SetActive(true);
            _next.Rect.AnchoredPosition = _pegs[peg].AnchoredPosition;
        }
        var isReached = shields >= to;
        (_chest.Sprite, _chest.Grey) = (_chests[Math.Min(group, _chests.Length - 1)], isReached);
        _tick.SetActive(isReached);
        if (isReached && seen < to) _chest.Rect.Punch(new(0, 24), .4f);
    }
}
