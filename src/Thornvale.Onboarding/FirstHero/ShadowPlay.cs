using SkiaSharp;

namespace Thornvale.Onboarding.FirstHero;

/// <summary>On an old sail the shadows of the heroes fight the dragon already. Who steps to the front fights on alone.</summary>
public sealed class ShadowPlay : Component
{
    const float BetweenBlows = 4;
    static readonly SKColor Shadow = new(0xff34102c), Hero = new(0xff702a28), Dragon = new(0xff8c3828);

    [SceneField] PrefabFromBundle[] _heroes = [];
    [SceneField] CanvasGroup[] _groups = [];
    [SceneField] PrefabFromBundle _dragon = null!;
    [SceneField] string _dragonsLook = "";
    /// <summary>Where one fights alone.</summary>
    [SceneField] RectTransform _alone = null!;
    float[] _places = [];
    string[] _cast = [];
    Sequence? _blows;

    protected override void Awake()
    {
        _places = [.. _heroes.Select(hero => hero.Rect.AnchoredPosition.X)];
        foreach (var hero in _heroes) hero.OnReady += () => Darken(hero, Hero);
        _dragon.OnReady += () => Darken(_dragon, Dragon);
    }

    static void Darken(PrefabFromBundle toy, SKColor edges)
    {
        if (toy.Figure is not { } figure) return;
        figure.Material["_Saturation"] = 0;
        figure.Material.SetColor("_Color", Shadow);
        figure.Material.SetColor("_Black", edges);
        figure.Player!.Clear(); // a shadow does not breathe
    }

    public void Setup(IReadOnlyList<CreatureConfig> heroes)
    {
        _cast = [.. heroes.Select(hero => hero.AppearanceId)];
        foreach (var (hero, look) in _heroes.Zip(_cast)) hero.Show(look);
        _dragon.Show(_dragonsLook);
        Fight();
    }

    public void Fight()
    {
        _blows?.Kill();
        foreach (var toy in _heroes.Append(_dragon)) toy.Figure?.Player!.Clear();
        _blows = new Sequence().Interval(BetweenBlows).Append(Strike).Loops(-1);
    }

    public void CleanUp()
    {
        _blows?.Kill();
        foreach (var toy in _heroes.Append(_dragon)) toy.CleanUp();
    }

    void Strike()
    {
        foreach (var toy in _heroes.Append(_dragon)) toy.Figure?.Play("attack");
    }

    /// <summary>It will end like this.</summary>
    public void Win()
    {
        _blows?.Kill();
        foreach (var hero in _heroes) hero.Figure?.Play("win", loop: true);
        _dragon.Figure?.Play("death");
    }

    /// <param name="soloist">Nobody: all fight.</param>
    public Sequence Recast(CreatureConfig? soloist, float seconds)
    {
        var change = new Sequence();
        foreach (var (index, hero) in _heroes.Index())
        {
            var alone = _cast[index] == soloist?.AppearanceId;
            change.Insert(0, hero.Rect.MoveXTo(alone ? _alone.AnchoredPosition.X : _places[index], seconds).Ease(Eases.InOutQuad))
                .Insert(0, _groups[index].FadeTo(alone || soloist == null ? 1 : 0, seconds));
        }
        return change;
    }
}
