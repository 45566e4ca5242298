namespace Thornvale.Guilds.War;

public sealed class ChestsInfoWindowPresenter : WindowPresenter<ChestsInfoWindow>
{
    static readonly GuildWarLeague[] Leagues = [.. Enum.GetValues<GuildWarLeague>().Where(league => league != GuildWarLeague.UNDEFINED)];

    [SceneField] TabBarButton _guild = null!, _own = null!, _win = null!, _loss = null!;
    [SceneField] DropdownPresenter _league = null!;
    [SceneField] SceneObject _outcome = null!, _loading = null!;
    [SceneField] List<ChestContents> _chests = null!;
    [SceneField] SignButton _rules = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        _league.Setup("", [.. Leagues.Select(league => new DropdownChoice(WarLeague.NameIds(league.ToString()), () => Model.SetLeague(league)))]);
        DisposeOnUnbind(_guild.Subscribe(() => Model.ShowTab(ChestsInfoWindow.Tab.GUILD)));
        DisposeOnUnbind(_own.Subscribe(() => Model.ShowTab(ChestsInfoWindow.Tab.INDIVIDUAL)));
        DisposeOnUnbind(_win.Subscribe(() => Model.SetOutcome(isWon: true)));
        DisposeOnUnbind(_loss.Subscribe(() => Model.SetOutcome(isWon: false)));
        DisposeOnUnbind(_rules.Subscribe(Model.OpenRules));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var isGuild = Model.ActiveTab == ChestsInfoWindow.Tab.GUILD;
        (_guild.Selected, _own.Selected, _win.Selected, _loss.Selected) = (isGuild, !isGuild, Model.IsWon, !Model.IsWon);
        _outcome.SetActive(isGuild);
        _league.SetHeadElement(Array.IndexOf(Leagues, Model.SelectedLeague));
        _loading.SetActive(Model.IsLoading);
        foreach (var (index, chest) in _chests.Index())
        {
            var contents = Model.Chests.ElementAtOrDefault(index);
            chest.Object.SetActive(contents != null);
            if (contents == null) continue;
            if (isGuild) chest.Setup(GuildWarSingleReward.GetPicture(index == 1, isOpen: false, !Model.IsWon),
                index == 1 ? "guild_war.chest.treasure" : "guild_war.chest.common", contents, Model.OnRewardSelected);
            else chest.Setup("item_war_chest_own_icon", "guild_war.individual_chest_reward.label", contents, Model.OnRewardSelected);
        }
    }
}
