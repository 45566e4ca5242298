using Thornvale.Client.Services.Quests;
using Thornvale.Social.PathOfDestiny;

namespace Thornvale.Social.Tests;

/// <summary>A player goes up the mountain, with the real server.</summary>
public sealed class PathTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    QuestsCollection Steps => _game.App.Get<Gamestate>().PathOfDestiny.Quests!;

    void ChangeSteps(Action<QuestsCollection> change) => _game.OnServer(player =>
    {
        change(player.Change(s => s.PathOfDestiny).Quests!);
        player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
    });

    void Finish(string step)
    {
        ChangeSteps(steps => steps.GetItem(step)!.Counter = 1000);
        _game.Until(() => Steps.GetItem(step)!.Counter == 1000);
    }

    [Fact]
    public void The_player_takes_a_prize_and_the_next_step_opens()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPod());
        _game.Until(() => _game.Texts().Contains("Path of Destiny: 0 of 100"));
        Finish("path_1");
        _game.Until(() => _game.Texts().Contains("Take"));
        _game.Run(.5);
        _game.Click("Take");
        _game.Until(() => _game.Texts().Contains("Path of Destiny: 1 of 100"));
        Assert.False(Steps.GetItem("path_2")!.Locked);
        _game.Click("Go"); // the second half of a double click, to where the next step comes
        _game.Run(3);
        Assert.Equal(ApplicationFeatures.PATH_OF_DESTINY, _game.App.Get<NavigationManager>().CurrentElementName);

        // beside the lobby it goes on
        var icon = _game.App.Get<PodIcon>();
        Assert.False(icon.CanClaim);
        Finish("path_2");
        Assert.True(icon.CanClaim);
        _game.Game.Loop.Run(() => _game.App.Get<ApplicationNavigation>().OpenLobbyAsync());
        _game.Until(() => _game.Texts().Contains("Done! Take your prize."));
        _game.Click("Done! Take your prize.");
        _game.Until(() => _game.Texts().Contains("Open the chest for 7 stars in Fernmarch"));

        // the second half of a double click doesn't lead away
        _game.Click("Open the chest for 7 stars in Fernmarch");
        _game.Run(2);
        Assert.Equal(ApplicationFeatures.LOBBY, _game.App.Get<BackButtonManager>().GetActiveFeature());
        _game.Click("Open the chest for 7 stars in Fernmarch");
        _game.Until(() => _game.App.Get<BackButtonManager>().GetActiveFeature() == ApplicationFeatures.HEX_MAP);
    }

    [Fact]
    public void Who_has_come_to_the_top_leaves_when_he_has_closed_his_window()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPod());
        _game.Until(() => _game.Texts().Contains("Path of Destiny: 0 of 100"));
        _game.Run(1);
        _game.Do(() => _game.App.Get<PodPanel>().OpenMainRewardPopup().Forget());
        ChangeSteps(steps => steps.AllItems.ToList().ForEach(step => step.Claimed = true));
        _game.Until(() => Steps.GetItem("path_100")!.Claimed);
        _game.HearNews();
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
        _game.Do(() => _game.Windows.Clear().Forget());
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void The_list_shows_the_steps_around_the_player()
    {
        ChangeSteps(steps => steps.AllItems.Take(15).ToList().ForEach(step => step.Claimed = true));
        _game.Until(() => Steps.GetItem("path_15")!.Claimed);
        var list = _game.App.Get<PodQuestList>();
        list.Update();
        Assert.Equal(("7", "26", 9), (list.Items[0].QuestIndex, list.Items[^1].QuestIndex, list.CurrentPodIndexInList));
    }
}
