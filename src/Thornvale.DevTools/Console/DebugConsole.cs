namespace Thornvale.DevTools;

/// <summary>The last lines, the newest below.</summary>
public sealed class DebugConsole : Component, IUpdate
{
    [SceneField] SceneObject _window = null!;
    [SceneField] Text _lines = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] Button _close = null!;
    [Inject] ConsoleLogs _logs = null!;
    int _shown = -1;

    protected override void Awake() => _close.Subscribe(() => _logs.LogsVisible = false);

    public void Update(float dt)
    {
        _window.SetActive(_logs.LogsVisible);
        if (!_logs.LogsVisible || _shown == _logs.TotalLogsCount) return;
        _shown = _logs.TotalLogsCount;
        _lines.Value = string.Join("<br>", _logs.Logs.Select(line => line.ToString()));
        Object.LayoutNow();
        _scroll.NormalizedPosition = default;
    }
}
