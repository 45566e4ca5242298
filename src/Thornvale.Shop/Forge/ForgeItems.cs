using Thornvale.Client.Services.Summoning;

namespace Thornvale.Shop;

/// <summary>Lists what can be forged, and how far the player is with it.</summary>
public sealed class ForgeItems(ShardService shards, GameConfig config, Gamestate gamestate, ItemLooks looks, LocalizationManager texts)
{
    /// <summary>Relics only when a piece of them is there: what is ready first, then the rarest.</summary>
    public IReadOnlyList<ForgeItem> Read(ForgeKind kind) => kind.Category switch
    {
        GameItemCategory.RELIC => [.. Of(shards.GetAvailableRelicShards(), OfRelic).Where(item => item.Owned > 0)
            .OrderByDescending(item => item.IsReady).ThenByDescending(item => item.Rarity).ThenBy(item => item.Name, texts.ByName)],
        GameItemCategory.SKILLBOOK => [.. Of(shards.GetAvailableSkillbookShards(), OfSkillbook)],
        _ => [.. Of(shards.GetAvailableAscensionFoodShards(), OfFood)],
    };

    /// <summary>What the game no longer knows is left out.</summary>
    IEnumerable<ForgeItem> Of(IEnumerable<ShardConfig> pieces, Func<string, ForgeItem?> read) =>
        pieces.Select(piece => read(piece.ItemId)).OfType<ForgeItem>().Select(item => item with
        {
            Owned = shards.GetCurrentAmount(item.Id),
            Required = shards.GetRequiredAmount(item.Id),
            IsNew = gamestate.NotificationCollection.CheckNotification<InGameNotificationDetails>(news => ForgeKind.ItemOf(news) == item.Id),
        });

    ForgeItem? OfRelic(string id) => config.RelicsConfig.GetRelicConfig(id) is not { } relic ? null
        : new(id, texts.GetText(LocalizationHelper.RelicName(relic.Name)),
            $"{Rarity(relic.Rarity, GameItemCategory.RELIC)}, {texts.GetText(LocalizationHelper.RelicRole(relic.Role))}", looks.Of(id), relic.Rarity);

    ForgeItem? OfSkillbook(string id) => config.SkillbooksConfig.GetConfig(id) is not { } book ? null
        : new(id, texts.GetText(LocalizationHelper.SkillbookName(id)), Rarity(book.MaxRarity, GameItemCategory.SKILLBOOK), looks.Of(id), book.MaxRarity);

    ForgeItem? OfFood(string id) => config.ascensionItemsConfig.GetConfigByName(id) is not { } food ? null
        : new(id, texts.GetText(LocalizationHelper.AscensionFoodName(id)), string.Concat(Enumerable.Repeat("<sprite name=\"star\">", food.Ascension)),
            looks.Of(id), CreatureRarity.COMMON);

    string Rarity(CreatureRarity rarity, GameItemCategory thing) => texts.GetText(LocalizationHelper.Rarity(rarity, thing));
}
