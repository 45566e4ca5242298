using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Missions;

/// <summary>The way to the missions. Whoever is there needs no banners about them.</summary>
public sealed class MissionsScene(MissionsPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, NotificationSideBar sideBar,
    FirstVisit firstVisit) : NavigationElementBase
{
    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        panel.SetMissions(GroupOf(parameters));
        sideBar.Block(this);
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.MISSIONS, showTopBar: false, isPlusVisible: true,
            CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY);
        await firstVisit.Greet(ContentType.QUEST, DialogPanel.NarratorType.WANDA, "tutorial.dialogues.quest");
    }

    public override Task Restart(object? parameters)
    {
        if (parameters is MissionsParameters) panel.ChangeMissionsList(GroupOf(parameters));
        return Task.CompletedTask;
    }

    public override Task TearDown()
    {
        sideBar.Unblock(this);
        return Task.CompletedTask;
    }

    static MissionsGroupType GroupOf(object? parameters) => (parameters as MissionsParameters)?.OpenOnTab switch
    {
        MissionsParameters.Tab.WEEKLY => MissionsGroupType.WEEKLY,
        MissionsParameters.Tab.MONTHLY => MissionsGroupType.MONTHLY,
        _ => MissionsGroupType.DAILY,
    };
}
