using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public class TrainingTests
{
    [Fact]
    public async Task A_hero_learns_while_he_trains_and_is_not_free_meanwhile()
    {
        await using var player = new TestPlayer();
        player.Request();
        var (slots, hero) = (player.State.Arena.ArenaSlots, player.State.HeroCollection.AllItems[0]);
        Assert.Equal([true, false, false, false], slots.Select(slot => slot.Unlocked));
        void Collect(bool reassign) => player.Ask<object>("arena/ArenaCollectHero", new ArenaCollectHeroRequest { Reassign = reassign });

        player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });
        Assert.Contains(CapturingFeature.TRAINING_ARENA, hero.LockedBy);
        Assert.Throws<RequestRefused>(() => player.Ask<object>("arenaPvp/SetDefenseTeamHeroes",
            new SetDefenseTeamHeroesMessage.Request { HeroesIds = [hero.Id] }));
        Assert.Throws<RequestRefused>(() => Collect(reassign: true));
        var length = slots[0].EndTimestamp - slots[0].BeginTimestamp;
        player.Time.Pass(TimeSpan.FromSeconds(length + 60));
        var (level, end) = (hero.Level, slots[0].EndTimestamp);
        Collect(reassign: true);
        Assert.Equal((level + 1, end), (hero.Level, slots[0].BeginTimestamp));
        player.Time.Pass(TimeSpan.FromSeconds(length / 2));
        Collect(reassign: false);
        Assert.Equal((level + 1, false), (hero.Level, slots[0].TrainingInProgress));
        Assert.True(hero.Experience > 0);
        Assert.Empty(hero.LockedBy);

        // Who comes back after days takes all levels at once.
        player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });
        player.Time.Pass(TimeSpan.FromDays(2));
        Collect(reassign: true);
        Assert.True(hero.Level > level + 3);
        Assert.True(slots[0].EndTimestamp >= player.Request().Now);

        // Those who defend by themselves, as long as he has chosen nobody, may get another dragon.
        player.Ask<object>("arenaPvp/SetDefenseTeamDragon", new SetDefenseTeamDragonMessage.Request { DragonId = player.State.DragonCollection.Keys[0] });
    }

    [Fact]
    public async Task Nothing_that_a_hero_has_learnt_is_lost_whatever_changes_meanwhile()
    {
        await using var player = new TestPlayer();
        var request = player.Request();
        var (slots, hero, notices, config) = (player.State.Arena.ArenaSlots, player.State.HeroCollection.AllItems[0], player.State.NotificationCollection, request.Config);
        var gain = config.ArenaSlotsConfig.GetHourlyGain(slotLevel: 1, hero.Ascension, faster: false);
        hero.Level = 5;
        player.State.Commander.VipBoost = new() { Active = true, Time = (int)request.Now + 3600 };
        player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });

        // The boost has ended while nobody was there.
        player.Time.Pass(TimeSpan.FromHours(3));
        player.State.Commander.VipBoost.Active = false;
        player.Request();
        Assert.Equal((int)(gain * (config.ArenaSlotsConfig.PrimeBonusMultiplier + 2)),
            TrainingRules.GetExperience(gain, player.Request().Now - slots[0].BeginTimestamp));

        // He is done, and has gone on for an hour. Whoever is taken home then has learnt in that hour, too.
        player.Time.Pass(TimeSpan.FromSeconds(slots[0].EndTimestamp - player.Request().Now + 3600));
        player.Request();
        Assert.True(notices.CheckNotification<ArenaTrainingNotificationDetails>(notice => notice.HeroId == hero.Id));
        player.Ask<object>("arena/ArenaCollectHero", new ArenaCollectHeroRequest());
        Assert.Equal((6, (int)gain), (hero.Level, hero.Experience));
        Assert.False(notices.Has<ArenaTrainingNotificationDetails>());

        // Who is taught elsewhere needs less time, or none at all.
        player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });
        var end = slots[0].EndTimestamp;
        hero.Experience += 100;
        player.Request();
        Assert.True(slots[0].EndTimestamp < end);
        hero.Level = config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension);
        player.Request();
        Assert.False(slots[0].TrainingInProgress);
    }

    [Theory]
    [InlineData("yard")]
    [InlineData("boost begins")]
    [InlineData("boost ends")]
    public async Task Who_is_done_stays_so_at_another_pace_and_has_learnt_as_much_as_if_he_had_taken_his_levels_before(string change)
    {
        async Task<(int Level, int Experience)> Train(bool takesLevelsFirst)
        {
            await using var player = new TestPlayer();
            var (hero, notices) = (player.State.HeroCollection.AllItems[0], player.State.NotificationCollection);
            void Collect(bool reassign) => player.Ask<object>("arena/ArenaCollectHero", new ArenaCollectHeroRequest { Reassign = reassign });
            player.Request().Change(s => s.GameItems).Add("coin", 100_000);
            if (change == "boost ends") player.State.Commander.VipBoost = new() { Active = true, Time = int.MaxValue };
            player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });
            player.Time.Pass(TimeSpan.FromDays(1.5));

            if (takesLevelsFirst) Collect(reassign: true);
            if (change == "yard") player.Ask<object>("arena/UpgradeSlot", new ArenaUpgradeSlotRequest());
            else if (change == "boost ends") player.State.Commander.VipBoost = new() { Time = (int)player.Time.GetUtcNow().ToUnixTimeSeconds() };
            else
            {
                player.State.Commander.VipBoost = new() { Active = true, Time = int.MaxValue };
                player.Request();
            }
            player.Time.Pass(TimeSpan.FromHours(1));
            player.Request();
            Assert.Equal(!takesLevelsFirst, notices.Has<ArenaTrainingNotificationDetails>());
            Collect(reassign: false);
            return (hero.Level, hero.Experience);
        }
        var (expected, found) = (await Train(takesLevelsFirst: true), await Train(takesLevelsFirst: false));
        Assert.Equal(expected.Level, found.Level);
        Assert.InRange(found.Experience, expected.Experience - 1, expected.Experience + 1); // seconds are whole
    }

    [Fact]
    public async Task What_a_hero_has_learnt_while_he_waited_for_days_stays_his_when_the_boost_ends()
    {
        async Task<int> Train(bool boostEnds)
        {
            await using var player = new TestPlayer();
            var hero = player.State.HeroCollection.AllItems[0];
            hero.Ascension = 5; // there is enough to learn
            player.State.Commander.VipBoost = new() { Active = true, Time = int.MaxValue };
            player.Ask<object>("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { HeroId = hero.Id });
            player.Time.Pass(TimeSpan.FromDays(4));
            if (boostEnds) player.State.Commander.VipBoost = new() { Time = (int)player.Time.GetUtcNow().ToUnixTimeSeconds() };
            player.Request();
            player.Ask<object>("arena/ArenaCollectHero", new ArenaCollectHeroRequest());
            return hero.Level;
        }
        Assert.Equal(await Train(boostEnds: false), await Train(boostEnds: true));
    }

    [Fact]
    public async Task Crystals_strengthen_a_colour_and_come_back()
    {
        await using var player = new TestPlayer();
        var hero = player.State.HeroCollection.AllItems[0];
        var (items, health) = (player.Request().Change(s => s.GameItems), hero.Health);
        items.Add("arena_crystals", 200);
        items.Add($"orb_{hero.Color}".ToLowerInvariant(), 1);
        var others = player.State.HeroCollection.AllItems.Where(other => other.Color != hero.Color).ToDictionary(other => other.Id, other => other.Health);
        for (var level = 0; level < 2; level++)
            player.Ask<object>("crystalium/LevelUpStat", new CrystaliumLevelUpStatMessage.Request { Color = hero.Color, Statistic = Statistics.HEALTH });
        Assert.Equal(70, items.GetAmount("arena_crystals"));
        Assert.True(hero.Health > health);
        Assert.All(others, other => Assert.Equal(other.Value, player.State.HeroCollection.GetItem(other.Key)!.Health));
        Assert.Throws<RequestRefused>(() => player
            .Ask<object>("crystalium/LevelUpStat", new CrystaliumLevelUpStatMessage.Request { Color = hero.Color, Statistic = Statistics.HEALTH }));

        player.Ask<object>("crystalium/RespecColor", new CrystaliumRespecColorMessage.Request { Color = hero.Color });
        Assert.Equal((200, health), (items.GetAmount("arena_crystals"), hero.Health));
        Assert.Throws<RequestRefused>(() => player.Ask<object>("crystalium/RespecColor", new CrystaliumRespecColorMessage.Request { Color = TileColor.RED }));

        player.State.PvpCrystalium.GetItem(Statistics.HEALTH)!.SetLevel(TileColor.NEUTRAL, 2); // which nobody can have any more
        items.Add("stardust_neutral_small", 3);
        player.Request();
        Assert.Equal((330, 0, 3), (items.GetAmount("arena_crystals"), player.State.PvpCrystalium.GetItem(Statistics.HEALTH)!.Neutral, items.GetAmount("stardust_rainbow_small")));
    }
}
