using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Tells what the chests of wars hold, and how they are earned.</summary>
public sealed class ChestsInfo(WindowStack windowStack, GuildWarPointsService points, ActiveFeaturesService features, LocalizationManager texts,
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
