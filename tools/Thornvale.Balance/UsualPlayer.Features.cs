using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Core.Rules.Guilds;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Pvp;
using Thornvale.Server.Storage;
using Thornvale.Server.War;

namespace Thornvale.Balance;

/// <summary>What he does beside the battles on the maps: the guild and its titan, the arena, the tavern, his dragon, training, markets and books.</summary>
sealed partial class UsualPlayer
{
    const int DaysOfWeek = 7, MostSavings = 2000;
    const string Competition = "great_threshing", Apple = "apple", TitanKey = "titan_key", PvpTicket = "pvp_ticket";

    /// <summary>What he buys for the coins of guild, arena and fair, the best first.</summary>
    static readonly string[] Wanted = ["scroll_gold", "special_summon_material", "skillbook_epic", "scroll_silver", "skillbook_rare", "moondust_medium", "dragon_essence",
        "stardust_rainbow_small", "apple", "relic_upgrade_material"];

    /// <summary>For this he saves his honour.</summary>
    const string Honoured = "scroll_diamond";

    /// <summary>What the Path wants him to look at.</summary>
    static readonly string[] Sights = ["shop", "quests", "lexicon", "market", "pvp", "training"];

    Dictionary<string, decimal> _prices = [];
    int _competedOn;

    /// <summary>Where he fights, for the book.</summary>
    string? _place;

    public decimal Paid { get; private set; }

    /// <summary>What each route has brought and cost, by item.</summary>
    public Dictionary<(string Item, string Route), (long In, long Out)> Book { get; } = [];

    void Note(string route, Dictionary<string, int> before)
    {
        if (_place != null && route is "battle/Start" or "battle/Finish") route += $" {_place}";
        foreach (var item in State.GameItems)
            if (item.Amount - before.GetValueOrDefault(item.Name) is not 0 and var change)
            {
                var (gained, spent) = Book.GetValueOrDefault((item.Name, route));
                Book[(item.Name, route)] = change > 0 ? (gained + change, spent) : (gained, spent - change);
            }
    }

    bool Has(ContentType content) => State.OnBoardProgress.IsUnlocked(content);

    /// <summary>Whoever trained or was on a mission is back; the guild, the arena and the book of heroes pay.</summary>
    void ComeBack()
    {
        foreach (var (slot, _) in State.Arena.ArenaSlots.Index().Where(slot => slot.Item.TrainingInProgress).ToArray())
            Ask("arena/ArenaCollectHero", new ArenaCollectHeroRequest { SlotId = slot });
        var now = Request().Now;
        List<string> done = [.. State.DragonsTavern.Missions.Where(mission => mission.Active && mission.EndTimestamp <= now).Select(mission => mission.Id)];
        if (done.Count > 0) Ask("dragonsTavern/FinishMissions", new FinishDragonsTavernMissionsMessage.Request { Ids = done });
        Ask("pvp/ClaimPreviousDailyChests", new BaseRequestMsg());
        foreach (var isCycle in (bool[])[true, false]) Ask("pvp/ClaimReward", new PvpClaimRewardMessage.Request { IsCycleReward = isCycle });
        foreach (var hero in State.HeroesIndex.Except(State.LexiconRewards.HeroesRewards).ToArray())
            Ask("lexicon/HeroReward", new LexiconMessages.ClaimHeroRewardMessage.Request { HeroId = hero });
        foreach (var relic in State.RelicsIndex.Except(State.LexiconRewards.RelicsRewards).ToArray())
            Ask("lexicon/RelicReward", new LexiconMessages.ClaimRelicRewardMessage.Request { RelicId = relic });
        foreach (var family in State.HeroesIndex.Select(hero => _rules.Config.CreaturesConfig.GetCreatureConfig(hero)?.FamilyId).OfType<string>().Distinct()
            .Except(State.LexiconRewards.FamilyRewards).ToArray())
            Ask("lexicon/FamilyReward", new LexiconMessages.ClaimFamilyRewardMessage.Request { FamilyId = family });
        foreach (var feature in Sights) Ask("quest/VisitFeature", new QuestVisitFeatureMessage.Request { Feature = feature });
        if (Has(ContentType.PVP_INFO) && PvpTeams.Saved(State) == null) // whoever defends can't train
            Ask("arenaPvp/SetDefenseTeamHeroes", new SetDefenseTeamHeroesMessage.Request { HeroesIds = [.. Spare().TakeLast(Teams.Size).Select(hero => hero.Id)] });
        VisitGuild();
    }

    void VisitGuild()
    {
        if (!Has(ContentType.GUILD)) return;
        if (State.ClanId == "" && Ask<BestPotentialGuildsMessage.Response>("guild/BestPotentialGuilds", new BaseRequestMsg())?.PotentialGuilds.FirstOrDefault()?.Guild is { } best)
            Ask("guild/Join", new GuildJoinRequest { ClanId = best.Id });
        if (FindGuild() is not { } guild) return;
        Ask("application/GetGuild", new BaseRequestMsg());
        Ask("guild/CheckIn", new BaseRequestMsg());
        Ask("guild/ClaimReward", new BaseRequestMsg());
        foreach (var titan in guild.Details.RaidBossHistory.AllItems.Where(titan => titan.PlayerPrizes.GetItem(_player.Id) != null).ToArray())
            Ask("guild/ClaimTitanRewards", new ClaimGuildTitanRewardsMessage.Request { RaidBossId = titan.Id });
    }

    GuildRecord? FindGuild()
    {
        var request = Request();
        var guild = Get<GuildBook>().FindMine(request);
        Store(request);
        return guild;
    }

    /// <summary>What a request has done outside his own state.</summary>
    void Store(PlayerRequest request)
    {
        if (request.OtherWrites.Count == 0) return;
        Get<Database>().Write(connection =>
        {
            foreach (var write in request.OtherWrites) write(connection);
        }).GetAwaiter().GetResult();
    }

    /// <summary>
    /// One war is won, on each second day with the treasure house, and one lost. What he does in each fills a chest of his own, and another one every other day.
    /// It takes him no time.
    /// </summary>
    void GoToWar()
    {
        if (!_habits.GoesToWar || State.ClanId == "") return;
        var league = Get<WarRanking>().LeagueOf(_rules.Config.GuildWarLobbyConfig.StartScore);
        foreach (var isWon in (bool[])[true, false])
            Do("war", player =>
                Get<Prizes>().Give(player, Get<WarPrizes>().GuildChest(player, isWon, isTreasure: isWon && Day % 2 == 0, league), WaitingRewardType.GUILD_WAR));
        State.IndividualChestTypesToClaim = [.. Enumerable.Repeat("individual", 2 + Day % 2)];
        Ask("guild_war/ClaimIndividualChestNew", new GuildWarClaimIndividualChestsMessage.Request { Amount = State.IndividualChestTypesToClaim.Length });
    }

    /// <summary>His best heroes who are not tired, as long as there are keys. Apples wake the best ones again.</summary>
    bool FightTitan()
    {
        if (Amount(TitanKey) == 0 || FindGuild()?.Details.RaidBoss is not { } titan) return false;
        var tired = Strongest.Where(TitanExhaustion.IsExhausted).ToArray();
        if (tired.Length > 0 && _rules.Config.TitansConfig.GetRegenerationCost(tired) <= Amount(Apple))
            Ask("hero/regenerateTitanExhausted", new HeroRegenerateTitanExhaustedRequest { HeroIds = [.. tired.Select(hero => hero.Id)] });
        Creature[] team = [.. State.HeroCollection.AllItems.Where(hero => !hero.IsExhausted()).OrderByDescending(hero => hero.Power).Take(Teams.Size)];
        if (team.Length < Teams.Size) return false;
        var start = Ask<StartBattleMessage.Response>("battle/Start", new StartBattleMessage.Request
        {
            Heroes = [.. team.Select(hero => hero.Id)], LeaderId = team[0].Id, DragonId = State.DragonCollection.Keys[0], BattleType = BattleType.TITAN,
        });
        if (start == null) return false;
        var enemy = start.Creatures[0][0];
        if (enemy.StartHealth <= 0) enemy.StartHealth = enemy.Health; // damage after its death counts, too
        var stats = Fight(titan.BattleConfig, team, [enemy], dragon: null).Stats;
        return Ask("battle/Finish", new FinishBattleMessage.Request
        {
            BattleResult = BattleStatus.LOSS, DamageReceived = BattleStatsHelper.GetEnemyDamageReceivedPerCreature(stats), TimeElapsed = 60,
        }.Report(start.BattleId, stats));
    }

    /// <summary>Taking part pays once a day.</summary>
    bool Compete()
    {
        if (_competedOn == Day || _rules.Config.BattleActionsConfig.GetBattleActionConfig(Competition, Difficulty.NORMAL) is not { } config) return false;
        _competedOn = Day;
        var team = Strongest;
        var start = Ask<StartCompetitionBattleMessage.Response>("competition/BattleStart", new StartCompetitionBattleMessage.Request
        {
            BattleConfigId = Competition, Difficulty = Difficulty.NORMAL, Heroes = [.. team.Select(hero => hero.Id)], DragonId = State.DragonCollection.Keys[0],
            LeaderSlot = team[0].Id,
        });
        if (start == null) return false;
        var battle = Fight(config, team, [.. start.Creatures.SelectMany(wave => wave)], dragon: null);
        return Ask("competition/BattleFinish", new FinishCompetitionBattleMessage.Request { BattleResult = BattleStatus.LOSS }.Report(start.BattleId, battle.Stats));
    }

    public int Duels { get; private set; }
    public int WonDuels { get; private set; }

    /// <summary>He attacks whoever brings most and is a little weaker than he.</summary>
    bool Duel()
    {
        if (!Has(ContentType.PVP_INFO) || Amount(PvpTicket) == 0) return false;
        if (State.ArenaPvpParticipantData.CurrentCycle.CycleId == "") Ask("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        Ask("arenaPvp/RefreshOpponents", new RefreshOpponentsMessage.Request { FreeRefresh = true });
        var (team, all) = (Strongest, State.ArenaPvpParticipantData.Opponents.Values.Where(other => !other.IsDefeated).ToArray());
        var power = team.Sum(hero => hero.Power) * 0.95;
        var enemy = all.Where(other => other.DefenseTeam.TeamPower < power).MaxBy(other => other.PointsChange) ?? all.MinBy(other => other.DefenseTeam.TeamPower);
        if (enemy == null) return false;
        var start = Ask<ArenaPvpBattleStartMessage.Response>("arenaPvp/BattleStart", new ArenaPvpBattleStartMessage.Request
        {
            Heroes = [.. team.Select(hero => hero.Id)], LeaderId = team[0].Id, DragonId = State.DragonCollection.Keys[0], DefenderUserId = enemy.ProfileInfo.UserId,
        });
        if (start == null) return false;
        var others = enemy.DefenseTeam.Heroes.ConvertAll(hero => hero.ToCreature(_rules.Config.CreaturesConfig));
        foreach (var (place, other) in others.Index()) other.Id = -1 - place;
        var battle = Fight(_rules.Config.PvpBattleConfig.BattleConfig, team, [.. others], enemy.DefenseTeam.Dragon, [.. start.BattleSpecialRules]);
        (Duels, WonDuels) = (Duels + 1, WonDuels + (battle.BattleStatus == BattleStatus.WON ? 1 : 0));
        Ask("arenaPvp/BattleEnd",
            new ArenaPvpBattleEndMessage.Request { Result = battle.BattleStatus == BattleStatus.WON ? BattleStatus.WON : BattleStatus.LOSS }.Report(start.BattleId, battle.Stats));
        foreach (var threshold in _rules.Economy.Arena.DailyChests.Keys) Ask("pvp/ClaimDailyChest", new ClaimDailyArenaChestMessage.Request { Threshold = threshold });
        return true;
    }

    IBattlefield Fight(BattleConfig config, Creature[] team, Creature[] enemies, SimpleDragon? dragon, params BattleSpecialRule[] rules) => _simulation.Fight(new()
    {
        BattleConfig = config, PlayerTeam = Describe(team), EnemyTeam = new() { Waves = [new() { Heroes = enemies, LeaderSlot = -1 }], Dragon = dragon },
        BattleSpecialRules = rules,
    }, _random.Next(), byHand: true);

    BattlefieldTeamData Describe(Creature[] team)
    {
        var dragon = State.DragonCollection.AllItems.First();
        return new()
        {
            Waves = [new() { Heroes = Array.ConvertAll(team, hero =>
            {
                var fighter = hero.Clone();
                fighter.PassiveAbilities = hero.GetBattleAbilities(_rules.Config);
                return fighter;
            }) }],
            Dragon = new(dragon.DragonConfigId, dragon.Level),
        };
    }

    /// <summary>Before he leaves, those whom he raises train, and others go on missions.</summary>
    void SendOut()
    {
        var (slots, config) = (State.Arena.ArenaSlots, _rules.Config.ArenaSlotsConfig);
        for (var slot = 0; slot < slots.Count; slot++)
        {
            if (!slots[slot].Unlocked && CanSpare(config.SlotsUnlockConfig[slot].CostToUnlock)) Ask("arena/UnlockSlot", new ArenaUnlockSlotRequest { SlotId = slot });
            if (slots[slot].Unlocked && config.SlotsUpgradeConfig.Find(upgrade => upgrade.SlotLevel == slots[slot].SlotLevel + 1) is { } next && CanSpare(next.CostToUpgrade))
                Ask("arena/UpgradeSlot", new ArenaUpgradeSlotRequest { SlotId = slot });
        }
        if (Has(ContentType.ARENA))
            foreach (var ((slot, _), hero) in slots.Index().Where(slot => slot.Item is { Unlocked: true, TrainingInProgress: false })
                .Zip(Chosen.Where(hero => hero.Level < MaxLevel(hero)).OrderBy(hero => hero.Level)).ToArray())
                Ask("arena/AssignHeroToSlot", new ArenaAssignHeroToSlotRequest { SlotId = slot, HeroId = hero.Id });
        var chosen = Chosen.Concat(Strongest).Select(hero => hero.Id).ToHashSet();
        foreach (var mission in State.DragonsTavern.Missions.Where(mission => !mission.Active).ToArray())
        {
            var story = _rules.Config.DragonsTavernMissionsConfig.GetConfig(mission.Id)!;
            var team = new TavernMissionRequirements(story.Requirements, _rules.Config.CreaturesConfig)
                .GetMostAccurateTeam(State.HeroCollection.AllItems.Where(hero => !chosen.Contains(hero.Id)), story.RequiredHeroesCount);
            if (team.Count == story.RequiredHeroesCount)
                Ask("dragonsTavern/StartMission", new StartDragonsTavernMissionMessage.Request { Id = mission.Id, HeroesIds = [.. team.Select(hero => hero.Id)] });
        }
    }

    /// <summary>A third of what he has, and gems only for what lasts.</summary>
    bool CanSpare(Price price) => price.Cost <= Amount(price.CurrencyItem) / (price.CurrencyItem == Gems ? 1 : 3);

    /// <summary>Scrolls are cheaper on the markets, whose own coins buy whatever is best there.</summary>
    void Trade()
    {
        foreach (var shard in State.ShardCollection.AllItems.ToArray())
            while (Ask("forgeShards/Use", new ForgeConvertShardsIntoItemMessage.Request { ShardId = shard.RelatedGameItem })) { }
        foreach (var (market, stall) in State.Markets.Keys.Select(market => (market, State.Markets.GetItem(market)!)).ToArray())
            foreach (var (index, slot) in stall.Slots.Index().OrderBy(slot => Array.IndexOf(Wanted, slot.Item.Item.Name) is >= 0 and var place ? place : Wanted.Length).ToArray())
            {
                bool WantsIt() => slot is { Unlock: true, ItemBought: false } && (market != Markets.PLAYER_MARKET ? Wanted.Contains(slot.Item.Name)
                    : slot.Item.Name == "scroll_gold" && !_habits.BuysEnergy || slot.Item.Name == "scroll_silver" && CanSpare(slot.ItemCost)
                        || slot.Item.Name == "scroll_bronze" && slot.ItemCost.Cost * slot.Item.Amount < Amount(Coins) / 3);
                while (WantsIt() && Ask("market/BuyItem", new MarketBuyItemRequest { MarketType = market, index = index, ItemName = slot.Item.Name })) { }
            }
        if (Amount("market_refresh") > 0 && Has(ContentType.MARKET) && Ask("market/Refresh", new MarketRefreshRequest { MarketType = Markets.PLAYER_MARKET })) Trade();
        foreach (var (index, slot) in State.CustomMarket.Slots.Index().ToArray())
        {
            var item = slot switch
            {
                DailyGearMarketSlot { ItemBought: false } gear => gear.Reward.Name,
                RewardForMedalMarketSlot { Reward.Name: Honoured } => Honoured,
                _ => null,
            };
            if (item != null) Ask("custom_market/BuyItem", new CustomMarketBuyItemMessage.CustomMarketBuyItemRequest { Index = index, ItemName = item });
        }
    }

    /// <summary>Books, crystals and food make heroes and the dragon better.</summary>
    void Study()
    {
        var config = _rules.Config;
        foreach (var hero in Chosen)
            while (config.SkillbooksConfig.Skillbooks.Find(book => Amount(book.Id) > 0 && config.SkillbooksConfig.CanTeach(book.Id, hero)) is { } book
                && CanSpare(config.SkillsLevelsPricesConfig.GetPriceForRarity(hero.Rarity))
                && Ask("skills/Upgrade", new SkillUpgradeMessage.Request { HeroId = hero.Id, Items = [book.Id] })) { }
        foreach (var color in Chosen.CountBy(hero => hero.Color).OrderByDescending(color => color.Value).Select(color => color.Key))
            while (config.PvpCrystaliumConfig.LevelUp.Select(info => info.Statistics).OrderBy(statistic => State.PvpCrystalium.GetLevel(statistic, color)).First() is var next
                && Ask("crystalium/LevelUpStat", new CrystaliumLevelUpStatMessage.Request { Color = color, Statistic = next })) { }
        while (State.DragonCollection.AllItems.First() is var dragon && config.DragonsConfig.GetConfig(dragon.DragonConfigId) is { } kind && dragon.Level < kind.MaximumLevel()
            && kind.CostOfLevelUpTo(dragon.Level + 1) is var cost
            && cost[Coins] < Amount(Coins) / 3 && cost.Keys.Except([Coins]).All(food => Mix(food, cost[food], Amount(Coins) / 3))
            && Ask("dragon/LevelUp", new DragonLevelUpMessage.Request { DragonId = dragon.Id, DesiredLevel = dragon.Level + 1 })) { }
    }

    /// <summary>His hero's colour of dust, and the mixers make it larger.</summary>
    void Awaken(Creature hero)
    {
        if (_rules.Config.AwakeningCostConfig.GetCostFor(hero) is { } cost && Mix(cost.GetStarDustName(hero.Color), cost.StarDust, Amount(Coins) / 2)
            && Mix(cost.GetMoonDustName(), cost.MoonDust, Amount(Coins) / 2))
            Ask("creature/Awakening", new CreatureAwakeningMessage.Request { Id = hero.Id });
    }

    /// <summary>Makes what is missing of smaller things, if there are enough and it costs no more than that.</summary>
    bool Mix(string item, int amount, int mostCoins)
    {
        if (Amount(item) >= amount) return true;
        if (CostOfMixing(item, amount) > mostCoins
            || _rules.Config.MixersConfig.Find(recipe => recipe.OutputItem.Name == item && !recipe.InputItem.Name.Contains("rainbow")) is not { } recipe) return false;
        var batches = amount - Amount(item);
        return Mix(recipe.InputItem.Name, batches * recipe.InputItem.Amount, mostCoins)
            && Ask("mixers/mix", new MixItemsMessage.Request { MixId = recipe.MixId, SelectedBatches = batches });
    }

    long CostOfMixing(string item, int amount)
    {
        if (Amount(item) >= amount) return 0;
        var batches = amount - Amount(item);
        return _rules.Config.MixersConfig.Find(recipe => recipe.OutputItem.Name == item && !recipe.InputItem.Name.Contains("rainbow")) is { } recipe
            ? (long)batches * recipe.Price.Cost + CostOfMixing(recipe.InputItem.Name, batches * recipe.InputItem.Amount) : int.MaxValue;
    }
}
