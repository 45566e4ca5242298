using Thornvale.Arena.Pvp;
using Thornvale.Server.Battles;
using Thornvale.Server.Pvp;

namespace Thornvale.Arena.Tests.Pvp;

/// <summary>What a player does who has reached the arena.</summary>
static class PvpSteps
{
    /// <param name="isNew">He has never been there.</param>
    public static PvpBattleTab EnterArena(this RunningGame game, int tab = 0, bool isNew = false)
    {
        game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            foreach (var content in (ContentType[])[ContentType.PVP_INFO, ContentType.PVP_CRYSTALIUM])
                if (!progress.IsUnlocked(content)) progress.UnlockedContents.Add(content);
            foreach (var lesson in isNew ? [] : (ContentType[])[ContentType.PVP_INFO, ContentType.PVP_TABS]) progress.SetTmpProgress(lesson, OnBoardProgress.COMPLETE);
        });
        game.HearNews();
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenPvP(new() { TabId = tab }));
        game.Until(() => game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.PVP });
        game.Run(1);
        return game.App.Get<PvpBattleTab>();
    }

    /// <summary>The server learns of a fight that the player has won.</summary>
    public static void Beat(this RunningGame game, SimpleOpponentInfo opponent)
    {
        game.OnServer(player =>
        {
            var duel = new Duel { OpponentId = opponent.ProfileInfo.UserId, Gain = opponent.PointsChange, StreakPoints = opponent.WinStreakArenaPoints };
            game.Server.Get<PvpRecords>().Begin(player, duel);
            game.Server.Get<PvpRecords>().Settle(player, duel, isWon: true);
        });
        game.HearNews();
    }
}
