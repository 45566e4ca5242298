using CsCheck;
using Thornvale.Client.Services.Heroes;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.World;
using static Thornvale.Core.Model.Config.GearSlotType;

namespace Thornvale.Server.Tests;

/// <summary>What players do with gear and relics.</summary>
public sealed class GearTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;
    Creature Hero => State.HeroCollection.AllItems.First();
    Creature Other => State.HeroCollection.AllItems.Last();

    public void Dispose() => _player.Dispose();

    int Has(string item) => State.GameItems.GetAmount(item);
    void Give(string item, int amount) => _player.Get<Prizes>().Give(_player.Request(), [new() { Name = item, Amount = amount }]);
    void Ask(string route, object request) => _player.Ask<object>(route, request);
    T Ask<T>(string route, object request) => _player.Ask<T>(route, request)!;
    void Refused(string route, object request) => _player.Refused(route, request);

    Gear Make(string piece, CreatureRarity rarity = CreatureRarity.COMMON, int stars = 2, int level = 0)
    {
        var gear = _player.Request().AddItem(s => s.GearCollection, id => _player.Get<GearSmith>().Make(id, piece, rarity, stars));
        gear.Level = level;
        return gear;
    }

    GearEquipMessage.Response PutOn(Creature hero, bool predictOnly, params Gear[] gear) =>
        Ask<GearEquipMessage.Response>("gear/Equip", new GearEquipMessage.Request
        {
            HeroId = hero.Id, Gear = gear.ToDictionary(piece => piece.SlotType, piece => piece.Id), PredictOnly = predictOnly,
        });

    [Fact]
    public void Only_what_has_to_come_off_costs()
    {
        var (first, better, armor) = (Make("wolf_weapon"), Make("oak_weapon"), Make("oak_armor"));
        int coins = Has("coin"), attack = Hero.Attack;
        PutOn(Hero, predictOnly: false, first);
        Assert.Equal((coins, Hero.Id, true), (Has("coin"), first.UsedBy, Hero.Attack > attack));

        var tryOn = PutOn(Hero, predictOnly: true, better, armor);
        Assert.Equal((400, better.Id, first.Id, Gear.FREE), (tryOn.Cost, tryOn.Creature!.Equipment.Weapon, Hero.Equipment.Weapon, better.UsedBy));
        Assert.Equal(tryOn.Creature.Power, PutOn(Hero, predictOnly: false, better, armor).Creature!.Power);
        Assert.Equal((coins - 400, Gear.FREE, 0), (Has("coin"), first.UsedBy, PutOn(Hero, predictOnly: true, better, armor).Cost));

        PutOn(Other, predictOnly: false, better); // off one hero and onto another
        Assert.Equal((Equipment.EMPTY_SLOT, better.Id, coins - 400), (Hero.Equipment.Weapon, Other.Equipment.Weapon, Has("coin")));
        Refused("gear/Equip", new GearEquipMessage.Request { HeroId = Hero.Id, Gear = { [HEAD] = armor.Id } });

        State.Commander.FreeGearRemovalBoost = new() { Active = true, Time = (int)_player.Request().Now + 60 };
        Ask("gear/Remove", new GearRemoveMessage.Request { HeroId = Hero.Id, GearId = armor.Id, GearSlotType = ARMOR });
        Ask("gear/Remove", new GearRemoveMessage.Request { HeroId = Other.Id, GearId = better.Id, GearSlotType = WEAPON, Destroy = true });
        Assert.Equal((coins - 400, Gear.FREE, false, 0), (Has("coin"), armor.UsedBy, State.GearCollection.ContainsKey(better.Id), Other.Equipment.Count()));

        PutOn(Hero, predictOnly: false, first, armor);
        State.GearCollection.Capacity = 1;
        Refused("gear/TakeOffAll", new GearTakeOffAllMessage.Request { HeroId = Hero.Id });
    }

    /// <summary>What the player is shown before he puts something on is what he gets.</summary>
    [Fact]
    public void The_prediction_and_the_servers_hero_agree()
    {
        var config = _player.Get<GameWorld>().Config;
        var service = new GearService(config, State, null!, null!, null!, null!, null!, null!);
        var pieces = config.GearConfig.Select(gear => gear.GearConfigId).ToArray();
        (Hero.Awakening, Hero.SkillTrees) = (3, [new() { Id = "tree_attack", MainStatLevel = 7 }]);
        Give("coin", 100_000_000);
        var piece = Gen.Select(Gen.Int[0, pieces.Length - 1].Select(i => pieces[i]), Gen.Int[1, 5].Select(i => (CreatureRarity)i), Gen.Int[1, 6], Gen.Int[0, 15]);
        piece.Array[1, 8].Sample(worn =>
        {
            foreach (var (name, rarity, stars, level) in worn)
            {
                var gear = Make(name, rarity, stars);
                for (int i = 0; i < level; i++) gear.MainStat.Value += .5f;
                var predicted = service.Predict(Hero, gear);
                var hero = _player.Get<Wardrobe>().PutOn(_player.Request(), Hero.Id, new Dictionary<GearSlotType, int> { [gear.SlotType] = gear.Id });
                Assert.Equal((hero.Health, hero.Attack, hero.Defense, hero.Resistance, hero.Accuracy),
                    (predicted.Health, predicted.Attack, predicted.Defense, predicted.Resistance, predicted.Accuracy));
                foreach (var value in (Func<Creature, float>[])[h => h.SpeedGainFactor, h => h.ManaGainFactor, h => h.CriticalChanceFactor, h => h.CriticalDamageFactor])
                    Assert.Equal(value(hero), value(predicted), .001f);
            }
        }, iter: 300, threads: 1);
    }

    [Fact]
    public void Gear_grows_step_by_step()
    {
        var gear = Make("wolf_weapon", stars: 1);
        PutOn(Hero, predictOnly: false, gear);
        int coins = Has("coin"), attack = Hero.Attack;
        var info = Ask<GearUpgradeInfo>("gear/UpgradeInfo", new GetGearUpgradeInfoMessage.Request { Id = gear.Id });
        Assert.Equal((15, 100, 30), (info.MaxLevel, info.SuccessRate, info.Cost));
        for (int level = 1; level <= 3; level++)
            Assert.True(Ask<GearUpgradeMessage.Response>("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear.Id, IsBoosterActive = true }).Success);
        Assert.Equal((3, coins - 30 - 60 - 90, 1, true), (gear.Level, Has("coin"), gear.AdditionalStats.Length, Hero.Attack > attack));

        Refused("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear.Id, IsBoosterActive = true });
        Give("coin", 1_000_000);
        coins = Has("coin");
        for (int level = 3; level < 15; level++) Ask("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear.Id, IsGuaranteeUpgradeAvailable = true });
        Assert.Equal((15, info.MainValueMax, 4), (gear.Level, gear.MainStat.Value, gear.AdditionalStats.Length));
        Assert.Equal(coins - info.GuaranteeUpgradeCost[3..].Sum(), Has("coin"));
        Refused("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear.Id });

        var rare = Make("oak_boots", CreatureRarity.LEGENDARY, level: 2);
        Ask("gear/Upgrade", new GearUpgradeMessage.Request { Id = rare.Id });
        Assert.Equal((4, 1), (rare.AdditionalStats.Length, rare.AdditionalStats.Sum(stat => stat.Level))); // all are open: one rises
    }

    [Fact]
    public void A_reroll_is_paid_once_and_waits_for_the_players_choice()
    {
        var gear = Make("wolf_weapon", CreatureRarity.EPIC, level: 8);
        gear.AdditionalStats[0].Level = 2;
        var request = new GearRerollSubStatsMessage.Request { GearId = gear.Id };
        Refused("gear/RerollSubStats", request);
        Give("reroll_rune", 3);
        var offer = Ask<GearRerollSubStatsMessage.Response>("gear/RerollSubStats", request);
        Assert.Equal(offer.ProcessId, Ask<GearRerollSubStatsMessage.Response>("gear/RerollSubStats", request).ProcessId);
        Assert.Equal(2, Has("reroll_rune"));
        Refused("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear.Id });
        Refused("gear/Sell", new GearSellMessage.Request { Ids = [gear.Id] });

        var stats = State.PreparedGearCollection.GetItem(offer.PreparedGearId)!.AdditionalStats;
        Assert.Equal((3, 2), (stats.Length, stats.Sum(stat => stat.Level)));
        Assert.Equal(gear.Id, Ask<GearSelectRerolledStatsMessage.Response>("gear/SelectRerolledSubStats",
            new GearSelectRerolledStatsMessage.Request { ProcessId = offer.ProcessId, SaveRerolledSubStats = true }).GearId);
        Assert.Same(stats, gear.AdditionalStats);
        Assert.Empty(State.RunningProcesses.Keys);
        Assert.Empty(State.PreparedGearCollection.Keys);
        Refused("gear/SelectRerolledSubStats", new GearSelectRerolledStatsMessage.Request { ProcessId = offer.ProcessId });
    }

    [Fact]
    public void Relics_are_worn_by_whom_they_suit()
    {
        Give("feather", 1);
        Give("compass", 1);
        var (feather, compass) = (State.RelicsCollection.AllItems.First(), State.RelicsCollection.AllItems.Last());
        Hero.Ascension = Other.Ascension = 2;
        Refused("relics/equip", new EquipRelicMessage.Request { HeroId = Hero.Id, RelicId = feather.Id });
        Hero.Ascension = Other.Ascension = 3;
        Ask("relics/equip", new EquipRelicMessage.Request { HeroId = Hero.Id, RelicId = feather.Id });
        Ask("relics/equip", new EquipRelicMessage.Request { HeroId = Other.Id, RelicId = feather.Id });
        Assert.Equal((null, feather.Id, Other.Id), (Hero.Relic, Other.Relic?.Id, feather.UsedBy));
        State.RelicsCollection.Capacity = 2;
        Assert.True(_player.Get<Prizes>().HasRoom(_player.Request(), new() { Name = "compass" })); // what is worn takes no place

        var restrictions = _player.Get<GameWorld>().Config.RelicsConfig.GetRelicConfig("compass")!.ClassRestrictions;
        var stranger = State.HeroCollection.AllItems.First(hero => !restrictions.Contains(hero.Class));
        stranger.Ascension = 3;
        Refused("relics/equip", new EquipRelicMessage.Request { HeroId = stranger.Id, RelicId = compass.Id });

        Give("relic_upgrade_material", 100);
        for (int level = 1; level <= 4; level++) Ask("relics/upgrade", new UpgradeRelicMessage.Request { RelicId = feather.Id });
        Assert.Equal((4, 4, 100 - 75), (feather.Level, Other.Relic!.Level, Has("relic_upgrade_material")));
        Refused("relics/upgrade", new UpgradeRelicMessage.Request { RelicId = feather.Id });

        Assert.Equal(5 + 75 / 2, Ask<SellRelicMessage.Response>("relics/sell", new SellRelicMessage.Request { RelicIds = [feather.Id] }).Rewards.Single().Amount);
        Assert.Equal((null, 1), (Other.Relic, State.RelicsCollection.Keys.Length));
    }
}
