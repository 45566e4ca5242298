namespace Thornvale.Client.Ui.Widgets;

/// <summary>Fires once after a delay, and again only after a restart. Its owner hands it the time of each frame.</summary>
public sealed class Timer(float time, bool timerRunning)
{
    bool _running = timerRunning;
    float _elapsed;

    public event Action? OnTimeEllapsed;

    public void Update(float dt)
    {
        if (!_running) return;
        _elapsed += dt;
        if (_elapsed < time) return;
        Cancel();
        OnTimeEllapsed?.Invoke();
    }

    public void Cancel() => (_running, _elapsed) = (false, 0);
    public void Restart() => (_running, _elapsed) = (true, 0);
}
