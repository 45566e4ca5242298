using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>What the book of heroes and relics pays and tells.</summary>
public sealed class LexiconTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    int Gems => _player.State.GameItems.GetAmount("gold");
    void ClaimHero(string id) => _player.Ask<object>("lexicon/HeroReward", new LexiconMessages.ClaimHeroRewardMessage.Request { HeroId = id });
    void ClaimRelic(string id) => _player.Ask<object>("lexicon/RelicReward", new LexiconMessages.ClaimRelicRewardMessage.Request { RelicId = id });
    void ClaimFamily(string id) => _player.Ask<object>("lexicon/FamilyReward", new LexiconMessages.ClaimFamilyRewardMessage.Request { FamilyId = id });

    [Fact]
    public void Each_find_is_paid_once()
    {
        var gems = Gems;
        ClaimHero("hagar");
        Assert.Equal(gems + 2, Gems);
        foreach (var hero in (string[])["hagar", "oldwick", "nobody"]) Assert.Throws<RequestRefused>(() => ClaimHero(hero));

        var relic = _player.Request().Config.GetLexiconRelics().First(relic => relic.Rarity == CreatureRarity.EPIC).RelicId;
        Assert.Throws<RequestRefused>(() => ClaimRelic(relic));
        _player.State.RelicsIndex.Add(relic);
        ClaimRelic(relic);
        Assert.Throws<RequestRefused>(() => ClaimRelic(relic));
        Assert.Equal(gems + 2 + 20, Gems);
    }

    [Fact]
    public void A_family_is_paid_for_when_all_of_it_has_been_found()
    {
        string[] fair = ["hagar", "moss-maiden", "barley", "pavel", "granny-beet"];
        _player.State.HeroesIndex = [.. fair.Skip(1)];
        Assert.Throws<RequestRefused>(() => ClaimFamily("village_fair"));
        _player.State.HeroesIndex = [.. fair];
        var scrolls = _player.State.GameItems.GetAmount("scroll_silver");
        ClaimFamily("village_fair");
        Assert.Throws<RequestRefused>(() => ClaimFamily("village_fair"));
        Assert.Throws<RequestRefused>(() => ClaimFamily("hagar"));
        Assert.Equal(scrolls + 1, _player.State.GameItems.GetAmount("scroll_silver"));
    }

    [Fact]
    public void The_book_tells_what_a_hero_can_become()
    {
        var hero = _player.Ask<PredictCreatureStatsMessage.Response>("creature/Predict", new PredictCreatureStatsMessage.Request { CreatureConfigId = "oldwick" })!.Creature!;
        Assert.Equal((60, 6, 6, 6), (hero.Level, hero.Ascension, hero.Awakening, hero.BloodStars));
        Assert.DoesNotContain(_player.State.HeroCollection.AllItems, own => own.CreatureConfigId == "oldwick");
    }
}
