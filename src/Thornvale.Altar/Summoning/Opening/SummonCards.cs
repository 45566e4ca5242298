using System.Numerics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Core.Model.Config;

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
    [SceneField] CanvasGroup _group = null!;
    [Inject] SoundsManager _sounds = null!;
    readonly List<SummonCard> _cards = [];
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

    public Tween Fade(float seconds) => _group.FadeTo(0, seconds);

    /// <summary>On to the next great hero, or to the end.</summary>
    public void Hurry()
    {
        _hurry = true;
        _appearing?.Kill(complete: true);
    }

    public async Task Show(IReadOnlyList<CreatureConfig> heroes, Action<CreatureConfig> open, CancellationToken cancel)
    {
        Hide();
        (_group.Alpha, _hurry) = (1, false);
        _sounds.PlayOpen10ScrollsSound();
        var cards = _cards.Take(heroes.Count).ToArray();
        foreach (var (hero, card) in heroes.Zip(cards)) card.Setup(hero, () => open(hero));
        foreach (var card in cards)
        {
            var appearing = card.Appear();
            if (card.IsSpecial) _appearing = null;
            else if (_hurry) appearing.Kill(complete: true);
            else _appearing = appearing;
            await appearing.Wait(cancel);
            if (cancel.IsCancellationRequested) return;
            if (card.IsSpecial) _hurry = false;
            card.Float();
        }
        _appearing = null;
    }
}
