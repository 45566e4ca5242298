#nullable disable
using System.Numerics;
using SkiaSharp;
namespace Thornvale.Stage;

/// <summary>The running tree: scenes, canvases, per-frame callbacks, the loop and the renderer. One per test or window.</summary>
public sealed class Game
{
    public Game(float width = 1080, float height = 1920) { Size = new(width, height); Renderer = new(this); Loop = new(this); Loop.Tick += Tweens.Run; }
    public Vector2 Size { get; }
    public List<Scene> Scenes { get; } = new();
    public List<Canvas> Canvases { get; } = new();
    internal List<Stack> Stacks { get; } = new();
    public UpdateList Updates { get; } = new();
    public Renderer Renderer { get; }
    public MainLoop Loop { get; }
    public Tweens Tweens { get; } = new();

    public Scene NewScene(string name) { var s = new Scene(name, this); Scenes.Add(s); return s; }

    public void Layout()
    {
        foreach (var s in Stacks) { int d = 0; for (var o = s.Object; o != null; o = o.Parent) d++; s.Depth = d; }
        Stacks.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        for (int i = Stacks.Count - 1; i >= 0; i--) Stacks[i].Measure();
        for (int i = 0; i < Stacks.Count; i++) Stacks[i].Place();
    }

    public void Collect(int width, int height)
    {
        Layout();
        float k = MathF.Min(width / Size.X, height / Size.Y);
        Renderer.Collect(new Matrix3x2(k, 0, 0, -k, (width - Size.X * k) / 2, (height + Size.Y * k) / 2), new SKRectI(0, 0, width, height));
    }
}
