using Thornvale.Server.Lessons;

namespace Thornvale.Server.Routes.Players;

/// <summary>How far a part of the game has been explained to the player.</summary>
sealed class ContentTutorialShown : Route<ContentTutorialShownRequest>
{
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
    protected override void Handle(PlayerRequest player, HexTutorialShownRequest request)
    {
        if (!player.Config.HexMapsConfig.HexMaps.Exists(map => map.GetHexTileConfig(request.HexId) != null))
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such place.");
        if (!player.State.OnBoardProgress.HexesTutorialShown.Contains(request.HexId))
            player.Change(s => s.OnBoardProgress).HexesTutorialShown.Add(request.HexId);
    }
}

/// <summary>The first of the lessons that wait is over, or could not be given.</summary>
sealed class FinishScheduledOnboarding(FirstHour lessons) : Route<FinishScheduledOnboardingMessage.Request, FinishScheduledOnboardingMessage.Response>
{
    protected override FinishScheduledOnboardingMessage.Response? Handle(PlayerRequest player, FinishScheduledOnboardingMessage.Request request) =>
        player.State.ScheduledOnboarding is [var lesson, ..]
        && (request.Lesson.Length == 0 || request.Lesson == lesson) && (request.Skipped || FirstHour.EndsByItself(lesson))
            ? new() { Rewards = lessons.GoOn(player) } : null;
}

/// <summary>The player has chosen his first hero.</summary>
sealed class SelectStartingHero(FirstHour lessons) : Route<SelectStartingHeroMessage.Request>
{
    protected override void Handle(PlayerRequest player, SelectStartingHeroMessage.Request request)
    {
        if (!FirstHour.IsAt(player, "select_hero")) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have chosen your first hero.");
        var heroes = player.Config.OnboardingConfig.SelectHero;
        if (request.SelectedHero != heroes.Red && request.SelectedHero != heroes.Green && request.SelectedHero != heroes.Blue)
            throw new RequestRefused(ServerError.BAD_REQUEST, "This hero waits somewhere else.");
        lessons.Choose(player, request.SelectedHero);
    }
}

/// <summary>The battle with which all begins is over.</summary>
sealed class FinishTutorialBattle(FirstHour lessons) : Route<FinishTutorialBattleMessage.Request>
{
    protected override void Handle(PlayerRequest player, FinishTutorialBattleMessage.Request request)
    {
        if (FirstHour.IsAt(player, "battle_tutorial")) lessons.GoOn(player);
    }
}

/// <summary>The player begins his first battle. Nothing is kept of it, so he may begin it again.</summary>
sealed class StartTutorialBattle(GameWorld world) : Route<StartTutorialBattleMessage.Request, StartTutorialBattleMessage.Response>
{
    protected override StartTutorialBattleMessage.Response Handle(PlayerRequest player, StartTutorialBattleMessage.Request request) =>
        world.FirstBattle.Build(world.Config, world.Creatures);
}
