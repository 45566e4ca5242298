namespace Thornvale.Arena.Dragons;

/// <summary>Somebody snores, scratches himself or yawns every few seconds.</summary>
public sealed class DragonCaveSounds : Component, IUpdate
{
    const float Interval = 5;
    [Inject] SoundsManager _sounds = null!;
    float _time;

    protected override void OnEnable() => _time = 0;

    public void Update(float dt)
    {
        _time += dt;
        if (_time < Interval) return;
        _time = 0;
        _sounds.PlayDragonsCaveSound();
    }
}
