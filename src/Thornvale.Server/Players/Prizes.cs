using Thornvale.Server.Trade;

namespace Thornvale.Server.Players;

/// <summary>
/// Gives players what they win, find and buy, of every kind. What finds no place waits in the inbox. New heroes, dragons and relics are entered in the index
/// and announced.
/// </summary>
public sealed class Prizes(GameWorld world, HeroRecords heroes, GearSmith smith, PlayerLevels levels, TavernGuests tavern, Random random)
{
    const int DaysInInbox = 30;

    /// <param name="source">What the inbox says of a prize that waits there.</param>
    /// <param name="announce">Not when the screen that asked reveals new heroes and dragons itself.</param>
    /// <param name="from">Who sends them, where players are told.</param>
    /// <returns>What the player has received, decided where chance had a say. Days in <see cref="RewardItem.SendToInbox"/> tell what waits.</returns>
    public List<RewardItem> Give(PlayerRequest player, IEnumerable<RewardItem> prizes, WaitingRewardType source = WaitingRewardType.FULL_STORAGE,
        bool announce = true, string from = "") =>
        [.. prizes.SelectMany(Decide).Select(prize => Give(player, prize, source, announce, from))];

    /// <summary>Puts a prize into the inbox.</summary>
    /// <param name="from">Who sends it, where players are told.</param>
    public static RewardItem Send(PlayerRequest player, RewardItem prize, WaitingRewardType source, string from = "", int days = DaysInInbox)
    {
        prize = prize.Clone();
        prize.SendToInbox = new();
        var waiting = player.AddItem(s => s.InboxRewardsCollection, id => new()
        {
            Id = id, Item = prize.Clone(), Type = source, Source = from, ValidTimestamp = player.Now + (long)TimeSpan.FromDays(days).TotalSeconds,
        });
        player.Notify(new InboxNotificationDetails { Type = NotificationType.INBOX, MessageId = $"{waiting.Id}" });
        prize.SendToInbox.Days = days;
        return prize;
    }

    RewardItem Give(PlayerRequest player, RewardItem prize, WaitingRewardType source, bool announce, string from)
    {
        if (prize.SendToInbox.Days > 0) return Send(player, prize, source, from, prize.SendToInbox.Days);
        if (prize is ChestReward chest)
        {
            chest.Rewards = Give(player, chest.Rewards, source, announce, from);
            return chest;
        }
        if (!HasRoom(player, prize))
        {
            // The player meets him now, and not again in the inbox.
            if (!announce && CategoryOf(prize) == GameItemCategory.HERO) Discover(player, prize.Name, announce);
            return Send(player, prize, source, from);
        }
        player.Did("collect_resource", prize.Amount, prize.Name);
        switch (CategoryOf(prize))
        {
            case GameItemCategory.HERO:
                var hero = heroes.Add(player, prize.Name);
                player.Notify(new HeroListNotificationDetails { Type = NotificationType.HERO_LIST, HeroId = $"{hero.Id}" });
                Discover(player, prize.Name, announce);
                break;
            case GameItemCategory.AVATAR or GameItemCategory.DRAGON or GameItemCategory.ARENA_BACKGROUND when Has(player, prize):
                prize.Status = RewardStatus.LOST; // there is one of each
                break;
            case GameItemCategory.AVATAR:
                var id = player.NewId();
                player.Change(s => s.SpecialItems).ProfileAvatars.SetItem(id, new() { Id = id, AvatarName = prize.Name, Type = ProfileAvatarType.SPECIAL });
                if (prize is AvatarRewardItem portrait) portrait.LinkedAvatarId = id;
                break;
            case GameItemCategory.DRAGON:
                player.AddItem(s => s.DragonCollection, id => new Dragon(id, prize.Name, level: 1));
                if (announce) player.Notify(new UnlockedDragonNotificationDetails { Type = NotificationType.UNLOCKED_DRAGON, DragonId = prize.Name });
                break;
            case GameItemCategory.GEAR when prize is GearRewardItem gear:
                gear.LinkedGearId = player.AddItem(s => s.GearCollection, id => smith.Make(id, gear.Name, gear.Rarity, gear.Stars)).Id;
                player.Notify(new GearListNotificationDetails { Type = NotificationType.GEAR_LIST, GearId = gear.LinkedGearId });
                player.Did("collect_artifact", to: player.State.GearCollection.GetItem(gear.LinkedGearId));
                break;
            case GameItemCategory.RELIC:
                AddRelic(player, prize.Name);
                break;
            case GameItemCategory.SHARD when prize is ShardReward shards:
                AddShards(player, shards);
                break;
            case GameItemCategory.XP_BOOST when prize.Name.StartsWith("boost_prime", StringComparison.Ordinal):
                Prime.Lengthen(player, prize);
                break;
            case GameItemCategory.XP_BOOST:
                Boosts.Start(player, prize, world.Economy.ExperienceBoost);
                break;
            case GameItemCategory.ARENA_BACKGROUND when prize is DefenseBackgroundRewardItem place:
                var arena = player.Change(s => s.ArenaPvpParticipantData);
                arena.AvailableDefenseBackgrounds = [.. arena.AvailableDefenseBackgrounds, place.Background];
                break;
            case GameItemCategory.UNIVERSAL when prize.Name == TavernRules.Pass:
                tavern.WelcomePass(player, prize.Amount);
                break;
            case GameItemCategory.PROFILE_XP:
                Give(player, levels.Gain(player, prize.Amount), WaitingRewardType.LEVEL_UP);
                break;
            case GameItemCategory.SCROLL:
                player.Change(s => s.GameItems).Add(prize.Name, prize.Amount);
                if (!player.State.NotificationCollection.CheckNotification<LootboxNotificationDetails>(news => news.ScrollId == prize.Name))
                    player.Notify(new LootboxNotificationDetails { Type = NotificationType.LOOTBOX, ScrollId = prize.Name });
                break;
            default:
                player.Change(s => s.GameItems).Add(prize.Name, prize.Amount);
                break;
        }
        return prize;
    }

    /// <summary>Whether the prize finds a place with the player's heroes, gear and relics. All else always does.</summary>
    public bool HasRoom(PlayerRequest player, RewardItem prize) => CategoryOf(prize) switch
    {
        GameItemCategory.HERO => heroes.HasRoom(player),
        GameItemCategory.GEAR => GearSmith.HasRoom(player),
        GameItemCategory.RELIC => player.State.RelicsCollection.UnusedCount < player.State.RelicsCollection.Capacity,
        _ => true,
    };

    /// <summary>Whether another one would bring the player nothing new. A relic that he has had once, or that waits for him, is no news either.</summary>
    public bool Has(PlayerRequest player, RewardItem prize) => CategoryOf(prize) switch
    {
        GameItemCategory.AVATAR => player.State.SpecialItems.ProfileAvatars.AllItems.Any(avatar => avatar.AvatarName == prize.Name),
        GameItemCategory.DRAGON => player.State.DragonCollection.DragonWithConfigId(prize.Name) != null,
        GameItemCategory.ARENA_BACKGROUND =>
            prize is DefenseBackgroundRewardItem place && player.State.ArenaPvpParticipantData.AvailableDefenseBackgrounds.Contains(place.Background),
        GameItemCategory.RELIC =>
            player.State.RelicsIndex.Contains(prize.Name) || player.State.InboxRewardsCollection.AllItems.Any(waiting => waiting.Item.Name == prize.Name),
        _ => false,
    };

    GameItemCategory CategoryOf(RewardItem prize) => prize is ShardReward ? GameItemCategory.SHARD : world.Config.GameItemsConfig.GetCategory(prize.Name);

    /// <summary>
    /// Copies in which chance has decided what was open. Chests, heroes, gear and relics come one by one, since each differs, and finds a place or not.
    /// </summary>
    IEnumerable<RewardItem> Decide(RewardItem prize)
    {
        var amount = prize switch
        {
            PotentialRewardItem { AmountMax: > 0 } range => random.Next(range.AmountMin, range.AmountMax + 1),
            PotentialRewardItem or PotentialChestReward => Math.Max(1, prize.Amount),
            _ => prize.Amount,
        };
        var singly = prize is PotentialGearSetRewardItem or PotentialChestReward ||
            CategoryOf(prize) is GameItemCategory.HERO or GameItemCategory.GEAR or GameItemCategory.GEAR_SET or GameItemCategory.RELIC;
        for (var i = 0; i < (singly ? amount : 1); i++)
        {
            var decided = DecideOne(prize);
            decided.Amount = singly ? 1 : amount;
            decided.SendToInbox = new() { Days = prize.SendToInbox.Days, Batch = prize.SendToInbox.Batch };
            yield return decided;
        }
    }

    RewardItem DecideOne(RewardItem prize) => prize switch
    {
        PotentialChestReward chest => new ChestReward { Name = prize.Name, Rewards = [.. random.GetItems([.. chest.PotentialRewards], 1)] },
        PotentialGearSetRewardItem gear => smith.Find(gear.Sets, Math.Max(1, gear.StarsMin), Math.Max(1, gear.StarsMax), gear.Rarities),
        PotentialShardRewardItem shards => new ShardReward { Name = prize.Name, RelatedGameItem = shards.RelatedGameItem },
        PotentialRewardItem => new RewardItem { Name = prize.Name },
        GearRewardItem => prize.Clone(),
        _ when CategoryOf(prize) is GameItemCategory.GEAR or GameItemCategory.GEAR_SET => smith.Find([prize.Name]),
        _ => prize.Clone(),
    };

    static void Discover(PlayerRequest player, string heroId, bool announce)
    {
        if (player.State.HeroesIndex.Contains(heroId)) return;
        player.Change(s => s.HeroesIndex).Add(heroId);
        player.Notify(new NewHeroNotificationDetails { Type = NotificationType.NEW_HERO_IN_INDEX, CreatureConfigId = heroId });
        if (announce) player.Notify(new UnlockedHeroNotificationDetails { Type = NotificationType.UNLOCKED_HERO, HeroId = heroId });
    }

    void AddRelic(PlayerRequest player, string configId)
    {
        var relic = player.AddItem(s => s.RelicsCollection, id => new()
        {
            Id = id, ConfigId = configId, UsedBy = Gear.FREE, PassiveEffectId = world.Config.RelicsConfig.GetRelicConfig(configId)?.PassiveEffectId ?? "",
        });
        player.Notify(new RelicListNotificationDetails { Type = NotificationType.RELIC_LIST, RelicId = relic.Id });
        if (player.State.RelicsIndex.Contains(configId)) return;
        player.Change(s => s.RelicsIndex).Add(configId);
        player.Notify(new NewRelicNotificationDetails { Type = NotificationType.NEW_RELIC_IN_INDEX, RelicId = configId });
    }

    void AddShards(PlayerRequest player, ShardReward prize)
    {
        var shards = player.State.ShardCollection;
        var known = Array.Find(shards.Keys, key => shards.GetItem(key)?.RelatedGameItem == prize.RelatedGameItem);
        var shard = known > 0
            ? player.ChangeItem(s => s.ShardCollection, known)
            : player.AddItem(s => s.ShardCollection, _ => new() { RelatedGameItem = prize.RelatedGameItem });
        (shard.Amount, shard.ReceiveTimestamp) = (shard.Amount + prize.Amount, player.Now);
        var item = prize.RelatedGameItem;
        var needed = world.Config.ShardsConfig.Find(config => config.ItemId == item)?.RequiredPieces;
        if (shard.Amount >= needed && shard.Amount - prize.Amount < needed && WholeNews(item) is { } ready) player.Notify(ready);
    }

    /// <summary>Says that something can be made of its pieces.</summary>
    InGameNotificationDetails? WholeNews(string item) => world.Config.GameItemsConfig.GetCategory(item) switch
    {
        GameItemCategory.SCROLL => new ScrollShardNotificationDetails { Type = NotificationType.SCROLL_SHARD, ScrollShardsId = item },
        GameItemCategory.HERO => new HeroShardNotificationDetails { Type = NotificationType.HERO_SHARD, HeroId = item },
        GameItemCategory.RELIC => new RelicShardsNotificationDetails { Type = NotificationType.RELIC_SHARD, RelicId = item },
        GameItemCategory.SKILLBOOK => new SkillbookShardsNotificationDetails { Type = NotificationType.SKILLBOOK_SHARD, SkillbookId = item },
        GameItemCategory.ASCENSION => new AscensionFoodShardsNotificationDetails { Type = NotificationType.ASCENSION_FOOD_SHARD, AscensionFoodId = item },
        _ => null,
    };
}
