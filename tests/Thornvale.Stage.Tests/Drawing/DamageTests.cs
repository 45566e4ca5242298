using System.Numerics;
using CsCheck;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class DamageTests
{
    /// <summary>Whatever changes, drawing only what differs leaves the same pixels as drawing everything.</summary>
    [Fact]
    public void Drawing_the_changes_equals_drawing_everything() =>
        Gen.Select(Gen.Int[0, 9], Gen.Int[0, 1000], Gen.Int[0, 1000]).Array[1, 4].Array[1, 12].Sample(frames =>
        {
            using var game = new Game();
            var all = Build(game);
            using var partly = new HeadlessHost(270, 480);
            partly.Draw(game);
            foreach (var changes in frames)
            {
                foreach (var (what, which, value) in changes) Change(all[which % all.Count], what, value);
                for (int i = 0; i < 3; i++) partly.Draw(game); // pictures are sharpened once they rest
                using var whole = new HeadlessHost(270, 480);
                whole.Draw(game);
                if (Different(partly.Pixels, whole.Pixels) > 120) return false; // smooth edges depend a little on the area that they are drawn in
            }
            return true;
        }, iter: 40, threads: 1);

    static int Different(ReadOnlySpan<byte> a, ReadOnlySpan<byte> b)
    {
        int count = 0;
        for (int i = 0; i < a.Length; i++) if (Math.Abs(a[i] - b[i]) > 24) count++;
        return count;
    }

    static List<SceneObject> Build(Game game)
    {
        var all = new List<SceneObject>();
        for (int c = 0; c < 2; c++)
        {
            var canvas = game.Canvas(c);
            for (int i = 0; i < 5; i++)
            {
                var group = canvas.At("group", 60 + i * 170, 150 + i * 300, 320, 320);
                group.Add<CanvasGroup>();
                if (i % 2 == 0) group.Add(new Mask { Radius = i * 40 });
                group.Image(SKColor.FromHsl(i * 70, 60, 50));
                for (int k = 0; k < 3; k++)
                {
                    var part = group.At("part", k * 90, k * 90, 160, 160);
                    part.Image(SKColor.FromHsl(k * 100, 90, 60)).Sprite = Stages.Disc;
                    all.Add(part);
                }
                all.Add(group);
            }
        }
        return all;
    }

    static void Change(SceneObject o, int what, int value)
    {
        switch (what)
        {
            case 0: o.SetActive(!o.ActiveSelf); break;
            case 1 or 2: o.Rect.AnchoredPosition += new Vector2(value % 61 - 30, value % 37 - 18); break;
            case 3: o.Rect.Rotation = value % 4 * 15; break;
            case 4: o.Rect.Scale = new(.5f + value % 4 * .3f); break;
            case 5: o.Get<Graphic>()!.Color = SKColor.FromHsl(value % 360, 70, 50, (byte)(value % 256)); break;
            case 6: o.SiblingIndex = value % 4; break;
            case 7: if (o.Get<CanvasGroup>() is { } g) g.Alpha = value % 5 / 4f; break;
            case 8: if (o.Get<Mask>() is { } m) { m.Enabled = value % 3 > 0; m.Radius = value % 160; m.Sprite = value % 5 == 0 ? Stages.Disc : null; } break;
            case 9: o.Rect.SizeDelta = new(40 + value % 300, 40 + value % 200); break;
        }
    }
}
