using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Polished metal: now and then a small light flashes up, each time elsewhere.</summary>
public sealed class Glint : Component
{
    const float Every = 5, Flash = .15f, Fade = .35f;

    /// <summary>The middle part of the metal, which is surely there.</summary>
    const float Reach = .5f;

    Sequence? _flash;

    protected override void OnEnable()
    {
        Rect.Scale = default;
        Wait();
    }

    protected override void OnDisable() => _flash?.Kill();

    void Wait() => _flash = new Sequence().Interval(Every * (.5f + Random.Shared.NextSingle())).Append(Move)
        .Append(Rect.ScaleTo(1, Flash)).Append(Rect.ScaleTo(0, Fade)).Append(Wait);
    void Move() => Rect.AnchoredPosition = Rect.Parent!.Size * Reach * new Vector2(Random.Shared.NextSingle() - .5f, Random.Shared.NextSingle() - .5f);
}
