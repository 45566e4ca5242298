using Thornvale.Battles.Units.Enemies;

namespace Thornvale.Battles.Tests.Units;

public sealed class FormationTests
{
    static readonly List<EnemyFormationLayout> Layouts = [Layout("NNN"), Layout("NNNNN"), Layout("NNTNN")];

    /// <param name="wave">A letter for the size of each enemy.</param>
    [Theory]
    [InlineData("NNN", "NNN")]
    [InlineData("NNBNN", "NNTNN")] // a smaller one has room
    [InlineData("BNN", "NNN")] // nobody planned for it, but there are three places
    [InlineData("NNNN", null)]
    public void A_wave_takes_the_first_layout_that_suits_it(string wave, string? layout)
    {
        var best = EnemyFormationsConfig.GetBest(Layouts, Sizes(wave));
        Assert.Equal(layout == null ? null : Sizes(layout), best?.Positions.Select(position => position.Size));
    }

    [Fact]
    public void A_wave_of_any_size_finds_places_of_its_own()
    {
        var places = EnemyFormationLayout.InRows(Sizes("NNNNNNNN")).Positions;
        Assert.Equal(8, places.Select(place => place.Position).Distinct().Count());
        Assert.All(places, place => Assert.InRange(place.Position.X, -500, 500));
    }

    static EnemyFormationLayout Layout(string sizes) => new(Sizes(sizes).Select(size => new EnemyPosition(default, size, 1)));

    static CreatureSize[] Sizes(string letters) =>
        [.. letters.Select(letter => letter switch { 'N' => CreatureSize.NORMAL, 'B' => CreatureSize.BOSS, _ => CreatureSize.TITAN })];
}
