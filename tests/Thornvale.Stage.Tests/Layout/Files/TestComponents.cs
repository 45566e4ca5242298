using SkiaSharp;

namespace Thornvale.Stage.Tests;

public sealed class TestCard : Component
{
    [SceneField] public Image? Background;
    [SceneField] Text? _title = null;
    [SceneField] public SceneObject[] Stars = [];
    [SceneField] public List<SKColor> Tones = [];
    [SceneField] public CanvasGroup? Group;
    [SceneField(Optional = true)] public Image? Badge;
    [SceneField(Optional = true)] public Wave Wave = new();
    [SceneField(Optional = true)] public List<Wave> Waves = [];
    public int[] Steps { get; set; } = [];
    public string Title { get => _title!.Value; set => _title!.Value = value; }
}

public sealed class TestWindow : Component
{
    [SceneField] Text? _title = null;
    public string Title { get => _title!.Value; set => _title!.Value = value; }
}

public sealed class TestScreen : Component
{
    [SceneField] public TestWindow? Window;
    [SceneField] public RectTransform? List;
    [SceneField] public TestCard? First;
    [SceneField] public Text? Message;
    [SceneField] public CanvasGroup? Close;
    [SceneField] public Template? Card;
    [SceneField, TextKey] string _hint = "none";
    public string Hint { get => _hint; set => _hint = value; }
}

public sealed record Wave
{
    public int Count { get; init; }
    public SKColor Color { get; init; }
    public Wave[] Parts { get; init; } = [];
}
