using System.Numerics;

namespace Thornvale.Stage;

/// <summary>One flying picture. Its whole way is settled when it starts.</summary>
sealed class Particle
{
    readonly Vector2 _from, _speed;
    readonly float _size, _turn, _spin;

    public Particle(ParticleShower shower, Sprite sprite)
    {
        (Shower, Sprite) = (shower, sprite);
        Life = Between(shower.Life);
        float angle = (shower.Angle + (Random.Shared.NextSingle() * 2 - 1) * shower.Spread) * MathF.PI / 180, speed = Between(shower.Speed);
        _speed = new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * speed;
        _from = new((Random.Shared.NextSingle() - .5f) * shower.Area[0], (Random.Shared.NextSingle() - .5f) * shower.Area[^1]);
        _size = Between(shower.Size) / MathF.Max(sprite.Size.X, sprite.Size.Y);
        _turn = shower.Spin == 0 ? 0 : Random.Shared.NextSingle() * 360;
        _spin = shower.Spin * (Random.Shared.Next(2) * 2 - 1);
    }

    public ParticleShower Shower { get; }
    public Sprite Sprite { get; }
    public float Life { get; }
    public float Age { get; set; }

    float Done => Age / Life;
    /// <summary>The air slows it to a third on its way.</summary>
    public Vector2 At => _from + _speed * (Age * (1 - Done / 3)) - new Vector2(0, Shower.Gravity * Age * Age / 2);
    public float Scale => _size * (1 + (Shower.Grow - 1) * Done);
    public float Turn => _turn + _spin * Age;
    public float Alpha => MathF.Min(1, (1 - Done) * 2.5f);

    static float Between(float[] range) => range[0] + (range[^1] - range[0]) * Random.Shared.NextSingle();
}
