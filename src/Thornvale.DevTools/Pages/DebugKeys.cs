namespace Thornvale.DevTools;

/// <summary>What a page of the gallery does by keys. Each is written on it, and can be clicked, too.</summary>
public sealed class DebugKeys : Component
{
    [SceneField] Template _cell = null!;
    readonly Dictionary<Key, Action> _actions = [];

    protected override void OnEnable() => Game.Input.KeyPressed += Press;
    protected override void OnDisable() => Game.Input.KeyPressed -= Press;

    public void Add(Key key, string what, Action action)
    {
        _actions.Add(key, action);
        var cell = _cell.Instantiate<DebugCell>(Object);
        cell.Show($"{(key is >= Key.D0 and <= Key.D9 ? key - Key.D0 : key)}: {what}");
        cell.Subscribe(action);
    }

    /// <summary>Three sizes for whatever the page shows.</summary>
    public void AddSizes(RectTransform shown)
    {
        foreach (var (key, width, height) in new[] { (Key.O, 200, 300), (Key.P, 500, 600), (Key.L, 800, 600) })
            Add(key, $"{width} x {height}", () => shown.SizeTo(new(width, height), .3f));
    }

    void Press(KeyEvent key) => _actions.GetValueOrDefault(key.Key)?.Invoke();
}
