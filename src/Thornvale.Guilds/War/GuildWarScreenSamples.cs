using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Guilds.War;

/// <summary>The windows of the war, and its end.</summary>
[GallerySamples]
static class GuildWarScreenSamples
{
    public static SetFieldAimWindow FieldAim(WindowStack windowStack) => new(windowStack, FieldAimType.ATTACK_FIRST);
    public static RewardsInfoWindow RewardsInfo(WindowStack windowStack) => new(windowStack);
    public static GenericContentWindow IndividualChest(WindowStack windowStack) => new(windowStack)
    {
        Title = "guild_war.individual_chest_reward.label", Message = "guild_war.individual_rewards.description", Option2 = ButtonConfigHelper.Ok("window.button.ok"),
        Content = new IndividualChest([new() { Name = "coin", Amount = 800 }, new() { Name = "apple", Amount = 2 }], [new() { Name = "gold", Amount = 20 }]),
    };
    public static DonateWindow Donation(DonateWindow window) => window;
    public static HandicapInfoWindow Handicap(WindowStack windowStack) => new(windowStack, 2);
    public static TrapSelectorWindow Traps(WindowStack windowStack, ToastManager2 toasts, GuildWarService war) =>
        new(windowStack, toasts, war, new("", 1, new(), null, default) { Field = new("Gate", false) });

    public static ClaimChestRewardWindow WarChest(WindowStack windowStack) => new(windowStack)
    {
        Title = "guild_war.chest.treasure", GetPrizes = ClaimChestRewardWindow.Given(
        [
            new() { Name = "mimic", Amount = 1 }, new() { Name = "war-recruit_avatar", Amount = 1 },
            new DefenseBackgroundRewardItem { Name = "arena_background", Amount = 1, Background = "victory_camp" },
            new ShardReward { Name = "shard", RelatedGameItem = "flag", Amount = 8 }, new() { Name = "coin", Amount = 2_300 }, new() { Name = "gold", Amount = 9 },
        ]),
    };

    public static GuildWarFinishPanel WarFinish(WarMemberWindows members) => Finish(members, BattleStatus.WON);
    public static GuildWarFinishPanel WarLost(WarMemberWindows members) => Finish(members, BattleStatus.LOSS);

    static GuildWarFinishPanel Finish(WarMemberWindows members, BattleStatus status)
    {
        static GuildWarUserWithPoints Player(string name) => new(new() { Username = name, Level = 20, Avatar = new() { AvatarName = "brannoc" } }, 60, 20);
        return new(new()
        {
            Status = status, UserGuildId = "7", CommonChestAmount = 5, TreasureChestAmount = 1,
            LeagueScores = new() { ScoreChange = status == BattleStatus.WON ? 60 : -20, CurrentPoints = 1_220, RankingPlace = 12, League = "SILVER" },
            GuildsResults = new()
            {
                ["7"] = new() { Name = "The Late Risers", Banner = "slavic_banner", Points = 1_310 },
                ["8"] = new() { Name = "Iron Aunts", Banner = "imperium_banner", Points = 1_030 },
            },
            UserPoints = 54, Mvp = Player("Mirel"), Svp = Player("Quince"),
        }, "", Array.ConvertAll(["brannoc", "sylvenna", "oldwick", "nyx"], hero => new Creature { AppearanceId = hero }), members);
    }
}
