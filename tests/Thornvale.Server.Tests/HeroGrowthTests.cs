using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>Skill trees, blood stars and awakening.</summary>
public sealed class HeroGrowthTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;
    Creature Hero => State.HeroCollection.AllItems.First();

    public void Dispose() => _player.Dispose();

    int Has(string item) => State.GameItems.GetAmount(item);
    void Give(string item, int amount) => _player.Get<Prizes>().Give(_player.Request(), [new() { Name = item, Amount = amount }]);
    void Ask(string route, object request) => _player.Ask<object>(route, request);
    void Refused(ServerError error, string route, object request) => Assert.Equal(error, _player.Refused(route, request));

    bool Raise(string tree) => _player.Ask<BuySkillTreeNodeMessage.Response>("skillTree/UpgradeMainStat",
        new UpgradeHeroSkillTreeMainStatMessage.Request { HeroId = Hero.Id, SkillTreeId = tree })!.BloodStarAdded;

    BuySkillTreeNodeMessage.Request Node(int place) => new() { HeroId = Hero.Id, SkillTreeId = "tree_attack", SkillNodeIndex = place };

    [Fact]
    public void Trees_grow_from_their_statistic_to_their_last_ability_and_back_to_seeds()
    {
        var config = _player.Get<GameWorld>().SkillTrees["tree_attack"];
        Give(SkillTreeRules.Material, 1000);
        Refused(ServerError.NOT_ALLOWED, "skillTree/BuySkillNode", Node(0)); // the statistic comes first
        for (int level = 0; level < 10; level++) Assert.False(Raise("tree_attack"));
        Refused(ServerError.NOT_ALLOWED, "skillTree/UpgradeMainStat", new UpgradeHeroSkillTreeMainStatMessage.Request { HeroId = Hero.Id, SkillTreeId = "tree_attack" });
        _player.Get<HeroRecords>().Change(_player.Request(), Hero.Id, hero => (hero.Ascension, hero.Awakening) = (6, 6));
        var (attack, power) = (Hero.Attack, Hero.Power);
        Assert.True(Raise("tree_attack"));
        Assert.Equal((1, true, true), (Hero.BloodStars, Hero.Attack > attack, Hero.Power > power));
        while (Hero.GetSkillTree("tree_attack")!.MainStatLevel < config.MaxStatLevel) Raise("tree_attack");
        Refused(ServerError.NOT_ALLOWED, "skillTree/UpgradeMainStat", new UpgradeHeroSkillTreeMainStatMessage.Request { HeroId = Hero.Id, SkillTreeId = "tree_attack" });

        Refused(ServerError.NOT_ALLOWED, "skillTree/BuySkillNode", Node(4)); // nothing leads there yet
        foreach (int place in (int[])[0, 2, 4, 6]) Ask("skillTree/BuySkillNode", Node(place));
        Refused(ServerError.NOT_ALLOWED, "skillTree/BuySkillNode", Node(6));
        Assert.Contains("tree_attack_6", Hero.GetBattleAbilities(_player.Get<GameWorld>().Config));
        Assert.DoesNotContain("tree_attack_6", Hero.PassiveAbilities);

        Ask("skillTree/ResetSkillTree", new ResetHeroSkillTreeMessage.Request { HeroId = Hero.Id });
        Assert.Equal((1000, 0, 0, 0), (Has(SkillTreeRules.Material), Hero.BloodStars, Hero.SkillTrees.Length, Hero.SkillTreeStats.Attack));
        Refused(ServerError.NOT_ALLOWED, "skillTree/ResetSkillTree", new ResetHeroSkillTreeMessage.Request { HeroId = Hero.Id });
    }

    [Theory]
    [InlineData(40, 1, 1, CanSpentPointsActionType.CAN_SPENT)]
    [InlineData(60, 1, 1, CanSpentPointsActionType.NOT_ENOUGH_ASCENSION)]
    [InlineData(60, 3, 1, CanSpentPointsActionType.NOT_ENOUGH_AWAKENING)]
    [InlineData(60, 3, 2, CanSpentPointsActionType.CAN_SPENT)]
    public void Blood_stars_need_ascension_and_awakening(int cost, int ascension, int awakening, CanSpentPointsActionType expected) =>
        Assert.Equal(expected, new GlobalHeroSkillTreeConfig { BloodStarUpgradeThresholds = [100, 300, 600] }.CanSpend(250 + cost, ascension, awakening, bloodStars: 1));

    [Fact]
    public void Only_heroes_and_jars_of_the_same_kind_give_seeds()
    {
        var records = _player.Get<HeroRecords>();
        var (hero, stranger) = (Hero, State.HeroCollection.AllItems.First(other => other.CreatureConfigId != Hero.CreatureConfigId));
        var (twin, locked) = (records.Add(_player.Request(), hero.CreatureConfigId), records.Add(_player.Request(), hero.CreatureConfigId));
        locked.LockedBy = [CapturingFeature.HERO_LOCKED];
        var jar = _player.Get<GameWorld>().Config.GlobalHeroSkillTreeConfig.SacrificeItemConfigs.Find(item => item.Rarity == hero.Rarity)!.Id;
        Give(jar, 2);
        SacrificeHeroesMessage.Request With(int[] heroes, params string[] items) => new() { HeroId = hero.Id, Creatures = [.. heroes], Items = [.. items] };

        Refused(ServerError.BAD_REQUEST, "skillTree/SacrificeHeroes", With([]));
        Refused(ServerError.BAD_REQUEST, "skillTree/SacrificeHeroes", With([stranger.Id]));
        Refused(ServerError.BAD_REQUEST, "skillTree/SacrificeHeroes", With([hero.Id]));
        Refused(ServerError.BAD_REQUEST, "skillTree/SacrificeHeroes", With([], "gold"));
        Refused(ServerError.NOT_ALLOWED, "skillTree/SacrificeHeroes", With([locked.Id]));
        Refused(ServerError.NOT_ENOUGH_RESOURCES, "skillTree/SacrificeHeroes", With([twin.Id], jar, jar, jar));
        Ask("skillTree/SacrificeHeroes", With([twin.Id], jar, jar));
        Assert.Equal((3 * _player.Get<GameWorld>().Config.GlobalHeroSkillTreeConfig.GetSacrificePoints(hero.Rarity), 0, false),
            (Has(SkillTreeRules.Material), Has(jar), State.HeroCollection.ContainsKey(twin.Id)));
    }

    [Fact]
    public void Heroes_learn_from_others_who_retire_and_from_items()
    {
        var (pupil, teacher, other) = (Hero, State.HeroCollection.AllItems.ElementAt(1), State.HeroCollection.AllItems.ElementAt(2));
        State.Teams.First().Heroes = [teacher.Id, other.Id, -1, -1, -1];
        other.LockedBy = [CapturingFeature.TRAINING_ARENA];
        var gear = _player.Request().AddItem(s => s.GearCollection, id => _player.Get<GearSmith>().Make(id, "wolf_weapon", CreatureRarity.COMMON, 1));
        _player.Get<Wardrobe>().PutOn(_player.Request(), teacher.Id, new Dictionary<GearSlotType, int> { [GearSlotType.WEAPON] = gear.Id });
        Give("exp_universal", 1);
        CreatureUpgradeMessage.Request With(bool predictOnly, params int[] heroes) =>
            new() { Id = pupil.Id, PredictOnly = predictOnly, Creatures = [.. heroes], Items = [new() { Name = "exp_universal", Amount = 1 }] };
        CreatureUpgradeMessage.Response Teach(CreatureUpgradeMessage.Request request) => _player.Ask<CreatureUpgradeMessage.Response>("creature/Upgrade", request)!;

        Refused(ServerError.NOT_ALLOWED, "creature/Upgrade", With(false, other.Id));
        var (coins, level) = (Has("coin"), pupil.Level);
        var predicted = Teach(With(true, teacher.Id));
        Assert.Equal((level, coins, true), (pupil.Level, Has("coin"), predicted.Creature!.Level > level));
        Teach(With(false, teacher.Id));
        Assert.Equal((predicted.Creature.Level, predicted.Creature.Health, coins - predicted.CoinCost), (Hero.Level, Hero.Health, Has("coin")));
        Assert.Equal((false, Gear.FREE, -1, 0), (State.HeroCollection.ContainsKey(teacher.Id), gear.UsedBy, State.Teams.First().Heroes[0], Has("exp_universal")));
        Refused(ServerError.LIMIT_REACHED, "creature/Upgrade", With(false)); // he would learn nothing more
        _player.Get<HeroRecords>().Change(_player.Request(), pupil.Id, hero => hero.Ascension++);
        Refused(ServerError.NOT_ENOUGH_RESOURCES, "creature/Upgrade", With(false));
    }

    [Fact]
    public void Another_star_takes_as_many_heroes_or_meals_as_there_are_stars()
    {
        var (hero, other) = (Hero, State.HeroCollection.AllItems.ElementAt(1));
        CreatureAscensionMessage.Request With(int food, params int[] heroes) => new() { Id = hero.Id, Creatures = [.. heroes], AscensionItems = food };
        Refused(ServerError.NOT_ALLOWED, "creature/Ascension", With(0, other.Id)); // he still has something to learn
        _player.Get<HeroRecords>().Change(_player.Request(), hero.Id, changed => (changed.Ascension, changed.Level) = (2, 20));
        Refused(ServerError.BAD_REQUEST, "creature/Ascension", With(1, other.Id)); // who has one star
        _player.Get<HeroRecords>().Change(_player.Request(), other.Id, changed => changed.Ascension = 2);
        Refused(ServerError.BAD_REQUEST, "creature/Ascension", With(0, other.Id));
        Refused(ServerError.NOT_ENOUGH_RESOURCES, "creature/Ascension", With(1, other.Id));
        Give("pie", 2);
        var (coins, health) = (Has("coin"), Hero.Health);
        Ask("creature/Ascension", With(1, other.Id));
        Assert.Equal((3, 20, coins - 400, 1, false, true), (Hero.Ascension, Hero.Level, Has("coin"), Has("pie"), State.HeroCollection.ContainsKey(other.Id), Hero.Health > health));
    }

    [Fact]
    public void Each_book_and_each_relative_raises_a_skill_that_has_levels_left()
    {
        var twin = _player.Get<HeroRecords>().Add(_player.Request(), Hero.CreatureConfigId);
        SkillUpgradeMessage.Request With(int books, params Creature[] relatives) => new()
        {
            HeroId = Hero.Id, Items = [.. relatives.Select(relative => relative.CreatureConfigId), .. Enumerable.Repeat("skillbook_common", books)],
            Duplicates = [.. relatives.Select(relative => relative.Id)],
        };
        Refused(ServerError.BAD_REQUEST, "skills/Upgrade", With(0, State.HeroCollection.AllItems.First(other => other.FamilyId != Hero.FamilyId)));
        Refused(ServerError.LIMIT_REACHED, "skills/Upgrade", With(9));
        Refused(ServerError.NOT_ENOUGH_RESOURCES, "skills/Upgrade", With(7, twin));
        Give("skillbook_common", 8);
        var coins = Has("coin");
        Ask("skills/Upgrade", With(7, twin)); // all that there are: the twin counts once
        Assert.Equal((4, 4, coins - 8 * 300, 1, false), (Hero.SkillLevel, Hero.PassiveSkillLevel, Has("coin"), Has("skillbook_common"), State.HeroCollection.ContainsKey(twin.Id)));
        Assert.EndsWith("_level_5", Hero.SkillConfigId, StringComparison.Ordinal);
        Refused(ServerError.LIMIT_REACHED, "skills/Upgrade", With(1));
    }

    [Fact]
    public void Heroes_awaken_as_far_as_they_have_ascended()
    {
        var request = new CreatureAwakeningMessage.Request { Id = Hero.Id };
        Refused(ServerError.NOT_ENOUGH_RESOURCES, "creature/Awakening", request);
        var cost = _player.Ask<CreatureAwakeningMessage.Response>("creature/Awakening", new CreatureAwakeningMessage.Request { Id = Hero.Id, PredictOnly = true })!.Cost;
        foreach (var item in cost) Give(item.Name, item.Amount);
        var (health, bonus) = (Hero.Health, _player.Ask<CreatureAwakeningStatModificationsMessage.Response>(
            "awakening/GetStatModifications", new CreatureAwakeningStatModificationsMessage.Request { Id = Hero.Id })!.StatModifications);
        Hero.Ascension = 1;
        Ask("creature/Awakening", request);
        Assert.Equal((6, 1, health + (int)Math.Round(health * bonus[0].Modifiers[0].Value / 100)), (bonus.Count, Hero.Awakening, Hero.Health));
        Assert.All(cost, item => Assert.Equal(0, Has(item.Name)));
        Assert.True(State.OnBoardProgress.IsCompleted(ContentType.AWAKENING)); // no lesson about it any more
        Refused(ServerError.NOT_ALLOWED, "creature/Awakening", request);
        Hero.Awakening = Hero.Ascension = 6;
        Refused(ServerError.LIMIT_REACHED, "creature/Awakening", request);
    }
}
