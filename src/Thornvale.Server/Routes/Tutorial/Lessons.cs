using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Tutorial;

/// <summary>How far a part of the game has been explained to the player.</summary>
sealed class ContentTutorialShown : Route<ContentTutorialShownRequest>
{
    public override string Name => "tutorial/contentAction";

    protected override void Handle(PlayerRequest player, ContentTutorialShownRequest request)
    {
        if (!Enum.IsDefined(request.ContentType) || request.Stage is < 0 or > OnBoardProgress.COMPLETE)
            throw new RequestRefused(ServerError.BAD_REQUEST, "There is no such lesson.");
        if (player.State.OnBoardProgress.GetProgress(request.ContentType) < request.Stage)
            player.Change(s => s.OnBoardProgress).ContentTutorialProgress[request.ContentType] = request.Stage;
    }
}

/// <summary>A place on a map has been explained.</summary>
sealed class HexTutorialShown : Route<HexTutorialShownRequest>
{
    public override string Name => "tutorial/hexAction";

    protected override void Handle(PlayerRequest player, HexTutorialShownRequest request)
    {
        if (!player.Config.HexMapsConfig.HexMaps.Exists(map => map.GetHexTileConfig(request.HexId) != null))
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such place.");
        if (!player.State.OnBoardProgress.HexesTutorialShown.Contains(request.HexId))
            player.Change(s => s.OnBoardProgress).HexesTutorialShown.Add(request.HexId);
    }
}

/// <summary>The first of the lessons that wait is over.</summary>
sealed class FinishScheduledOnboarding : Route<FinishScheduledOnboardingMessage.Request>
{
    public override string Name => "tutorial/FinishScheduledOnboarding";

    protected override void Handle(PlayerRequest player, FinishScheduledOnboardingMessage.Request request)
    {
        if (player.State.ScheduledOnboarding.Length == 0) return;
        player.State.ScheduledOnboarding = player.State.ScheduledOnboarding[1..];
        player.Change(nameof(Gamestate.ScheduledOnboarding));
    }
}
