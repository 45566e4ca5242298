using Thornvale.Content.Figures;
using Thornvale.Stage;

namespace Thornvale.Content.Tableaux;

/// <summary>A toy that stands somewhere, or a thing that is sawn like one.</summary>
sealed record Actor
{
    public string? Toy { get; init; }
    /// <summary>As creatures hold it: "icon tone size turn".</summary>
    public Gear? Thing { get; init; }
    /// <summary>Right and down from the middle: a toy's feet, the middle of a thing.</summary>
    public float[] At { get; init; } = [0, 0];
    public float Scale { get; init; } = 1;
    public bool Mirror { get; init; }
    /// <summary>How far its bones are from rest, as in a motion.</summary>
    public Dictionary<string, float> Pose { get; init; } = [];

    RosterEntry Entry(CreatureBook book) => book.Roster.FirstOrDefault(entry => entry.Id == Toy) ?? throw new ContentException($"there is no creature '{Toy}'");

    public FigureData Build(CreatureBook book)
    {
        if (Thing == null) return FigureBuilder.Build(book, Entry(book));
        var skeleton = new Skeleton(new() { Motion = "", Boards = [] });
        var board = new BoardBuilder(skeleton, new(book, new(), ""), "").FromIcon("stand", Thing, SKMatrix.CreateRotationDegrees(Thing.Turn));
        return new() { Name = "", Body = "", Bounds = [], Bones = skeleton.Bones, Boards = [board], Points = [], Animations = [] };
    }

    public void Draw(SKCanvas c, FigureData figure, CreatureBook book)
    {
        var pose = new FigurePose(figure.Bones.Length);
        if (Pose.Count > 0) pose.Add(Strike(new(book.Body(Entry(book).Body))), 1);
        c.Save();
        c.Translate(At[0], At[1]);
        if (Mirror) c.Scale(-1, 1);
        new FigurePainter(figure, figure, Scale).Draw(c, pose.At(figure.Bones));
        c.Restore();
    }

    /// <summary>A motion leaves out what a body does not have. Here that is a mistake, which the skeleton tells.</summary>
    FigureStep Strike(Skeleton skeleton)
    {
        foreach (var bone in Pose.Keys.Select(part => part.Split('.')[0]))
            if (skeleton.Find(bone + "R") < 0) _ = skeleton[bone];
        return new MotionBuilder(skeleton).Build(new Dictionary<string, AnimationRecipe> { ["pose"] = new() { Steps = [new() { Time = 1, Pose = Pose }] } })[0].Steps[0];
    }
}
