using Thornvale.Client.Contracts.Guilds;
using Thornvale.Guilds.War;

namespace Thornvale.Guilds.Tests;

/// <summary>What a player does who has heard of guilds.</summary>
static class GuildSteps
{
    public static void EnterGuilds(this RunningGame game, GuildsScenePanelTab tab = GuildsScenePanelTab.LIST)
    {
        game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            if (!progress.IsUnlocked(ContentType.GUILD)) progress.UnlockedContents.Add(ContentType.GUILD);
            progress.SetTmpProgress(ContentType.GUILD, OnBoardProgress.COMPLETE);
        });
        game.HearNews();
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenGuild(tab));
        game.Until(() => game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.GUILDS });
        game.Run(1);
    }

    /// <summary>Leaves the guild for another feature, and comes back.</summary>
    public static void LookElsewhere(this RunningGame game)
    {
        var (navigation, places) = (game.App.Get<ApplicationNavigation>(), game.App.Get<NavigationManager>());
        Go(() => navigation.OpenStandaloneChat(), ApplicationFeatures.CHAT);
        Go(navigation.GoBack, ApplicationFeatures.GUILDS);

        void Go(Action way, string feature)
        {
            game.Do(way);
            game.Until(() => !places.InTransition && places.CurrentElementName == feature);
            game.Run(1);
        }
    }

    /// <summary>Opens the map of the war, where the phase is announced before anything can be clicked.</summary>
    public static void EnterWar(this RunningGame game)
    {
        game.Do(() => game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.GUILD_WAR).Forget());
        game.Until(() => game.Shown<GuildWarPhaseSplashPanelPresenter>().Any());
        game.Until(() => !game.Shown<GuildWarPhaseSplashPanelPresenter>().Any());
    }

    /// <summary>Clicks one after the other, each as soon as it stands still.</summary>
    public static void Answer(this RunningGame game, params string[] buttons)
    {
        foreach (var words in buttons)
        {
            try { game.Until(() => game.Texts().Contains(words)); }
            catch (TimeoutException e) { throw new TimeoutException($"no '{words}' among: {string.Join("; ", game.Texts())}", e); }
            game.Run(1);
            game.Shown<Text>().First(text => text.PlainValue == words).Object.Scene!.Root.LayoutNow(); // a window as large as its words takes two frames
            game.Click(words);
        }
        game.Run(2);
    }
}
