using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Social.Profile;

[GallerySamples]
static class ProfileSamples
{
    public static PlayerProfileInfoPanel ChoosePortrait(PlayerProfileInfoPanel panel, Gamestate gamestate)
    {
        (gamestate.Commander.Nick, gamestate.Commander.AvatarId) = ("Arden", 1);
        foreach (var (index, hero) in ((string[])["brannoc", "nyx", "oldwick", "sylvenna", "rook"]).Index())
            gamestate.SpecialItems.ProfileAvatars.SetItem(index + 1, new() { Id = index + 1, AvatarName = hero, Type = ProfileAvatarType.FROM_CREATURE });
        panel.Selected();
        panel.OpenSelectAvatarGroup();
        return panel;
    }

    public static AccountPanel Account(AccountPanel panel) => panel;

    public static Client.App.LoginWindow SignInAtStart(Client.Ui.Framework.WindowStack windows, Client.App.AccountHelper accounts) => new(windows, accounts, startGame: true);

    public static CommunityPanel Community(CommunityPanel panel, Client.App.ClientOptions options)
    {
        foreach (var place in (string[])["discord", "fandom"]) options.Places.TryAdd(place, "https://localhost");
        return panel;
    }

    public static GameSettingsPanel Settings(GameSettingsPanel panel, Gamestate gamestate)
    {
        gamestate.ActiveFeatures = [Core.Shared.Features.BLOCK_CHAT_USER];
        return panel;
    }

    public static BlockedChatUsersWindow BlockedUsers(BlockedChatUsersWindow window, Gamestate gamestate)
    {
        gamestate.BlockedUsers = [7, 30];
        return window;
    }

    /// <summary>One has gone half of the way, and not all of his prizes are taken.</summary>
    public static Referrals.ReferralsPanel Friends(Referrals.ReferralsPanel panel, Gamestate gamestate, GameConfig config)
    {
        gamestate.Referrals.ReferralSlots =
        [
            new()
            {
                IsEmpty = false, ReferralId = 7, MaxLevelReached = 16, ClaimedRewards = [config.ReferralsRewardsConfig.InvitingRewards[0].Id],
                ProfileInfo = new() { UserId = 7, Username = "Mirel", Level = 16, Avatar = new() { AvatarName = "sylvenna", BackgroundName = "profile_avatar_green_background" } },
            },
            new(), new(),
        ];
        return panel;
    }

    public static Client.Services.Referrals.ReferralsInviteWindow InviteFriends(Client.Services.Referrals.ReferralsInviteWindow window) => window;
}
