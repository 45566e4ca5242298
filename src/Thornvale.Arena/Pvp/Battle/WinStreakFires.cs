namespace Thornvale.Arena.Pvp;

/// <summary>A brazier for each victory in a row. New ones flare up.</summary>
public sealed class WinStreakFires : Component
{
    const float Flare = .3f;

    [SceneField] Template _brazier = null!;
    readonly List<WinStreakFire> _fires = [];
    int _streak;

    public int Streak
    {
        set
        {
            foreach (var (index, fire) in _fires.Index())
            {
                fire.Lit = index < value;
                if (index >= _streak && index < value) fire.Flame.ScaleTo(1, Flare).From(new(.2f)).Ease(Eases.OutBack).Delay((index - _streak) * Flare);
            }
            _streak = value;
        }
    }

    /// <summary>Shows them without a motion.</summary>
    public void Reset(int places, int streak)
    {
        while (_fires.Count < places) _fires.Add(_brazier.Instantiate<WinStreakFire>(Object));
        _streak = places;
        Streak = streak;
    }
}

/// <summary>One of them.</summary>
public sealed class WinStreakFire : Component
{
    [SceneField] Image _lit = null!, _cold = null!;

    public RectTransform Flame => _lit.Rect;
    public bool Lit { set => (_lit.Enabled, _cold.Enabled) = (value, !value); }
}
