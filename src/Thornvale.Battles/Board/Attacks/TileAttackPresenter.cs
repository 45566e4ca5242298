using System.Numerics;

namespace Thornvale.Battles.Board.Attacks;

/// <summary>
/// The strength of one colour on its way from the attacker to the target: a
/// light whose tail grows with its speed, and a burst where it lands.
/// </summary>
public sealed class TileAttackPresenter : Component
{
    static readonly GameplaySound[] LaunchSounds =
        [GameplaySound.RedAttackTrail, GameplaySound.GreenAttackTrail, GameplaySound.BlueAttackTrail, GameplaySound.YellowAttackTrail,
            GameplaySound.PurpleAttackTrail];

    [SceneField] SceneObject _light = null!;
    [SceneField] Image _image = null!, _trail = null!;
    [SceneField] ParticleEmitter _impact = null!;
    [SceneField] float _timeAttack = .9f;
    /// <summary>How far the way bends aside at most.</summary>
    [SceneField] float _dispersion = 40;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] IAssets _assets = null!;
    TileColor _color;

    public void SetColor(TileColor color)
    {
        _color = color;
        var name = color.ToString().ToLowerInvariant();
        _image.Sprite = _assets.Get<Sprite>($"orb_{name}");
        _trail.Sprite = _assets.Get<Sprite>(AssetPaths.Trail(color));
        _impact.Effect = _assets.Get<ParticleEffect>($"hit_{name}");
        _light.SetActive(false);
    }

    /// <param name="offset">Seconds until it sets out.</param>
    /// <param name="timeScale">Above 1 for a strong one, which is larger and slower.</param>
    /// <param name="bend">To which side the way bends, and how far.</param>
    public Sequence AttackAnimation(Vector2 from, Vector2 to, float offset, float timeScale, float bend)
    {
        Rect.Scale = new(timeScale);
        Rect.Position = to;
        var end = Rect.AnchoredPosition;
        Rect.Position = from;
        var start = Rect.AnchoredPosition;
        var direction = end == start ? default : Vector2.Normalize(end - start);
        var aside = new Vector2(direction.Y, -direction.X) * (direction.Y < 0 ? -1 : 1);
        var path = MotionPath.Smooth([start, (start + end) / 2 + aside * Math.Clamp(bend, -_dispersion, _dispersion), end]);
        var seconds = _timeAttack * timeScale;
        return new Sequence()
            .Interval(offset)
            .Append(Launch)
            .Append(Rect.MoveAlong(path, seconds, turn: true).Ease(Eases.InQuint))
            .Join(_trail.Rect.ScaleTo(new Vector2(1), seconds).From(new(0, 1)).Ease(Eases.InQuad))
            .Append(Land);
    }

    void Launch()
    {
        _light.SetActive(true);
        if (_color is >= TileColor.RED and <= TileColor.PURPLE) _soundsManager.PlayGameplaySound(LaunchSounds[(int)_color - 1]);
    }

    void Land()
    {
        _light.SetActive(false);
        Rect.Rotation = 0;
        _impact.Play();
    }
}
