using System.Numerics;
using SkiaSharp;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Stage;

/// <summary>What a busy moment of a battle moves: five figures, 35 falling tiles, two hundred particles and ten flying numbers.</summary>
sealed class BattleScene
{
    readonly Game _game = new();
    readonly List<SceneObject> _tiles = new(), _numbers = new();
    readonly List<Figure> _figures = new();

    public BattleScene()
    {
        var assets = Content.Assets;
        _game.Fonts.Load(assets);
        var root = _game.NewScene("battle").Root;
        var back = new SceneObject("back", root);
        back.Rect.Fill();
        back.Add(new Image { Sprite = assets.Get<Sprite>("arena_screen_bg") });
        string[] stones = ["tile_red", "tile_green", "tile_blue", "tile_yellow", "tile_purple"];
        for (int i = 0; i < 35; i++)
            _tiles.Add(Add(root, 120 + i % 7 * 140, 100 + i / 7 * 140, 136, new Image { Sprite = assets.Get<Sprite>(stones[i % 5]) }));
        string[] creatures = [.. assets.Names(typeof(FigureData)).Order(StringComparer.Ordinal).Take(5)];
        for (int i = 0; i < 5; i++)
        {
            var figure = new Figure { Data = assets.Get<FigureData>(creatures[i]) };
            Add(root, 150 + i * 195, 1000 + i % 2 * 250, 100, figure);
            _figures.Add(figure);
        }
        var sparks = new ParticleShower { Pictures = ["spark"], Count = 20, Rate = 30, Time = 1e6f, Life = [.6f, .7f], Speed = [100, 300] };
        var effect = new ParticleEffect { Showers = [sparks], Sprites = new Dictionary<string, Sprite> { ["spark"] = assets.Get<Sprite>(stones[3]) } };
        for (int i = 0; i < 10; i++) Add(root, 100 + i * 95, 900 + i % 3 * 200, 100, new ParticleEmitter { Effect = effect });
        for (int i = 0; i < 10; i++)
            _numbers.Add(Add(root, 100 + i * 95, 1200, 200,
                new Text { Value = (i * 137 + 48).ToString(), FontSize = 60, Color = SKColors.Gold, Align = Align.Center }));
    }

    public void Frame(HeadlessHost host, int frame)
    {
        for (int i = 0; i < _tiles.Count; i++) _tiles[i].Rect.AnchoredPosition = new(120 + i % 7 * 140, 100 + (i / 7 * 140 + 700 - frame * 12 % 700) % 700);
        for (int i = 0; i < _numbers.Count; i++) _numbers[i].Rect.AnchoredPosition = new(100 + i * 95, 1200 + (frame * 6 + i * 40) % 400);
        if (frame % 60 == 0) foreach (var f in _figures) { f.Play("attack"); f.Queue("idle", loop: true); }
        _game.Loop.Step(1 / 60f);
        host.Draw(_game);
    }

    static SceneObject Add(SceneObject parent, float x, float y, float size, Graphic graphic)
    {
        var o = new SceneObject(graphic.GetType().Name, parent);
        o.Rect.AnchorMin = o.Rect.AnchorMax = Vector2.Zero;
        o.Rect.SizeDelta = new(size);
        o.Rect.AnchoredPosition = new(x, y);
        o.Add(graphic);
        return o;
    }
}
