using System.Numerics;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>Where the stones of the Path lie on its mountain. The content build draws the road by it.</summary>
public static class PathStones
{
    public const int Count = 100;

    /// <summary>Stones in each turn of the road, from the foot; every terrace carries two turns.</summary>
    public static readonly int[] Turns = [16, 16, 14, 14, 13, 13, 9, 5];
    public const float Step = 64, Rise = 79, Foot = 44, Terrace = 12;

    /// <param name="number">Counted from 1 at the foot.</param>
    /// <returns>From the middle of the mountain's foot, y up.</returns>
    public static Vector2 Of(int number)
    {
        var (turn, place) = (0, number - 1);
        while (place >= Turns[turn]) place -= Turns[turn++];
        var half = (Turns[turn] - 1) / 2f;
        var x = (turn == Turns.Length - 1 ? 4 - place : turn % 2 == 0 ? place - half : half - place) * Step; // the last turn ends in the middle
        return new(x, Foot + turn * Rise + turn / 2 * Terrace - MathF.Sin(x / 74 + turn) * 11);
    }
}
