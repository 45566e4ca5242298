using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

public sealed class DeveloperRoutesTests
{
    const string Collection = "creature/FullCollection", Edit = "creature/DebugEditHero";

    [Fact]
    public async Task Only_developers_get_every_creature_of_the_world()
    {
        await using var anybody = new TestPlayer();
        Assert.DoesNotContain(anybody.Get<IEnumerable<Route>>(), route => route.Name is Collection or Edit);

        await using var player = new TestPlayer(developer: true);
        var config = player.Get<GameWorld>().Config;
        var all = player.Ask<CreatureCollectionMessage.Response>(Collection, new CreatureCollectionMessage.Request())!;
        Creature[] everybody = [.. all.Heroes, .. all.SemiBosses, .. all.Bosses, .. all.Titans];
        Assert.Equal(config.CreaturesConfig.Creatures.Count, everybody.DistinctBy(creature => creature.Id).Count());
        Assert.All(everybody, creature => Assert.True(creature is { Id: > 0, Level: 30, Health: > 0 }));
        Assert.Equal(config.GetLexiconHeroes().Count(), all.PlayableHeroes.Count);
        Assert.All(all.PlayableHeroes, hero => Assert.Contains(all.Heroes, other => (other.Id, other.CreatureConfigId) == (hero.Id, hero.CreatureConfigId)));
    }

    [Theory]
    [InlineData("", 1, 1, ServerError.NOT_FOUND)]
    [InlineData("titan-noctis", 1, 11, ServerError.BAD_REQUEST)]
    [InlineData("titan-noctis", 0, 1, ServerError.BAD_REQUEST)]
    [InlineData("titan-noctis", 2, 20, null)]
    public async Task A_creature_is_tried_out_at_another_level(string creature, int ascension, int level, ServerError? refusal)
    {
        await using var player = new TestPlayer(developer: true);
        var request = new CreatureDebugEditHero.Request { CreatureToEdit = new() { Id = 7, CreatureConfigId = creature, Ascension = ascension, Level = level } };
        if (refusal != null)
        {
            Assert.Equal(refusal, Assert.Throws<RequestRefused>(() => player.Ask<object>(Edit, request)).Error);
            return;
        }
        var edited = player.Ask<CreatureDebugEditHero.Response>(Edit, request)!.Creature!;
        Assert.Equal((7, player.Get<GameWorld>().Creatures.Build(creature, 7, level, ascension).Health), (edited.Id, edited.Health));
    }
}
