using System.Numerics;

namespace Thornvale.Battles.Board.Attacks;

/// <summary>A dragon on its cords sweeps over those whom its skill meets, and its breath falls on them.</summary>
public sealed class DragonFlight : Component
{
    const float Seconds = 1.5f, Dusk = .2f, DuskAlpha = .4f, Bank = 14, Height = -60, Swoop = 130;

    /// <summary>The breath is ahead of the dragon, and takes a moment to fall.</summary>
    const float BreathAhead = 150, BreathFalls = .2f;
    [SceneField] Image _dusk = null!;
    [SceneField] RectTransform _dragon = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] ParticleEmitter _breath = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _sounds = null!;

    float Reach => (Rect.Size.X + _dragon.Size.X) / 2;

    /// <summary>Seconds after which the breath reaches a place in the world. The player's dragon flies to the right, the enemies' to the left.</summary>
    public float TimeTo(Vector2 place, bool toTheRight)
    {
        var x = (Rect.ToLocal(place).X - Rect.Local.Center.X) * (toTheRight ? 1 : -1) - BreathAhead;
        return Seconds * Math.Clamp((x / Reach + 1) / 2, 0, 1) + BreathFalls;
    }

    /// <param name="stage">What it flies over.</param>
    public Sequence Fly(TeamCommander dragon, RectTransform stage)
    {
        Object.SetParent(stage.Object);
        var way = dragon.PlayerDragon ? 1 : -1;
        return new Sequence().Id("DragonFlight")
            .Append(() => Begin(dragon, way))
            .Append(Tween.Value(-1, 1, Seconds, part => Move(part, way)).For(this).Ease(Eases.Linear))
            .Insert(0, _dusk.FadeTo(DuskAlpha, Dusk).From(0)).Insert(Seconds - Dusk, _dusk.FadeTo(0, Dusk))
            .OnEnd(() => Object.SetActive(false));
    }

    void Begin(TeamCommander dragon, int way)
    {
        _figure.Data = _assets.Get<FigureData>(DragonLook.Find(_assets, dragon.DragonData));
        _figure.Shadow = 0;
        _figure.Play("fly", loop: true);
        _breath.Effect = _assets.Get<ParticleEffect>($"breath_{dragon.DragonData.Color.ToString().ToLowerInvariant()}");
        Move(-1, way);
        Object.SetActive(true);
        _breath.Play();
        _sounds.PlaySound("DragonSweep");
    }

    /// <param name="part">From -1 on one side to 1 on the other.</param>
    void Move(float part, int way)
    {
        _dragon.AnchoredPosition = new(part * way * Reach, Height + Swoop * part * part);
        _group.Alpha = Math.Min(1, (1 - Math.Abs(part)) * 8); // in a wide window it comes out of the dark
        (_dragon.Rotation, _dragon.Scale) = (Bank * part * way, new(way, 1));
    }
}
