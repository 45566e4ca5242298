using SkiaSharp;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// Somebody new appears: a white toy grows, takes colour, and then it is told who it is. What stands in it in a layout file lies behind the toy
/// and before its light.
/// </summary>
public sealed class CreatureReveal : Component
{
    /// <summary>Without its toy it goes on after so many seconds.</summary>
    const float LongestWait = 3;

    /// <summary>Wings and tails find so much room on the stage.</summary>
    const float Room = 1000;

    /// <summary>Nobody sees it, but its pictures are drawn already and don't hold up the moment when they show.</summary>
    const float Unseen = 1 / 255f;

    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Image _rays = null!, _glow = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] LocalizableText _rarity = null!, _kind = null!;
    [SceneField] Text _rarityText = null!;
    [SceneField] ImageFromBundle2 _kindIcon = null!;
    [SceneField] CanvasGroup _light = null!, _figureGroup = null!, _nameGroup = null!, _starsGroup = null!, _kindGroup = null!;
    [SceneField] ParticleEmitter _burst = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _raysOf = null!, _glowOf = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] AssetBundleMap _bundles = null!;
    float? _largest;

    /// <param name="name">The key of a text, as is the kind: what he is.</param>
    /// <returns>Disposing it lets him go.</returns>
    public IDisposable? Setup(string appearanceId, string name, CreatureRarity rarity, int stars, string kind, string kindIcon)
    {
        Hide();
        _rays.Sprite = _raysOf.For(rarity);
        _glow.Sprite = _glowOf.For(rarity);
        _name.TitleIds = name;
        (_stars.Count, _stars.Of) = (stars, stars);
        _rarity.IDS = _texts.SaidOf(name, LocalizationHelper.Rarity(rarity));
        _rarityText.Color = RarityColorSet.GetColor(rarity);
        _kind.IDS = _texts.SaidOf(name, kind);
        _kindIcon.Setup(kindIcon);
        _rays.DrawAhead();
        _glow.DrawAhead();
        _figureGroup.Alpha = Unseen;
        return _bundles.GetBundlePrefab(appearanceId) is { } bundle ? _figure.Setup(bundle, appearanceId) : null;
    }

    /// <summary>The toy can come now, or nobody waits for it any longer.</summary>
    public async Task Ready(CancellationToken cancel)
    {
        var limit = Game.Loop.Delay(LongestWait, cancel);
        await Game.Loop.Until(() => _figure.Figure != null || limit.IsCompleted, cancel);
        var largest = _largest ??= _figure.Rect.Scale.X; // as the layout file has it, before the first one grows
        if (_figure.Figure is { Bounds: { H: > 0 } toy }) _figure.Rect.Scale = new(Math.Min(largest, Room / Math.Max(toy.W, toy.H)));
    }

    public void Hide() => _light.Alpha = _figureGroup.Alpha = _nameGroup.Alpha = _starsGroup.Alpha = _kindGroup.Alpha = 0;

    /// <summary>The hero first, then who he is.</summary>
    public Sequence Show()
    {
        const float white = 1, coloured = 1.4f;
        var show = new Sequence()
            .Insert(0, _light.FadeTo(1, white)).Insert(0, _figureGroup.FadeTo(1, .3f))
            .Insert(0, _figure.Rect.ScaleTo(_figure.Rect.Scale, white).From(_figure.Rect.Scale * .25f).Ease(Eases.OutBack))
            .Insert(white, _burst.Play)
            .Insert(coloured, _nameGroup.FadeTo(1, .5f))
            .Insert(coloured + .2f, _starsGroup.FadeTo(1, .4f)).Insert(coloured + .2f, _stars.Rect.ScaleTo(1, .4f).From(new(2)))
            .Insert(coloured + .5f, _kindGroup.FadeTo(1, .4f));
        if (_figure.Figure is not { } figure) return show;
        figure.Material.SetColor("_Black", SKColors.White);
        return show.Insert(white, figure.Material.To("_Black", SKColors.Black, coloured - white));
    }
}
