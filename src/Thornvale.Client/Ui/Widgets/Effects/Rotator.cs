namespace Thornvale.Client.Ui.Widgets;

/// <summary>Spins its object while it is shown.</summary>
public sealed class Rotator : Component, IUpdate
{
    const float DegreesPerSecond = 200;

    protected override void OnEnable() => Rect.Rotation = 0;

    public void Update(float dt) => Rect.Rotation += DegreesPerSecond * dt;
}
