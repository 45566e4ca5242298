namespace Thornvale.DevTools;

/// <summary>What the logger has told until the panel was opened.</summary>
public sealed class BattleLoggerPanel : PanelBase<BattleLogger>
{
    [SceneField] DebugCell _closeButton = null!, _clearLogsButton = null!, _copyLogsButton = null!;
    [SceneField] RecycledRows _entries = null!;
    [SceneField] Template _entry = null!;
    [SceneField] float _lineHeight = 30;
    int _logIndex;

    string[] Shown => [.. Model.Logs.Skip(_logIndex)];

    public override void Initialize()
    {
        _entries.SetViews<BattleLogEntry, LogEntry>(_entry, (row, entry) => row.Show(entry.Text));
        _entries.LengthOf = entry => ((LogEntry)entry).Text.Count('\n') * _lineHeight;
    }

    protected override void BindModel()
    {
        _logIndex = 0;
        DisposeOnUnbind(_closeButton.Subscribe(() => Visible = false));
        DisposeOnUnbind(_clearLogsButton.Subscribe(ClearLogs));
        DisposeOnUnbind(_copyLogsButton.Subscribe(() => Game.Clipboard.Text = string.Concat(Shown)));
    }

    protected override void OnEnable()
    {
        if (HasModel) Refresh();
    }

    void Refresh() => _entries.SetContent([.. Shown.Select((text, index) => new LogEntry(_logIndex + index, text))], entry => entry.Index);

    void ClearLogs()
    {
        _logIndex = Model.Logs.Count;
        Refresh();
    }

    sealed record LogEntry(int Index, string Text);
}

public sealed class BattleLogEntry : Component
{
    [SceneField] Text _text = null!;

    public void Show(string text) => _text.Value = text.TrimEnd('\n');
}
