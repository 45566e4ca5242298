using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>
/// The pins of a body kind. Every figure has: stand (the base, which carries all), body, head, armR and armL with gripR and gripL at the
/// hands, wingR and wingL, earR and earL, tail. A body kind may add its own.
/// </summary>
public sealed class Skeleton
{
    readonly List<FigureBone> _bones = [];

    public Skeleton(BodyRecipe body)
    {
        Add("stand", null, 0, 0);
        Add("body", "stand", 0, -body.Float);
        Own(body, b => b.Parent is "stand" or "body");
        var neckParent = body.Bones.ContainsKey("neck") ? "neck" : "body";
        Add("head", neckParent, body.Neck[0], body.Neck[1]);
        Own(body, b => b.Parent is not ("stand" or "body"));
        foreach (int side in new[] { -1, 1 })
        {
            var arms = body.Arms ?? new();
            Add(Side("arm", side), "body", side * arms.X, arms.Y);
            float angle = arms.Reach * MathF.PI / 180;
            Add(Side("grip", side), Side("arm", side), side * (arms.X + MathF.Sin(angle) * (arms.Length + 2)), arms.Y + MathF.Cos(angle) * (arms.Length + 2));
            Add(Side("wing", side), neckParent, body.Wings[0] + side * 12, body.Wings[1] + 20);
            Add(Side("ear", side), "head", body.Neck[0] + side * 32, body.Neck[1] - 88);
        }
        if (Find("tail") < 0) Add("tail", "body", body.Tail[0], body.Tail[1]);
    }

    public FigureBone[] Bones => [.. _bones];

    public int this[string name] =>
        Find(name) is >= 0 and var i ? i : throw new ContentException($"the body has no bone '{name}'; it has {string.Join(", ", _bones.Select(b => b.Name))}");

    public int Find(string name) => _bones.FindIndex(b => b.Name == name);

    /// <summary>The bone of one side, when it has sides: -1 is the figure's right, on the left of the screen.</summary>
    public string Side(string name, int side)
    {
        var own = name + (side < 0 ? "R" : "L");
        return Find(own) >= 0 || name is "arm" or "grip" or "wing" or "ear" ? own : name;
    }

    void Own(BodyRecipe body, Func<BoneRecipe, bool> chosen)
    {
        foreach (var (name, b) in body.Bones.Where(b => chosen(b.Value)))
            if (!b.Mirror) Add(name, b.Parent, b.At[0], b.At[1]);
            else foreach (int side in new[] { -1, 1 }) Add(name + (side < 0 ? "R" : "L"), Side(b.Parent, side), b.At[0] * -side, b.At[1]);
    }

    void Add(string name, string? parent, float x, float y) => _bones.Add(new(name, parent == null ? -1 : this[parent], x, y));
}
