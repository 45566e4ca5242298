using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Core.Shared;
using Thornvale.Server.World;
using static Thornvale.Core.Model.Config.GameItemCategory;

namespace Thornvale.Server.Tests.World;

/// <summary>Alone, because the log of errors is shared.</summary>
[CollectionDefinition(nameof(WorldTests), DisableParallelization = true)]
[Collection(nameof(WorldTests))]
public class WorldTests
{
    static readonly SampleWorld World = SampleWorld.Load();
    static readonly GameConfig Config = World.Config;

    readonly List<string> _problems = [];

    /// <summary>As when a game has read its copy apart: whoever holds a part of the live configuration sees the new content, and nothing of the old.</summary>
    [Fact]
    public void A_configuration_takes_over_all_of_another()
    {
        var (text, live) = (ModelJson.Write(Config), new GameConfig());
        var creatures = live.CreaturesConfig;
        for (var time = 0; time < 2; time++)
        {
            var copy = new GameConfig();
            ModelJson.Populate(text, copy);
            var read = ModelJson.Write(copy);
            live.TakeOver(copy);
            Assert.Equal(read, ModelJson.Write(live));
        }
        Assert.Equal(Config.CreaturesConfig.Creatures.Count(), creatures.Creatures.Count());
        var hero = Config.CreaturesConfig.Creatures.First().CreatureConfigId;
        Assert.Equal(hero, creatures.GetCreatureConfig(hero)?.CreatureConfigId);
    }

    /// <summary>Each line is one table: who refers to what, and whether that exists.</summary>
    [Fact]
    public void Everything_that_the_world_refers_to_exists()
    {
        var texts = World.Translations["en"];
        var pictures = ReadPictures();
        bool Skill(string id) => Config.SkillsConfig.GetSkillConfig(id) != null;
        bool Ability(string id) => Config.PassiveAbilitiesConfig.GetConfig(id) != null;
        bool Effect(string id) => Config.TimedEffectsConfig.GetTimedEffectConfig(id) != null;
        bool Creature(string id) => Config.CreaturesConfig.GetCreatureConfig(id) != null;

        Check(Config.CreaturesConfig.Creatures, creature => creature.CreatureConfigId, creature =>
        [
            ("skill", Skill, creature.SkillConfigId), ("leader skill", Ability, creature.LeaderSkillConfigId),
            .. Each("passive ability", Ability, creature.PassiveAbilities),
            .. Each("picture", pictures.Contains, $"{creature.AppearanceId}_avatar", $"{creature.AppearanceId}_card"),
            .. Each("text", texts.ContainsKey, $"creature.name.{creature.CreatureConfigId}", TextOf(creature.SkillConfigId),
                TextOf(creature.LeaderSkillConfigId)),
            .. Each("text", texts.ContainsKey, [.. creature.PassiveAbilities.Select(id => TextOf($"passive.{id}"))]),
        ]);
        Check(Client.Services.Localization.LocalizationManager.SupportedLanguages, language => language, language => Each("creature", Creature, World.Translations[language]["creature.she"].Split(' ')));
        Check(Config.SkillsConfig.Skills, skill => skill.SkillId, skill =>
        [
            ("picture", pictures.Contains, skill.IconId),
            .. skill is CompositeSkillConfig composite ? Each("skill", Skill, composite.ElementIds) : [],
            .. skill is TimedEffectSkillConfig timed ? Each("effect", Effect, timed.TimeEffectId) : [],
            .. skill is ChangeTimedEffectSkillConfig change ? Each("effect", Effect, change.TimeEffectId) : [],
        ]);
        Check(Config.PassiveAbilitiesConfig.PassiveAbilities, ability => ability.PassiveAbilityId, ability =>
        [
            ("kind", PassiveEffectFactory.Kinds.Contains, ability.Category), ("skill", Skill, ability.SkillId),
            .. Each("picture", pictures.Contains, ability.PassiveIcon, ability.EffectIcon),
            .. Each("passive ability", Ability, ability.ElementIds),
            .. Each("modifier", id => Config.CreatureMods.GetConfig(id) != null, ability.CreatureMods),
        ]);
        Check(Config.CreatureMods.Mods, mod => mod.ModId, mod => [("effect", Effect, mod.TimeEffectId)]);
        Check(Config.TimedEffectsConfig.TimedEffects, effect => effect.TimedEffectId, effect =>
            [("picture", pictures.Contains, effect.TimedEffectIcon),
                .. Each("text", texts.ContainsKey, $"effect.{effect.TimedEffectId}.name", $"effect.{effect.TimedEffectId}.description")]);
        Check(Config.BattleActionsConfig.Configs, battle => $"{battle.BattleKey.Id} {battle.BattleKey.Difficulty}", battle =>
        [
            ("picture", pictures.Contains, $"{battle.BattlefieldName}_bg"),
            .. Each("creature", Creature, [.. battle.Waves.SelectMany(wave => wave.Enemies).Select(enemy => enemy.CreatureConfigId)]),
        ]);
        Check(Config.DragonsConfig, dragon => dragon.DragonConfigId, dragon =>
        [
            .. Each("picture", pictures.Contains, $"{dragon.AppearanceId}_avatar"),
            .. Each("skill", Skill, [.. dragon.AllSkillConfigIds()]),
            .. Each("text", texts.ContainsKey,
                [.. dragon.AllSkillConfigIds().Select(id => $"skill.{id}.description_short"), $"cave.{dragon.DragonConfigId}.name", $"cave.{dragon.DragonConfigId}.type"]),
            .. Each("passive ability", Ability, [.. dragon.AllPassiveConfigIds1(), .. dragon.AllPassiveConfigIds2()]),
        ]);
        Check(Config.DragonsTavernMissionsConfig, mission => mission.Id,
            mission => Each("text", texts.ContainsKey, $"tavern.{TavernRules.StoryOf(mission.Id)}.name", $"tavern.{mission.Id}.description"));
        Check(Config.BoostersConfig.Boosters, booster => booster.BoosterConfigId, booster =>
            [("skill", Skill, booster.SkillConfigId), ("picture", pictures.Contains, $"item_{booster.BoosterIconId}_icon"),
                ("text", texts.ContainsKey, $"booster.{booster.BoosterConfigId}.description")]);
        Check(Config.RelicsConfig.Relics, relic => relic.RelicId, relic =>
            [("passive ability", Ability, relic.PassiveEffectId), ("picture", pictures.Contains, relic.Icon),
                .. Each("text", texts.ContainsKey, $"relic_{relic.Name}.name", $"skill.passive.{relic.PassiveEffectId}.description")]);
        Check(World.Content.SkillTrees.Values.SelectMany(tree => tree.AllNodes), node => node.Id, node =>
            [("passive ability", Ability, node.PassiveAbilityId), ("picture", pictures.Contains, node.IconId),
                ("text", texts.ContainsKey, $"skill.passive.{node.PassiveAbilityId}.description")]);
        Check(Config.GearConfig, gear => gear.GearConfigId,
            gear => [("picture", pictures.Contains, gear.GearConfigId), ("text", texts.ContainsKey, $"gear.set.{gear.Set}.name")]);
        Check(Config.GearSetConfig, set => set.SetConfigId, set => Each("passive ability", Ability, [.. set.SetEffect.Select(effect => effect.Effect)]));
        Check(Config.LobbyMapConfig.Tiles, tile => tile.Name,
            tile => Each("picture", pictures.Contains, [tile.Sprite, .. tile.Details.Select(detail => detail.Sprite)]));
        Check(Config.GameItemsConfig, item => item.Name, item =>
        [
            ("text", texts.ContainsKey, $"game_item.{item.Name}.name"),
            ("picture", pictures.Contains, item.Category is HERO or DRAGON or BOOSTER or GEAR or GEAR_SET or RELIC or UNIVERSAL
                ? "" : item.Category == AVATAR ? item.Name
                : $"item_{item.Name}_icon"),
        ]);
        var offers = JToken.Parse(ModelJson.Write(World.Content.Offers));
        Check(offers.SelectTokens("$..*").OfType<JValue>().Select(value => $"{value}")
            .Where(value => value.StartsWith("bundle://", StringComparison.Ordinal)).Distinct(), url => url,
            url => [("picture", pictures.Contains, url["bundle://".Length..])]);
        Check(FindItemNames(JToken.Parse(ModelJson.Write(Config))).Concat(FindItemNames(offers)).Distinct(), name => name,
            name => [("item", item => Config.GameItemsConfig.GetType(item) != null, name)]);
        Check(World.Content.Company.Women, name => name, name => [("computed player", World.Content.Company.Players.ContainsKey, name)]);
        Check(Config.PickItemHexActionsConfig, find => find.Id, find => [("text", texts.ContainsKey, $"floating_text.{find.GameItemName}")]);
        foreach (var map in Config.HexMapsConfig.HexMaps)
        {
            Check(map.Tiles, tile => tile.Name, tile =>
            [
                .. Each("picture", pictures.Contains, [tile.Sprite, .. tile.Details.Select(detail => detail.Sprite)]),
                ("action", id => IsAction(tile, id), tile.ActionId),
                .. Each("text", texts.ContainsKey, TextsOf(tile)),
            ]);
        }
        Assert.Empty(_problems);
    }

    [Fact]
    public void Every_file_of_a_creature_belongs_to_somebody_of_the_roster()
    {
        string[] known = [.. Config.CreaturesConfig.Creatures.Select(creature => creature.CreatureConfigId),
            .. Config.DragonsConfig.Select(dragon => dragon.DragonConfigId)];
        string[] folders = ["heroes", "enemies", "bosses", "dragons"];
        var files = folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "World", folder)));
        Assert.Empty(files.Select(file => Path.GetFileName(file).Split('.')[0]).Except([.. known, "texts"]));
    }

    /// <summary>The book of heroes pays for five of them together.</summary>
    [Fact]
    public void Each_family_has_a_name_and_a_hero_of_each_colour()
    {
        var families = Config.CreaturesConfig.Creatures.GroupBy(hero => hero.FamilyId).Where(family => family.Count() > 1).ToArray();
        Assert.Equal(8, families.Length);
        Assert.All(families, family =>
        {
            Assert.Equal(5, family.Select(hero => hero.Color).Distinct().Count());
            Assert.Single(family.Select(hero => (hero.Faction, hero.Rarity)).Distinct());
            Assert.Contains($"heroes.family.{family.Key}", World.Translations["en"]);
        });
    }

    [Theory]
    [InlineData("de")]
    [InlineData("en")] // for those who come back from another language
    public void An_offer_that_is_stored_in_English_words_speaks_the_language_of_its_player(string language) =>
        Assert.Equal(World.Translations[language]["offer.founder_pack.title"], World.Translations[language]["The Founder's Chest"]);

    [Fact]
    public void Italian_articles_are_short_before_numbers_that_begin_with_a_vowel() =>
        Assert.DoesNotContain(World.Translations["it"].Values, text => Regex.IsMatch(text, @"l (8|11?\b)"));

    /// <summary>
    /// What the server refuses a request with stands in its code, in English. Each such sentence is the key under which all languages have theirs, so it is whole,
    /// without parts to fill in. What no player reads has <c>// no text</c> on its line.
    /// </summary>
    [Fact]
    public void Every_sentence_of_the_server_is_a_key_of_its_refusals_and_the_other_way_round()
    {
        var server = Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../../src/Thornvale.Server");
        var said = Directory.EnumerateFiles(server, "*.cs", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) is not ("Program.cs" or "ServerConsole.cs"))
            .SelectMany(File.ReadLines).Where(line => !line.Contains("Exception(") && !line.Contains("// no text"))
            .SelectMany(line => Regex.Matches(line, """ "([A-Z][^"]* [^"]*\.)" """.Trim())).Select(sentence => sentence.Groups[1].Value);
        var keys = JObject.Parse(File.ReadAllText(Path.Combine(server, "World/refusals/texts.en.json"))).Properties().Select(text => text.Name);
        Assert.Equal(keys.Order(StringComparer.Ordinal), said.Distinct().Order(StringComparer.Ordinal));
    }

    static string ThisFile([CallerFilePath] string path = "") => path;

    [Fact]
    public void Chests_for_stars_hold_more_from_region_to_region_and_in_each_later_difficulty()
    {
        var coins = Config.StarsProgressConfig.Maps.Where(map => Config.HexMapsConfig.GetHexMapConfig(map.Id)!.MapType == MapType.CAMPAIGN)
            .OrderBy(map => map.Difficulty).Select(map => map.Tiers[^1].Rewards.Single(prize => prize.Name == "coin").AmountMin).ToArray();
        Assert.Equal(coins.Order().Distinct(), coins);
    }

    /// <summary>Their book shows all of them as shadows, and whoever looks for one finds it.</summary>
    [Fact]
    public void Every_relic_can_be_had()
    {
        var chests = Config.StarsProgressConfig.Maps.SelectMany(map => map.Tiers).SelectMany(tier => tier.Rewards).Select(reward => reward.Name);
        var finds = Config.BattleActionsConfig.Configs.SelectMany(battle => battle.PotentialRewards);
        var goods = World.Content.Markets.Values.SelectMany(market => market.Goods).Select(ware => ware.Item.Name);
        var passes = Config.NamedRewardsConfig.Values.SelectMany(prize => prize.Rewards).Select(reward => reward.Name);
        var trophies = World.Content.Economy.War.Trophies.Concat(World.Content.Economy.War.Treasures).Select(trophy => trophy.Name);
        Assert.Empty(Config.RelicsConfig.Relics.Select(relic => relic.RelicId).Except([.. chests, .. finds, .. goods, .. passes, .. trophies]));
    }

    /// <summary>Prices, costs and rewards all over the configuration, by the shape of their records, and what only the server knows.</summary>
    static IEnumerable<string> FindItemNames(JToken config) => World.Content.Economy.Finds.Values.SelectMany(finds => finds).SelectMany(find => find.Items)
        .Concat(World.Content.Economy.Refills.Keys).Concat(World.Content.Economy.PlayerLevel.Prizes.Select(prize => prize.Name))
        .Concat(config.SelectTokens("$..*").OfType<JObject>()
        .SelectMany(record => new[] { record["CurrencyItem"], record["GameItemName"], record["Amount"] != null ? record["Name"] : null })
        .Select(name => (string?)name ?? ""));

    /// <summary>The world shows everything that skills can do.</summary>
    [Fact]
    public void Every_kind_of_skill_and_every_timed_effect_has_its_place()
    {
        var effects = Config.SkillsConfig.Skills.OfType<TimedEffectSkillConfig>().Select(skill => skill.TimeEffectId).ToHashSet();
        Assert.Empty(Config.TimedEffectsConfig.TimedEffects.Select(effect => effect.TimedEffectId).Except(effects));
        Assert.Empty(Enum.GetValues<TimedEffectCategory>().Skip(1).Except(Config.TimedEffectsConfig.TimedEffects.Select(effect => effect.Category)));
        Assert.Empty(Enum.GetValues<SkillType>().Skip(1).Except(Config.SkillsConfig.Skills.Select(skill => skill.Type)));
    }

    /// <summary>
    /// Where a part of a skill attacks, only attacks choose whom it hits. Its first part decides whether there is anybody for it, so whoever does more than help
    /// his friends must not begin with them: some day they have fallen. And effects count a turn that has just begun or is still under way: those that come with
    /// a wave, and what protects from the start of a turn, would be gone before anybody felt them.
    /// </summary>
    [Fact]
    public void No_skill_prefers_and_no_effect_comes_in_vain()
    {
        var parts = Config.SkillsConfig.Skills.ToDictionary(skill => skill.SkillId,
            skill => skill is CompositeSkillConfig whole ? Array.ConvertAll(whole.ElementIds, id => Config.SkillsConfig.GetSkillConfig(id)!) : [skill]);
        Assert.DoesNotContain(parts.Values, skill => skill.Any(part => part.Type == SkillType.ATTACK)
            && skill.Any(part => part.Type != SkillType.ATTACK && part.TargetRule != null));
        Assert.DoesNotContain(parts.Values, skill => NeedsFriends(skill[0]) && !skill.All(NeedsFriends));
        Assert.Empty(
            from ability in Config.PassiveAbilitiesConfig.PassiveAbilities
            where ability.Category is "on_wave_start" or "on_start_turn"
            from part in parts[ability.SkillId].OfType<TimedEffectSkillConfig>()
            where part.TurnsLeft < 2 && (ability.Category == "on_wave_start"
                || Config.TimedEffectsConfig.GetTimedEffectConfig(part.TimeEffectId)!.Trigger == TimedEffectTrigger.START_TURN)
            select part.SkillId);

        static bool NeedsFriends(BaseSkillConfig part) =>
            part.Scope is SkillScope.ATTACKER_TARGET_EXCLUDE_SELF or SkillScope.ATTACKER_RANDOM_EXCLUDE_SELF or SkillScope.ATTACKER_ALL_EXCLUDE_SELF;
    }

    /// <summary>Whoever pays for a level of a skill or relic reads what got better.</summary>
    [Fact]
    public void Every_level_of_a_skill_says_what_it_betters()
    {
        var texts = World.Translations["en"];
        Assert.Empty(Config.SkillsLevelsConfig.UpgradeSkills.SelectMany(skill => skill.Levels.Zip(skill.Levels.Skip(1)))
            .Where(step => Describe(step.First) == Describe(step.Second)).Select(step => $"{step.Second}: {Describe(step.Second)}"));

        string Describe(string id) => texts.GetValueOrDefault($"skill.{id}.description") ?? texts[$"skill.passive.{id}.description"];
    }

    [Fact]
    public void Every_place_of_a_map_can_be_reached_and_every_battle_opens_only_the_next()
    {
        foreach (var map in Config.HexMapsConfig.HexMaps)
        {
            var battles = map.Tiles.Where(tile => tile.Type == HexMapTileConfig.FieldType.Battle).OrderBy(tile => int.Parse(tile.ActionId.Split('.')[1])).ToArray();
            Assert.Equal(map.MapType == MapType.CAMPAIGN ? 7 : map.Id.Contains("dust") ? 8 : 10, battles.Length);
            var reached = new HashSet<HexMapTileConfig>();
            for (var won = 0; won < battles.Length; won++)
            {
                Assert.True(won == 0 || reached.Contains(battles[won]), $"{battles[won].ActionId} is out of reach");
                Walk(won == 0 ? map.GetHexTileConfig(map.StartingHexName)! : battles[won]);
                Assert.True(!battles.Skip(won + 2).Any(reached.Contains), $"A way leads around the battle after {battles[won].ActionId}");
            }
            Assert.All(map.Tiles,
                tile => Assert.True(tile.Type == HexMapTileConfig.FieldType.Impassable || reached.Contains(tile), $"{tile.Name} is out of reach"));

            // A battle is reached, but not passed before it is won.
            void Walk(HexMapTileConfig from)
            {
                reached.Add(from);
                foreach (var tile in map.GetHexTileNeighbours(from.Axial)
                    .Where(tile => tile.Type != HexMapTileConfig.FieldType.Impassable && !reached.Contains(tile)).ToArray())
                {
                    if (tile.Type == HexMapTileConfig.FieldType.Battle)
                        reached.Add(tile);
                    else
                        Walk(tile);
                }
            }
        }
    }

    [Fact]
    public void A_difficulty_begins_where_the_one_before_it_ended()
    {
        var levels = Config.BattleActionsConfig.Configs.Where(battle => battle.BattleKey.Id.StartsWith("battle", StringComparison.Ordinal))
            .GroupBy(battle => battle.BattleKey.Difficulty)
            .OrderBy(battles => battles.Key).Select(battles => battles.Select(battle => battle.Waves[0].Enemies[0].Level).ToArray()).ToArray();
        Assert.Equal(4, levels.Length);
        Assert.All(levels.Zip(levels.Skip(1)), step => Assert.InRange(step.Second.Min() - step.First.Max(), -2, 2));
    }

    static string TextOf(string skillId) => skillId is "" or "passive." ? "" : $"skill.{skillId}.description";

    static bool IsAction(HexMapTileConfig tile, string id) => tile.Type switch
    {
        HexMapTileConfig.FieldType.Battle => Config.BattleActionsConfig.GetBattleActionConfig(id, Difficulty.NORMAL) != null,
        HexMapTileConfig.FieldType.OpenRegion => Config.HexMapsConfig.GetHexMapConfig(id) != null,
        _ => id == TileTags.ContentFinished || Config.PickItemHexActionsConfig.GetActionConfig(id) != null,
    };

    static string[] TextsOf(HexMapTileConfig tile)
    {
        string[] texts = tile.Type switch
        {
            HexMapTileConfig.FieldType.Impassable => [],
            HexMapTileConfig.FieldType.OpenRegion or HexMapTileConfig.FieldType.UnlockContent => ["name", "content_name", "button"],
            _ => ["name"],
        };
        return [.. texts.Select(text => $"hexmaptile.{tile.Name}.{text}".ToLowerInvariant())];
    }

    static HashSet<string> ReadPictures()
    {
        string file = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", "AssetBundleMap.json"));
        var map = JsonConvert.DeserializeObject<Dictionary<string, string>>(file)!;
        return [.. map.Keys.Where(name => name.StartsWith("sprite:", StringComparison.Ordinal)).Select(name => name["sprite:".Length..])];
    }

    static IEnumerable<(string, Func<string, bool>, string)> Each(string what, Func<string, bool> exists, params string[] ids) =>
        ids.Select(id => (what, exists, id));

    void Check<T>(IEnumerable<T> table, Func<T, string> idOf, Func<T, IEnumerable<(string What, Func<string, bool> Exists, string Id)>> referencesOf)
    {
        _problems.AddRange(table.GroupBy(idOf).Where(group => group.Count() > 1).Select(group => $"{group.Key} stands there twice"));
        foreach (var entry in table)
        {
            foreach (var (what, exists, id) in referencesOf(entry))
            {
                if (id != "" && !exists(id))
                    _problems.Add($"{idOf(entry)}: no {what} \"{id}\"");
            }
        }
    }

    [Fact]
    public void Every_formula_can_be_read_to_its_last_token()
    {
        IEnumerable<(string Id, string Formula)> formulas =
        [
            .. Config.SkillsConfig.Skills.SelectMany(skill => new[] { (skill.SkillId, skill.ActivationCondition), (skill.SkillId, skill.TargetCondition) }),
            .. Config.PassiveAbilitiesConfig.PassiveAbilities.SelectMany(ability =>
                new[] { (ability.PassiveAbilityId, ability.Condition), (ability.PassiveAbilityId, ability.ModificatorFormula) }),
        ];
        Assert.DoesNotContain(formulas, entry => entry.Formula != "" && !ThornvaleScript.Parse(entry.Formula).Complete);
    }

    /// <summary>Wrong variables and incomplete abilities show only in a running battle.</summary>
    [Fact]
    public void Every_creature_fights_without_an_error()
    {
        var log = new ErrorList();
        var before = CrashlyticsLogger.Log;
        CrashlyticsLogger.Log = log;
        try
        {
            string[] extras = [.. Config.PassiveAbilitiesConfig.PassiveAbilities.Select(ability => ability.PassiveAbilityId)
                .Where(id => (id.StartsWith("relic_") || id.StartsWith("set_") || id.StartsWith("tree_")) && !id.Contains("_part_"))];
            foreach (var (number, creatures) in Config.CreaturesConfig.Creatures.Select(creature => creature.CreatureConfigId).Chunk(5).Index())
            {
                var heroes = World.Battles.CreateTeam(creatures, 30);
                heroes.Dragon = new SimpleDragon(Config.DragonsConfig[number % Config.DragonsConfig.Count].DragonConfigId, 40);
                foreach (var (slot, hero) in heroes.GetAllCreatures().Index())
                    hero.PassiveAbilities = [.. hero.PassiveAbilities, extras[(5 * number + slot) % extras.Length]];
                var battle = World.Battlefields.Create()
                    .WithRandom(new BattleRandom(1))
                    .Configure(BattleType.HEX_MAP,
                        new BattleParameters { AutoPlay = true, AutoPlayHeroesOptimalMoveChance = 1, AutoPlayEnemiesOptimalMoveChance = 1 })
                    .WithPlayerTeam(heroes, [])
                    .WithEnemyTeam(World.Battles.CreateTeam(creatures, 30, isEnemy: true), [])
                    .BuildAndSetup([new BattleSpecialRule { Type = BattleRuleType.TURN_LIMIT, Value = 100 }], false);
                Assert.DoesNotContain(battle.HeroTeam.AllCreatures().SelectMany(creature => creature.PassiveEffects).SelectMany(effect => effect.Triggers),
                    trigger => trigger is ErrorTrigger);
                while (!battle.IsFinished)
                    battle.Process();
            }
        }
        finally
        {
            CrashlyticsLogger.Log = before;
        }
        Assert.Empty(log.Lines);
    }

    /// <summary>Whoever trusts the number on the card is not surprised.</summary>
    [Theory]
    [InlineData("bell-keeper")]
    [InlineData("twin-tusk")]
    public void A_countdown_reaches_one_before_the_blow(string creature)
    {
        var heroes = World.Battles.CreateTeam(["hagar"], 30);
        foreach (var hero in heroes.GetAllCreatures())
            (hero.SkillConfigId, hero.PassiveAbilities, hero.Attack, hero.Health, hero.StartHealth) = ("", [], 1, int.MaxValue / 4, int.MaxValue / 4);
        var battle = World.Battlefields.Create().WithRandom(new BattleRandom(1)).Configure(BattleType.HEX_MAP, new BattleParameters { AutoPlay = true })
            .WithPlayerTeam(heroes, []).WithEnemyTeam(World.Battles.CreateTeam([creature], 30, isEnemy: true), []).BuildAndSetup([], false);
        var enemy = battle.EnemyTeam.AllCreatures()[0];
        var counter = enemy.GetPassiveEffectViews().OfType<ICounterPassiveEffectView>().Single();
        var shown = new List<int>();
        battle.OnAdvanceBattle += actions =>
        {
            if (actions.OfType<EndTurnAction>().Any(end => end.Attacker == enemy)) shown.Add(counter.Threshold - counter.Counter + 1);
        };
        while (shown.Count < 5)
            battle.Process();
        Assert.Equal([2, 1, 3, 2, 1], shown);
    }

    [Fact]
    public void Who_can_revive_waits_on_autoplay_until_somebody_has_fallen()
    {
        var battle = World.Battlefields.Create().WithRandom(new BattleRandom(1)).Configure(BattleType.HEX_MAP, new())
            .WithPlayerTeam(World.Battles.CreateTeam(["sister-corda", "hagar"], 30), [])
            .WithEnemyTeam(World.Battles.CreateTeam(["hagar"], 30, isEnemy: true), [])
            .BuildAndSetup([], false);
        var heroes = battle.HeroTeam.AllCreatures();
        heroes[1].SetHealth(1);
        Assert.False(SkillTargetingHandler.HasValidTargets(heroes[0], battle.HeroTeam, battle.EnemyTeam));
        heroes[1].Alive = false;
        Assert.True(SkillTargetingHandler.HasValidTargets(heroes[0], battle.HeroTeam, battle.EnemyTeam));
    }

    /// <summary>She counts whom she has played with, and anybody can be counted.</summary>
    [Fact]
    public void Sekhara_swipes_at_the_weakest_who_still_stands()
    {
        var battle = Begin(["hagar", "barley"], "titan-sekhara");
        var heroes = battle.HeroTeam.AllCreatures();
        (heroes[0].Alive, heroes[0].Health, heroes[1].Health) = (false, 0, heroes[1].Health / 2);
        var targets = battle.EnemyTeam.AllCreatures()[0].InvokeSkill(new(battle.EnemyTeam, battle.HeroTeam), new());
        Assert.Equal(heroes[1], Assert.Single(targets).CreatureBattleState);
    }

    [Fact]
    public void Two_cups_bring_somebody_back_twice()
    {
        var battle = Begin(["brannoc", "barley", "hagar"], "tusk-grunt", "relic_grail");
        var hero = battle.HeroTeam.AllCreatures()[2];
        var lives = new List<bool>();
        for (var fall = 0; fall < 3; fall++)
        {
            hero.SetHealth(0);
            for (var turn = battle.TurnIndex; battle.TurnIndex < turn + 2;) battle.Process();
            lives.Add(hero.Alive);
        }
        Assert.Equal([true, true, false], lives);
    }

    [Theory]
    [InlineData("pippa-fuse", 1)] // hits one foe, and throws a bomb at another
    [InlineData("oni-goro", 0)] // only shouts
    public void Cinders_and_the_third_eye_reach_only_whom_a_skill_hits(string hero, int hit)
    {
        var battle = Begin([hero], "tusk-grunt hagar barley", "set_flame", "relic_eye");
        for (var time = 0; time < 30; time++) battle.InvokeActiveSkill(battle.HeroTeam.AllCreatures()[0], null, null, 1);
        foreach (var effect in (string[])["burn", "decrease_resistance"])
        {
            var reached = battle.EnemyTeam.AllCreatures().Where(enemy => enemy.TimedEffects.Exists(it => it.Config.TimedEffectId == effect)).ToArray();
            Assert.Equal(hit, reached.Length);
            Assert.All(reached, enemy => Assert.True(enemy.Health < enemy.MaxHealth));
        }
    }

    [Theory]
    [InlineData("titan-moloka", "titan-sekhara", 1.3)]
    [InlineData("pass-warden", "cinder-wyrm", 0.6)]
    public void Where_everything_does_another_damage_poison_does_so_too(string creature, string other, double times)
    {
        Assert.Equal(times, Poison(creature) / Poison(other), 0.001);

        static double Poison(string id) => DamageSystem.CalculateTimedEffectDamage(Begin(["hagar"], id).EnemyTeam.AllCreatures()[0], 0, -0.04f);
    }

    /// <summary>Everybody has an immense health, and the first two heroes have these abilities more.</summary>
    static IBattlefield Begin(string[] heroes, string foes, params string[] abilities)
    {
        var (team, enemies) = (World.Battles.CreateTeam(heroes, 30), World.Battles.CreateTeam(foes.Split(' '), 30, isEnemy: true));
        foreach (var creature in (Creature[])[.. team.GetAllCreatures(), .. enemies.GetAllCreatures()])
            creature.Health = creature.StartHealth = int.MaxValue / 4;
        foreach (var hero in team.GetAllCreatures().Take(2)) hero.PassiveAbilities = [.. hero.PassiveAbilities, .. abilities];
        var battle = World.Battlefields.Create().WithRandom(new BattleRandom(1)).Configure(BattleType.HEX_MAP, new BattleParameters { AutoPlay = true })
            .WithPlayerTeam(team, []).WithEnemyTeam(enemies, []).BuildAndSetup([], false);
        while (battle.TurnIndex == 0) battle.Process();
        return battle;
    }

    sealed class ErrorList : ICrashLog
    {
        public List<string> Lines { get; } = [];

        public void Log(string line) => Lines.Add(line);

        public void LogException(Exception exception) => Lines.Add(exception.Message);
    }
}
