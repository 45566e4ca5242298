using System.Numerics;
using SkiaSharp;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Stage;

/// <summary>2,500 objects on three canvases: a hundred cards of pictures and texts, most of them in a list that clips.</summary>
sealed class CardsScene
{
    static readonly string[] Names = ["Emberwing", "Frostfang", "Dawnmane", "Stonehorn", "Sylvaine"];
    static readonly Sprite Back = Picture(540, 960, new(0xff241456), new(0xffb4517c), 0), Plate = Picture(96, 96, new(0xff3a2a6e), new(0xff191036), 18, 24),
        Frame = Picture(64, 64, new(0x30ffffff), new(0x10000000), 14, 20), Portrait = Picture(256, 256, new(0xffe0301c), new(0xff4a0612), 40),
        Flag = Picture(64, 64, new(0xff4f9be0), new(0xff12306e), 8), Star = Picture(48, 48, new(0xffffe070), new(0xffd08010), 24),
        Icon = Picture(64, 64, new(0xff9ff07a), new(0xff0c5a22), 12);

    readonly List<SceneObject> _moving;
    readonly List<Vector2> _places;

    public CardsScene(int rowsInList = 6)
    {
        Game.Fonts.Load(Content.Assets);
        var scene = Game.NewScene("cards");
        for (int canvas = 0; canvas < 3; canvas++)
        {
            var root = new SceneObject("canvas");
            root.Rect.Fill();
            root.Add(new Canvas { SortingOrder = canvas * 10 });
            root.Add<CanvasGroup>();
            if (canvas == 0) Add(root, Back, 0, 0, 1080, 1920);
            var parent = root;
            if (canvas == 1)
            {
                var view = Add(root, 5, 400, 1070, 1120);
                view.Add<Mask>();
                parent = List = Add(view, 0, 0, 1070, 1120);
            }
            int rows = canvas == 1 ? rowsInList : 2;
            for (int i = 0; i < rows * 10; i++) Card(parent, canvas * 40 + i, 4 + i % 10 * 106, (canvas == 2 ? 1540 : 20) + i / 10 * 184);
            scene.AddRoot(root);
        }
        var graphics = scene.Root.GetAllInChildren<Graphic>();
        _moving = graphics.Where((g, i) => i > 0 && i % (graphics.Count / 125) == 0).Take(125).Select(g => g.Object).ToList();
        _places = _moving.ConvertAll(o => o.Rect.AnchoredPosition);
    }

    public Game Game { get; } = new();
    public SceneObject List { get; } = null!;

    /// <summary>A screen with one long list of so many cards.</summary>
    public static CardsScene LongList(int cards)
    {
        var s = new CardsScene(0);
        s.List.Rect.SizeDelta = new(1070, cards / 10 * 184);
        s.List.Rect.AnchoredPosition = new(535, cards / 10 * 92);
        for (int i = 0; i < cards; i++) Card(s.List, i, 4 + i % 10 * 106, i / 10 * 184);
        return s;
    }

    /// <summary>Five percent: a third moves, a third scales, a third fades.</summary>
    public void MoveSome(int frame)
    {
        for (int i = 0; i < _moving.Count; i++)
        {
            var rect = _moving[i].Rect;
            float wave = MathF.Sin(frame * .1f + i);
            if (i % 3 == 0) rect.AnchoredPosition = _places[i] + new Vector2(wave * 12, 0);
            else if (i % 3 == 1) rect.Scale = new(1 + wave * .2f);
            else _moving[i].Get<Graphic>()!.Alpha = .6f + wave * .4f;
        }
    }

    static void Card(SceneObject parent, int n, float x, float y)
    {
        var card = Add(parent, x, y, 100, 168);
        Add(card, Plate, 0, 0, 100, 168, ImageType.Sliced);
        var window = Add(card, 8, 58, 84, 84);
        window.Add<Mask>();
        Add(window, Portrait, -6, -6 - n % 3 * 6, 96, 96);
        Add(card, Frame, 5, 55, 90, 90, ImageType.Sliced);
        var flag = Add(card, 4, 130, 32, 32);
        Add(flag, Flag, 0, 0, 32, 32);
        Add(flag, (10 + n % 70).ToString(), 0, 0, 32, 20);
        var stars = Add(card, 5, 47, 90, 18);
        for (int i = 0; i < 5; i++) Add(stars, Star, i * 18, 0, 18, 18);
        var locks = Add(card, 72, 134, 24, 24);
        Add(locks, Icon, 0, 0, 24, 24);
        Add(locks, Icon, 0, -24, 24, 24);
        Add(Add(card, 5, 6, 90, 12), Icon, 0, 0, 90, 12);
        Add(Add(card, 0, 19, 100, 30), Names[n % 5], 0, 0, 100, 20);
        var info = Add(card, 0, 4, 100, 20);
        Add(info, $"HP {n * 37 % 900 + 100}", 0, 0, 50, 16);
        Add(info, $"AT {n * 13 % 400 + 50}", 50, 0, 50, 16);
        Add(info, $"x{n}", 66, 80, 30, 16);
    }

    static SceneObject Add(SceneObject parent, float x, float y, float w, float h)
    {
        var o = new SceneObject("", parent);
        o.Rect.AnchorMin = o.Rect.AnchorMax = Vector2.Zero;
        o.Rect.SizeDelta = new(w, h);
        o.Rect.AnchoredPosition = new(x + w / 2, y + h / 2);
        return o;
    }

    static void Add(SceneObject parent, Sprite sprite, float x, float y, float w, float h, ImageType type = ImageType.Simple)
    {
        var image = Add(parent, x, y, w, h).Add<Image>();
        image.Sprite = sprite;
        image.Type = type;
    }

    static void Add(SceneObject parent, string value, float x, float y, float w, float size)
    {
        var text = Add(parent, x, y, w, size * 1.4f).Add<Text>();
        text.Value = value;
        text.FontSize = size;
        text.Align = Align.Center;
    }

    static Sprite Picture(int w, int h, SKColor from, SKColor to, float radius, int border = 0)
    {
        using var surface = SKSurface.Create(new SKImageInfo(w, h, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(w, h), [from, to], null, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        surface.Canvas.Clear(SKColor.Empty);
        surface.Canvas.DrawRoundRect(1, 1, w - 2, h - 2, radius, radius, paint);
        var pixels = surface.Snapshot();
        return new("picture", new(w, h), new(() => pixels)) { Border = new(border) };
    }
}
