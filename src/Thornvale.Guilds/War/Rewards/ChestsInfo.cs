using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Tells what the chests of wars hold, and how they are earned.</summary>
public sealed class ChestsInfo(WindowStack windowStack, GuildWarService war, GuildWarPointsService points, ActiveFeaturesService features, LocalizationManager texts,
    Func<ChestsInfoWindow> createWindow)
{
    public bool IsAvailable => features.IsFeatureActive(Features.NEW_WAR_REWARDS_INFO_WINDOWS);

    public async Task Open(ChestsInfoWindow.Tab tab)
    {
        if (!IsAvailable) return;
        var window = createWindow();
        window.ActiveTab = tab;
        await windowStack.Push(window);
    }

    /// <summary>What the player's own chests hold: in all leagues, or in his guild's while leagues have no chests of their own.</summary>
    public async Task<Result> ShowOwnChest()
    {
        if (features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM))
        {
            await Open(ChestsInfoWindow.Tab.INDIVIDUAL);
            return Result.Ok;
        }
        var chest = await war.GetPotentialIndividualChestRewards();
        if (!chest.Success) return chest;
        await windowStack.Push(new GenericContentWindow(windowStack)
        {
            Title = "guild_war.individual_chest_reward.label", Message = "guild_war.individual_rewards.description",
            Content = new IndividualChest(chest.Data!.GrantedRewards, chest.Data.RandomRewards), Option2 = ButtonConfigHelper.Ok("window.button.ok"),
        });
        return Result.Ok;
    }

    public Task ShowRules(ChestsInfoWindow.Tab tab) => tab == ChestsInfoWindow.Tab.GUILD
        ? WindowsHelper.PushInfoWindow(windowStack, "guild_war.guild_rewards.label", "guild_war.guild_rewards.rules")
        : ShowOwnRules();

    public Task ShowOwnRules()
    {
        var rules = points.GetIndividualChestPoints();
        DetailValue Rule(string deed, int limit, params int[] brings) => new($"guild_war.rules.{deed}",
            texts.GetText("guild_war.rules.brings", string.Join(" / ", brings.Select(value => texts.FormatAsNumber(value))), texts.FormatAsNumber(limit)));
        return windowStack.Push(new GenericContentWindow(windowStack)
        {
            Title = "guild_war.individual_rewards.title", Option2 = ButtonConfigHelper.Ok("window.button.ok"),
            Content = new DetailCard("guild_war.individual_chest_reward.label")
            {
                Look = new("item_war_chest_own_icon"), Description = texts.GetText("guild_war.rules.total", texts.FormatAsNumber(rules.TotalLimit)),
                Values =
                [
                    Rule("attack", rules.Offense.Limit, rules.Offense.Win, rules.Offense.Loss), Rule("defence", rules.Defense.Limit, rules.Defense.Win, rules.Defense.Loss),
                    Rule("coins", rules.BankDonation.Limit, rules.BankDonation.PointsPerHundredCoins),
                    Rule("victory", rules.WarVictory.Limit, rules.WarVictory.WithTreasury, rules.WarVictory.WithoutTreasury),
                ],
            },
        });
    }
}
