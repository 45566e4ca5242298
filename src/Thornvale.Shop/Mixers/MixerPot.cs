using System.Numerics;
using SkiaSharp;
using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop;

/// <summary>What is stirred gives the pot its colour. When it is done, it hops out.</summary>
public sealed class MixerPot : Component
{
    [SceneField] Image _broth = null!;
    /// <summary>Of food, and of each kind of dust.</summary>
    [SceneField] SKColor[] _broths = [];
    [SceneField] ImageFromBundle2 _thing = null!;
    [SceneField] Figure _cook = null!;
    [SceneField] ParticleEmitter _bubbles = null!;
    [Inject] ItemLooks _looks = null!;
    string _item = "";
    bool _isStirring;

    public void Show(string item)
    {
        _item = item;
        if (_isStirring) return;
        _thing.Setup(_looks.Of(item).Picture);
        _broth.Color = _broths[1 + DustUtils.Kinds.ToList().FindIndex(kind => item.StartsWith(kind, StringComparison.Ordinal))];
    }

    public void Stir(string made)
    {
        _thing.Rect.KillTweens(complete: true);
        _isStirring = true;
        _cook.Play("attack");
        _cook.Queue("idle", loop: true);
        var place = _thing.Rect.AnchoredPosition;
        new Sequence().Interval(.3f).Append(_bubbles.Play).Append(() => _thing.Setup(_looks.Of(made).Picture))
            .Append(_thing.Rect.JumpTo(place + new Vector2(-640, -200), 300, 1, .7f))
            .For(_thing.Rect).OnEnd(() =>
            {
                (_thing.Rect.AnchoredPosition, _isStirring) = (place, false);
                Show(_item);
            });
    }
}
