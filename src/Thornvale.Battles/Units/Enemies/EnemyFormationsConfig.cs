using System.Numerics;

namespace Thornvale.Battles.Units.Enemies;

/// <summary>Where the enemies of a wave can stand. Earlier layouts are preferred.</summary>
public sealed class EnemyFormationsConfig : Component
{
    [SceneField] List<EnemyFormationLayout> _formations = [];

    /// <summary>One that is made for these sizes, else one with room for them, else one with as many places.</summary>
    public EnemyFormationLayout? GetBestFormationLayout(IReadOnlyList<CreatureSize> sizes) => GetBest(_formations, sizes);

    public static EnemyFormationLayout? GetBest(List<EnemyFormationLayout> formations, IReadOnlyList<CreatureSize> sizes) =>
        formations.Find(layout => layout.Compatible(sizes, allowSmallerSize: false))
        ?? formations.Find(layout => layout.Compatible(sizes, allowSmallerSize: true))
        ?? formations.Find(layout => layout.Positions.Count == sizes.Count);
}

public sealed class EnemyFormationLayout
{
    const float Width = 1000, Front = 60, Back = 330;
    [SceneField] List<EnemyPosition> _positions = [];

    public EnemyFormationLayout() { }
    public EnemyFormationLayout(IEnumerable<EnemyPosition> positions) => _positions = [.. positions];

    public IReadOnlyList<EnemyPosition> Positions => _positions;

    public bool Compatible(IReadOnlyList<CreatureSize> sizes, bool allowSmallerSize) =>
        sizes.Count == _positions.Count &&
            sizes.Zip(_positions).All(pair => pair.First == pair.Second.Size || allowSmallerSize && pair.First < pair.Second.Size);

    /// <summary>For a wave that nobody made a layout for: the first half behind, the others before them.</summary>
    public static EnemyFormationLayout InRows(IReadOnlyList<CreatureSize> sizes)
    {
        var positions = new List<EnemyPosition>();
        var behind = sizes.Count > 4 ? sizes.Count / 2 : 0;
        for (var i = 0; i < sizes.Count; i++)
        {
            var (place, row) = i < behind ? (i, behind) : (i - behind, sizes.Count - behind);
            var x = (place - (row - 1) / 2f) * Math.Min(280, Width / row);
            positions.Add(new(new(x, i < behind ? Back : Front), sizes[i], i < behind ? 2 : 1));
        }
        return new(positions);
    }
}

/// <summary>A place for an enemy of some size. A higher depth order is farther away.</summary>
public sealed class EnemyPosition
{
    [SceneField] Vector2 _position;
    [SceneField] CreatureSize _size;
    [SceneField] int _depthOrder = 1;

    public EnemyPosition() { }
    public EnemyPosition(Vector2 position, CreatureSize size, int depthOrder) => (_position, _size, _depthOrder) = (position, size, depthOrder);

    public Vector2 Position => _position;
    public CreatureSize Size => _size;
    public int DepthOrder => _depthOrder;
}
