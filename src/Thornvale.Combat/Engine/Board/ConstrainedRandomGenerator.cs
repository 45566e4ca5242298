namespace Thornvale.Combat.Engine;

/// <summary>Draws a colour that completes no line, if there is one.</summary>
public sealed class ConstrainedRandomGenerator(MatchSameColor matchRule, IBattleRandom random) : ITileGenerator
{
    static readonly TileColor[] AllowedColors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    // One for each colour, shared by all cells and battles.
    static readonly BasicTile[] Tiles = [.. AllowedColors.Select(color => new BasicTile(color))];

    public void Generate(TileGrid state, int x, int y)
    {
        Span<int> candidates = [0, 1, 2, 3, 4];
        while (candidates.Length > 0)
        {
            var draw = random.Next(candidates.Length);
            state.SetTile(x, y, Tiles[candidates[draw]], false);
            if (!matchRule.DetectMatches(state, x, y))
                return;
            candidates[(draw + 1)..].CopyTo(candidates[draw..]);
            candidates = candidates[..^1];
        }
        state.SetTile(x, y, Tiles[random.Next(Tiles.Length)], false);
    }
}
