using SkiaSharp;
using Thornvale.Content.Drawing;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Composes one creature: its body's boards and pins, its head, what it holds, and the animations of its body kind.</summary>
public sealed class FigureBuilder
{
    readonly CreatureBook _book;
    readonly RosterEntry _entry;
    readonly CreatureRecipe _creature;
    readonly BodyRecipe _body;
    readonly Skeleton _skeleton;
    readonly Palettes _palettes;
    readonly bool _bust;
    readonly List<FigureBoard> _boards = [];

    FigureBuilder(CreatureBook book, RosterEntry entry, CreatureRecipe creature, bool bust)
    {
        (_book, _entry, _creature, _bust) = (book, entry, creature, bust);
        _body = book.Body(_creature.Body ?? entry.Body);
        _skeleton = new(_body);
        _palettes = new(book, _creature, entry.Color);
    }

    /// <param name="bust">For portraits: without base, legs, tail and movements.</param>
    public static FigureData Build(CreatureBook book, RosterEntry entry, bool bust = false)
    {
        try { return new FigureBuilder(book, entry, book.Creature(entry.Id), bust).Build(); }
        catch (ContentException e) { throw new ContentException($"{entry.Id}: {e.Message}"); }
    }

    FigureData Build()
    {
        var arms = new ArmBuilder(this, _body.Arms, _skeleton);
        if (!_bust) Add(new() { Bone = _skeleton["stand"], Cut = Shapes.Oval(0, 6, _body.Base + 6, 26).ToSvgPathData(), Base = _body.Base, Tone = _palettes["tile"] });
        if (_creature.Tail is { } tail && !_bust) foreach (var b in _book.Tail(tail)) Add(Board(b, "tail", SKMatrix.CreateTranslation(_body.Tail[0], _body.Tail[1])));
        BodyBoards(Layer.Back);
        HeadBoards(behind: true);
        if (_creature.Wings is { } wings) foreach (int side in new[] { -1, 1 }) Wing(wings, side);
        if (_creature.Left == null) arms.Build(1, null);
        int first = _boards.Count;
        BodyBoards(Layer.Body);
        if (_creature.Emblem is { } e) Add(FromIcon("body", e with { Tone = e.Tone }, SKMatrix.CreateTranslation(_body.Emblem[0], _body.Emblem[1])) with { Inlaid = true });
        if (_creature.Left != null) arms.Build(1, _creature.Left);
        arms.Build(-1, _creature.Right);
        BodyBoards(Layer.Front);
        if (_creature.Friend is { } friend) Friend(friend, _body.Arms ?? new());
        int head = _boards.Count;
        HeadBoards(behind: false);
        if (_creature.Hat is { } hat) Hat(hat);
        BodyBoards(Layer.Top);
        return new()
        {
            Name = _entry.Id, Body = _creature.Body ?? _entry.Body, Scale = _creature.Scale,
            Bounds = Bounds(_boards.Skip(head).Concat(_boards.Skip(first).Take(1))),
            Bones = _skeleton.Bones, Boards = [.. _boards], Points = Points(arms),
            Animations = _bust ? [] : new MotionBuilder(_skeleton).Build(_book.Motion(_creature.Motion ?? _body.Motion)),
        };
    }

    Dictionary<string, FigurePoint> Points(ArmBuilder arms) => new()
    {
        ["head"] = new(_skeleton["head"], _body.Neck[0], _body.Neck[1] - 55),
        ["chest"] = new(_skeleton["body"], _body.Emblem[0], _body.Emblem[1]),
        ["hand"] = arms.Hand,
    };

    /// <summary>From the ground to the top of the head.</summary>
    static float[] Bounds(IEnumerable<FigureBoard> boards)
    {
        var all = new SKRect(-40, -100, 40, 20);
        foreach (var b in boards)
        {
            using var cut = SKPath.ParseSvgPathData(b.Cut);
            all.Union(cut.TightBounds);
        }
        return [MathF.Round(all.Left), MathF.Round(all.Top), MathF.Round(all.Right), MathF.Round(all.Bottom)];
    }

    internal FigureTone Tone(string role) => _palettes[role];
    internal float HaftTurn(string icon) => _book.HaftTurn(icon);
    internal void Add(FigureBoard board) => _boards.Add(board);

    /// <summary>A plain board. The shape is moved to its place at rest.</summary>
    internal FigureBoard Cut(string bone, string paint, SKPath shape, SKMatrix place, string? grooves = null) => new()
    {
        Bone = _skeleton[bone], Tone = Tone(paint), Cut = shape.Map(place).ToSvgPathData(), Grooves = grooves == null ? null : Shapes.Svg(grooves).Map(place).ToSvgPathData(),
    };

    internal FigurePaint[] Patches(Patch[] patches, SKMatrix place)
    {
        return [.. patches.SelectMany(p => p.Mirror ? new[] { One(p, place), One(p, place.PreConcat(SKMatrix.CreateScale(-1, 1))) } : [One(p, place)])];

        FigurePaint One(Patch p, SKMatrix at)
        {
            using var area = p.Oval is [var x, var y, var rx, var ry] ? Shapes.Oval(x, y, rx, ry) : Shapes.Svg(p.Path ?? throw new ContentException("a patch has neither path nor oval"));
            return new(area.Map(at).ToSvgPathData(), Tone(p.Paint));
        }
    }

    /// <summary>An icon as a board: its closed outline is sawn, the icon itself is raised.</summary>
    internal FigureBoard FromIcon(string bone, Gear gear, SKMatrix place)
    {
        var fit = Shapes.Fit(Icons.Shape(gear.Icon).TightBounds, 0, 0, gear.Size);
        if (gear.Flip) fit = fit.PostConcat(SKMatrix.CreateScale(-1, 1));
        fit = fit.PostConcat(place);
        var middle = place.MapPoint(0, 0);
        return new()
        {
            Bone = _skeleton[bone], Tone = Tone(gear.Tone),
            Cut = Icons.Board(gear.Icon).Map(fit).ToSvgPathData(), Relief = Icons.Shape(gear.Icon).Map(fit).ToSvgPathData(),
            Sparks = gear.Light == null ? [] : [new(middle.X, middle.Y, gear.Size * .75f, Tone(gear.Light).Mid)],
        };
    }

    void BodyBoards(Layer layer)
    {
        foreach (var b in _body.Boards.Where(b => b.Layer == layer && !(_bust && b.Low)))
            foreach (int side in b.Mirror ? new[] { -1, 1 } : [-1])
                Add(Board(b, _skeleton.Side(b.On, side), SKMatrix.CreateScale(-side, 1)) with { Pin = b.Pin == null ? null : [b.Pin[0] * -side, b.Pin[1]] });
    }

    FigureBoard Board(BodyBoard b, string bone, SKMatrix place) =>
        Cut(bone, b.Paint, Shapes.Svg(b.Path), place, b.Grooves) with { Inlaid = b.Inlaid, Paint = Patches(b.Patches, place) };

    void HeadBoards(bool behind)
    {
        foreach (var board in new HeadBuilder(this, _skeleton, _book.Head(_creature.Head ?? _entry.Head), _creature, _body.Neck).Build(_creature.Head ?? _entry.Head, behind)) Add(board);
    }

    void Friend(CreatureRecipe friend, ArmRecipe arms)
    {
        var head = friend.Head ?? throw new ContentException("a friend needs a head");
        var builder = new FigureBuilder(_book, _entry, friend, _bust);
        foreach (var board in new HeadBuilder(builder, _skeleton, _book.Head(head), friend with { HeadScale = friend.Scale }, [arms.X + 16, arms.Y - 4]).Build(head, behind: false))
            Add(board with { Bone = _skeleton["body"] });
    }

    /// <summary>Wings grow from the shoulders; their icons are drawn for one side and mirrored for the other.</summary>
    void Wing(Gear g, int side)
    {
        var place = SKMatrix.CreateScale(-side, 1).PostConcat(SKMatrix.CreateRotationDegrees(side * g.Turn))
            .PostConcat(SKMatrix.CreateTranslation(_body.Wings[0] + side * (g.Size * .46f + g.X), _body.Wings[1] + g.Y));
        Add(FromIcon(_skeleton.Side("wing", side), g, place));
    }

    void Hat(Gear g)
    {
        var head = _book.Head(_creature.Head ?? _entry.Head);
        float top = _body.Neck[1] - head.Crown * _creature.HeadScale + head.Y;
        Add(FromIcon("head", g, SKMatrix.CreateRotationDegrees(g.Turn).PostConcat(SKMatrix.CreateTranslation(_body.Neck[0] + head.X + g.X, top + g.Y))));
    }
}
