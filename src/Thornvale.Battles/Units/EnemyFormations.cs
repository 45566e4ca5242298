using System.Numerics;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Units;

/// <summary>Where the creatures of a wave stand: the large ones behind, the others in a row before them.</summary>
public static class EnemyFormations
{
    const float Front = 50, Back = 340;

    public readonly record struct Place(Vector2 Position, float Scale);

    public static Place[] Arrange(IReadOnlyList<CreatureBattleState> creatures)
    {
        var places = new Place[creatures.Count];
        var large = Enumerable.Range(0, creatures.Count).Where(i => creatures[i].Creature.Size != CreatureSize.NORMAL).ToArray();
        var small = Enumerable.Range(0, creatures.Count).Except(large).ToArray();
        Row(large, small.Length == 0 ? Front + 60 : Back, 1.45f);
        if (small.Length > 4)
        {
            Row(small[..(small.Length / 2)], Back, .9f);
            Row(small[(small.Length / 2)..], Front, 1);
        }
        else Row(small, Front, 1);
        return places;

        void Row(int[] row, float y, float scale)
        {
            for (var i = 0; i < row.Length; i++)
                places[row[i]] = new(new((i - (row.Length - 1) / 2f) * Math.Min(300, 1000f / row.Length), y), scale);
        }
    }
}
