using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Teams;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Battles.Modes.Titan;

[GallerySamples]
static class TitanSamples
{
    /// <summary>Two of the five have fought today.</summary>
    public static TeamPanel TitanTeam(TitanBattleMode mode, SoundsManager sounds, Gamestate gamestate, GameConfig config, GuildDetails guild) =>
        new(mode, Run(gamestate, config, guild), mode.Editing, sounds);

    public static BattleSummaryPanel TitanSummary(TitanBattleMode mode, SummaryServices services, Gamestate gamestate, GameConfig config, GuildDetails guild) =>
        new(mode, Run(gamestate, config, guild),
        new("", BattleStatus.LOSS)
        {
            EventDamage = 98_400, Prizes = [new() { Name = "coin", Amount = 230 }],
            HeroTeamFightData =
            [
                new() { HeroId = 1_000_000, DealtDamage = 12_300 },
                .. Enumerable.Range(1, 5).Select(hero => new BattleSummaryFightData { HeroId = hero, DealtDamage = 31_000 / hero, ReceiveDamage = 900, Healed = 200 * hero }),
            ],
        }, services);

    public static TitanRepeatWindow TitanRepeat(WindowStack windowStack, NotEnoughResources resources, ApplicationNavigation navigation, BattleInput input,
        TitanRepeats repeats, Gamestate gamestate, GameConfig config, GuildDetails guild)
    {
        Run(gamestate, config, guild);
        gamestate.GameItems.Add(GuildTitanDuplicationDetails.FreeItem, 1);
        gamestate.ActiveFeatures = [Features.FREE_TITAN_DUPLICATION];
        return new(windowStack, resources, navigation, input, repeats, repeats.GetOffer(), () => Task.FromResult(Result.Ok));
    }

    static BattleRun Run(Gamestate gamestate, GameConfig config, GuildDetails guild)
    {
        var battle = config.BattleActionsConfig.Configs.First(battle => battle.BattleType == BattleType.TITAN);
        Creature[] heroes =
        [
            .. config.CreaturesConfig.Creatures.Take(5)
                .Select((hero, slot) => new SimpleHero { Id = slot + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24, Ascension = 3 })
                .Select(hero => hero.ToCreature(config.CreaturesConfig)),
        ];
        foreach (var hero in heroes) gamestate.HeroCollection.SetItem(hero.Id, hero);
        foreach (var hero in heroes.Take(2)) hero.LockedBy = [CapturingFeature.TITAN_EXHAUSTED];
        var titan = battle.Waves[0].Enemies[0].CreatureConfigId;
        guild.RaidBoss = new()
        {
            Id = 1, Rank = 3, EndTimestamp = int.MaxValue, BattleConfig = battle, CreatureConfigId = titan,
            Titan = new SimpleHero { CreatureConfigId = titan, Level = 20 }.ToCreature(config.CreaturesConfig),
        };
        guild.RaidBoss.FightHistory.SetItem("", new()
        {
            PlayerId = gamestate.HeroId, EndTimestamp = 1, TitanReceiveDamage = 98_400,
            PlayerHeroes = [.. heroes.Select(hero => new CreatureFightData { Creature = new() { HeroId = hero.Id } })], UsedBoosters = new() { ["bomb"] = 2 },
        });
        return new(battle) { Title = "team.titan.title", Team = new() { Heroes = [.. heroes.Select(hero => hero.Id)], DragonId = 1 } };
    }
}
