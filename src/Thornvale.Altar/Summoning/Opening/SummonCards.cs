using System.Numerics;

namespace Thornvale.Altar.Summoning.Opening;

/// <summary>Many who came at once: they appear one after the other.</summary>
public sealed class SummonCards : Component
{
    /// <summary>Where ten cards stand, in rows of two and three.</summary>
    static readonly Vector2[] Places =
    [
        new(-143, 570), new(143, 570), new(-286, 190), new(0, 190), new(286, 190), new(-286, -190), new(0, -190), new(286, -190), new(-143, -570), new(143, -570),
    ];

    [SceneField] Template _card = null!;
    [Inject] Summon _summon = null!;
    readonly List<SummonCard> _cards = [];
    SummonCard[] _dressed = [];
    Task _dressing = Task.CompletedTask;
    Sequence? _appearing;
    bool _hurry;

    /// <summary>Built ahead, so that nothing is built while they come.</summary>
    protected override void Awake()
    {
        foreach (var place in Places)
        {
            var card = _card.Instantiate<SummonCard>(Object);
            card.Rect.AnchoredPosition = place;
            card.Hide();
            _cards.Add(card);
        }
    }

    public void Hide()
    {
        _appearing?.Kill();
        foreach (var card in _cards) card.Hide();
    }

    /// <summary>On to the next great hero, or to the end.</summary>
    public void Hurry()
    {
        _hurry = true;
        _appearing?.Kill(complete: true);
    }

    /// <summary>Gets the cards ready while the scroll still opens, one in each frame.</summary>
    public void Prepare(IReadOnlyList<CreatureConfig> heroes, Action<CreatureConfig> open, CancellationToken cancel)
    {
        Hide();
        _dressed = [.. _cards.Take(heroes.Count)];
        _dressing = Dress(heroes, open, cancel);
    }

    async Task Dress(IReadOnlyList<CreatureConfig> heroes, Action<CreatureConfig> open, CancellationToken cancel)
    {
        foreach (var (index, (hero, card)) in heroes.Zip(_dressed).Index())
        {
            card.Setup(hero, isNew: _summon.IsNew(hero) && !heroes.Take(index).Contains(hero), () => open(hero));
            await Game.Loop.NextFrame(cancel);
        }
        foreach (var card in _dressed) // their pictures have come by now
        {
            Image.DrawAhead(card.Object).Forget();
            await Game.Loop.NextFrame(cancel);
        }
    }

    /// <summary>Those who are prepared.</summary>
    /// <param name="hurry">They have been seen before.</param>
    public async Task Show(CancellationToken cancel, bool hurry = false)
    {
        await _dressing;
        _hurry = hurry;
        foreach (var card in _dressed)
        {
            var appearing = card.Appear();
            if (card.IsSpecial && !hurry) _appearing = null;
            else if (_hurry) appearing.Kill(complete: true);
            else _appearing = appearing;
            await appearing.Wait(cancel);
            if (cancel.IsCancellationRequested) return;
            if (card.IsSpecial) _hurry = hurry;
            card.Float();
        }
        _appearing = null;
    }
}
