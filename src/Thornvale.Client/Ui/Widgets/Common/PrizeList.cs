namespace Thornvale.Client.Ui.Widgets;

/// <summary>Prizes side by side, each of which can be clicked.</summary>
public sealed class PrizeList : Component
{
    const float Pause = .4f;

    [SceneField] ScrollView _scroll = null!;
    [SceneField] SceneObject _prizeContainer = null!;
    [SceneField] Template _prize = null!;
    readonly List<PrizeItem> _prizes = [];
    Pool<PrizeItem>? _prizePool;

    /// <summary>A few prizes stand in the middle, or else at the left.</summary>
    public bool Centered { set => _scroll.Centered = value; }

    /// <summary>Below 1 where many stand in little room.</summary>
    public float PrizeScale { set => _prizeContainer.Rect.Scale = new(value); }

    /// <summary>Those that hang there already take the new prizes, so that nothing flickers when a list is shown again.</summary>
    public void SetPrizeList(IEnumerable<RewardItem> prizes, Action<RewardItem>? onClickAction = null)
    {
        _prizePool ??= new(_prize, Object);
        var (isNew, count) = (_prizes.Count == 0, 0);
        foreach (var reward in prizes)
        {
            if (count == _prizes.Count) _prizes.Add(_prizePool.Take(_prizeContainer));
            _prizes[count++].SetPrize(reward, onClickAction);
        }
        ClearFrom(count);
        if (isNew) _scroll.NormalizedPosition = new(0, 1); // or they would glide there from the middle
    }

    /// <summary>They appear one after the other, and the row follows them.</summary>
    public void Reveal()
    {
        var all = new Sequence().For(this);
        foreach (var (i, prize) in _prizes.Index()) all.Insert(i * Pause, prize.Appear()).Insert(i * Pause, () => _scroll.ScrollTo(prize.Rect, Pause));
    }

    public void Clear() => ClearFrom(0);

    void ClearFrom(int first)
    {
        foreach (var prize in _prizes.Skip(first))
        {
            prize.Clear();
            _prizePool!.Return(prize);
        }
        _prizes.RemoveRange(first, _prizes.Count - first);
    }
}
