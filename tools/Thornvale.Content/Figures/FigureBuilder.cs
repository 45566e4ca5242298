using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Composes one creature: its body's boards and pins, its head, what it holds, and the animations of its body kind.</summary>
public sealed class FigureBuilder
{
    readonly CreatureBook _book;
    readonly RosterEntry _entry;
    readonly CreatureRecipe _creature;
    readonly BodyRecipe _body;
    readonly HeadRecipe _head;
    readonly Skeleton _skeleton;
    readonly BoardBuilder _builder;
    readonly bool _bust;
    readonly List<FigureBoard> _boards = [];

    FigureBuilder(CreatureBook book, RosterEntry entry, bool bust)
    {
        (_book, _entry, _bust) = (book, entry, bust);
        _creature = book.Creature(entry.Id);
        _body = book.Body(entry.Body);
        _head = book.Head(entry.Head);
        _skeleton = new(_body);
        _builder = Builder(_creature);
    }

    /// <param name="bust">For portraits: without base, legs, tail and movements.</param>
    public static FigureData Build(CreatureBook book, RosterEntry entry, bool bust = false)
    {
        try { return new FigureBuilder(book, entry, bust).Build(); }
        catch (ContentException e) { throw new ContentException($"{entry.Id}: {e.Message}"); }
    }

    FigureData Build()
    {
        var arms = _body.Arms == null ? null : new ArmBuilder(_builder, _book, _body.Arms, _skeleton);
        if (!_bust && _body.Base > 0)
            _boards.Add(new()
            {
                Bone = _skeleton["stand"], Cut = Shapes.Oval(0, 6, _body.Base + 6, 26).ToSvgPathData(), Base = _body.Base, Tone = _builder.Tone("tile"),
            });
        if (_creature.Tail is { } tail && !_bust) foreach (var b in _book.Tail(tail)) _boards.AddRange(_builder.Build(b, "tail", "skin", At(_body.Tail)));
        Body(Layer.Back);
        Head(_builder, _head, _creature.HeadScale, _body.Neck, Layer.Back);
        if (_creature.Wings is { } wings) foreach (int side in new[] { -1, 1 }) Wing(wings, side);
        if (_creature.Left == null) Arm(1, null);
        int first = _boards.Count;
        Body(Layer.Body);
        if (_creature.Emblem is { } emblem) _boards.Add(_builder.FromIcon("body", emblem, At(_body.Emblem)) with { Inlaid = true });
        if (_creature.Left != null) Arm(1, _creature.Left);
        Arm(-1, _creature.Right);
        Body(Layer.Front);
        if (_creature.Friend is { } friend) Friend(friend, _body.Arms ?? new());
        int head = _boards.Count;
        Head(_builder, _head, _creature.HeadScale, _body.Neck, Layer.Body);
        if (_creature.Hat is { } hat) Hat(hat);
        Body(Layer.Top);
        return new()
        {
            Name = _entry.Id, Body = _entry.Body, Scale = _creature.Scale,
            Bounds = Bounds(_boards.Skip(head).Concat(_boards.Skip(first).Take(1))),
            Bones = _skeleton.Bones, Boards = [.. _boards], Points = Points(arms?.Hand(-1, _creature.Right)),
            Animations = _bust ? [] : new MotionBuilder(_skeleton).Build(_book.Motion(_creature.Motion ?? _body.Motion)),
        };

        void Arm(int side, Gear? held) => _boards.AddRange(arms?.Build(side, held) ?? []);
    }

    Dictionary<string, FigurePoint> Points(SKPoint? hand) => new()
    {
        ["head"] = new(_skeleton["head"], _body.Neck[0], _body.Neck[1] - 55),
        ["chest"] = new(_skeleton["body"], _body.Emblem[0], _body.Emblem[1]),
        ["hand"] = hand is { } at ? new(_skeleton["gripR"], at.X, at.Y) : new(_skeleton["body"], 0, -70),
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

    BoardBuilder Builder(CreatureRecipe creature) => new(_skeleton, new(_book, creature, _entry.Color), creature.Eyes ?? "#ffd84a");

    static SKMatrix At(float[] place) => SKMatrix.CreateTranslation(place[0], place[1]);

    void Body(Layer layer)
    {
        foreach (var b in _body.Boards.Where(b => b.Layer == layer && !(_bust && b.Low)))
            _boards.AddRange(_builder.Build(b, "body", "cloth", SKMatrix.Identity));
    }

    void Head(BoardBuilder builder, HeadRecipe head, float scale, float[] neck, Layer layer)
    {
        float size = head.Size / 126 * scale;
        foreach (var b in head.Boards.Where(b => b.Layer == layer))
            _boards.AddRange(builder.Build(b, "head", "skin", SKMatrix.CreateScale(size, size).PostConcat(At(neck))));
    }

    void Friend(CreatureRecipe friend, ArmRecipe arms)
    {
        int first = _boards.Count;
        Head(Builder(friend), _book.Head(friend.Head ?? throw new ContentException("a friend needs a head")), friend.Scale,
            [arms.X + 16, arms.Y - 4], Layer.Body);
        for (int i = first; i < _boards.Count; i++) _boards[i] = _boards[i] with { Bone = _skeleton["body"] };
    }

    /// <summary>Wings grow from the shoulders; their icons are drawn for one side and mirrored for the other.</summary>
    void Wing(Gear g, int side) =>
        _boards.Add(_builder.FromIcon(_skeleton.Side("wing", side), g, SKMatrix.CreateScale(-side, 1).PostConcat(SKMatrix.CreateRotationDegrees(side * g.Turn))
        .PostConcat(SKMatrix.CreateTranslation(_body.Wings[0] + side * (g.Size * .46f + g.X), _body.Wings[1] + g.Y))));

    void Hat(Gear g)
    {
        float top = _body.Neck[1] - _head.Crown * _creature.HeadScale;
        _boards.Add(_builder.FromIcon("head", g,
            SKMatrix.CreateRotationDegrees(g.Turn).PostConcat(SKMatrix.CreateTranslation(_body.Neck[0] + g.X, top + g.Y))));
    }
}
