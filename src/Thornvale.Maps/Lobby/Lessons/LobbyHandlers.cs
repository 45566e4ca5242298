using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Who leads which lesson in the lobby.</summary>
public sealed class LobbyHandlers(BattleLobbyHandler battle, FeaturesLobbyHandler features, WideLobbyHandler wideLobby, DefaultLobbyHandler others,
    ITutorialManager tutorialManager) : OnboardingHandlers<LobbyScene, IOnboardingHandler<LobbyScene>>(tutorialManager)
{
    protected override IOnboardingHandler<LobbyScene> Choose(IOnboarding onboarding) => onboarding.Name switch
    {
        "battle_1" or "battle_2" or "battle_3" or "battle_4" => battle,
        "lobby_features" => features,
        "wide_lobby" => wideLobby,
        _ => others,
    };
}
