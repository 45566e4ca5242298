using Thornvale.Content.Figures;
using Thornvale.Stage;

namespace Thornvale.Content.Tests.Figures;

public class CreatureTests
{
    static readonly CreatureBook Book = CreatureBook.Open(Repository.Workshop);
    static readonly List<FigureData> All = Book.Roster.Select(r => FigureBuilder.Build(Book, r)).ToList();

    /// <summary>Battles wait for these moments, so no body kind may lack one.</summary>
    [Fact]
    public void Every_creature_can_do_what_a_battle_asks()
    {
        foreach (var figure in All.Where(figure => figure.Body != "scroll"))
        {
            Assert.Equal("idle", figure.Animations[0].Name);
            foreach (var (name, moment) in new[] { ("attack", "strike"), ("skill", "strike"), ("spawn", "land"), ("death", "land"), ("hit", ""), ("win", "") })
            {
                var animation = figure.Find(name);
                Assert.True(animation is { Duration: > .2f and < 4 }, $"{figure.Name}: {name}");
                Assert.True(moment == "" || animation.Events.Any(e => e.Name == moment && e.Time < animation.Duration),
                    $"{figure.Name}: {name} has no {moment}");
            }
            // The battle shows the damage then.
            Assert.Equal(.3f, figure.Find("attack")!.Events.Single(e => e.Name == "strike").Time, .01f);
        }
    }

    /// <summary>One look can only be worn by another figure if both have the same bones.</summary>
    [Fact]
    public void Figures_of_one_body_kind_share_their_bones()
    {
        foreach (var kind in All.GroupBy(f => f.Body))
            Assert.Single(kind.Select(f => string.Join(' ', f.Bones.AsEnumerable())).Distinct());
    }

    [Fact]
    public void Every_body_kind_of_the_roster_is_used_by_creatures_that_look_different() =>
        Assert.Equal(All.Count, All.Select(f => string.Join(' ', f.Boards.Select(b => b.Cut + b.Tone))).Distinct().Count());
}
