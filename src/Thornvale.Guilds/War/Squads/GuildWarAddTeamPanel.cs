using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Guilds.War;

/// <summary>The player's own squads, one at each place. Each change is stored at once, as soon as the squad is complete.</summary>
public sealed class GuildWarAddTeamPanel(GuildWarService war, GuildWarCastleService castle, GuildWarsFeature feature,
    GuildWarCastlePanel castlePanel, WarSquads squads, HeroCollectionService heroes, DragonsService dragons, NameValidationService names,
    WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts, BattleInput input,
    Func<ITeamOwner, TeamEditing> edit)
    : SelectableModelBase, IWarPanel, ITeamOwner, IChanges
{
    const int LongestName = 12;

    Team? _draft;
    /// <summary>What the player calls a squad that isn't stored yet.</summary>
    string _name = "";

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.ADD_TEAM;
    public int Place { get; private set; }
    public int Places => war.GetMaxPlayerSquads();

    /// <summary>The stored squad at the place, if there is one.</summary>
    public WarSquad? Squad => At(Place);
    public string Name => Squad?.Name ?? (_name.Length > 0 ? _name : texts.GetText("guild_war.team.default_name", Place + 1));
    public bool CanEdit => Squad is { } squad ? castle.CanEditTeam(squad.Id) : castle.CanAddTeam();
    public bool CanDelete => Squad is { } squad && castle.CanDeleteTeam(squad.Id);
    public bool CanTest => squads.CanTest(Squad);
    public string Background => castle.GetCastleBackground();

    public Team Team => _draft ?? Read();
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(Team.Heroes, heroes.GetCreature);
    public DragonData Dragon => dragons.GetOwnedDragon(Team.DragonId);
    public int Power => Heroes.Sum(hero => hero?.Power ?? 0);
    public CreatureRarity Rarity => Heroes.Max(hero => hero?.Rarity ?? CreatureRarity.COMMON);
    public object? Opponents => field ??= new SquadNote(this);
    public bool HasNumber => false; // the note has its name

    public TeamRules Rules => new()
    {
        Places = war.GetMaxHeroesInTeam(), MustBeFull = true, CountsRarity = true,
        Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL, CapturingFeature.GUILD_WAR_TEAM, CapturingFeature.HERO_DUPLICATE],
        Permits = (hero, reason) => reason == CapturingFeature.GUILD_WAR_TEAM && Squad?.Team.Heroes.Exists(own => own?.Id == hero.Id) == true,
    };

    TeamEditing Editing => field ??= edit(this);

    /// <param name="parameters">The place. From one to the next the panel stays where it is.</param>
    public void Setup(object? parameters)
    {
        var place = parameters as int? ?? Math.Max(0, war.GetNextFreeIndex(war.CurrentUserId));
        if (place != Place) (_draft, _name) = (null, "");
        Place = place;
        OnChange?.Invoke();
    }

    public override void Selected()
    {
        DisposeOnDeselect(war.SubscribeForChanges(() => OnChange?.Invoke()));
        OnChange?.Invoke();
    }

    public WarSquad? At(int place) => war.GetTeamsForUser(war.CurrentUserId).FirstOrDefault(team => team.Value.Index == place) is { Key: { } id }
        ? squads.Read(id, place + 1) : null;

    public Task SelectPlace(int place) => feature.Show(new(Panel, place));

    Team Read()
    {
        var team = Team.Empty(war.GetMaxHeroesInTeam(), nameof(BattleType.GUILD_WAR), dragons.DefaultOwnedDragon().DragonId);
        team.IndexPerType = Place;
        if (Squad?.Team is not { } stored) return team;
        (team.Heroes, team.LeaderSlot, team.Power) = ([.. stored.Heroes.Select(hero => hero?.Id ?? -1)], stored.LeaderIndex, stored.Power);
        if (stored.Dragon is { } dragon) team.DragonId = dragons.GetOwnedDragon(dragon.DragonConfigId).DragonId;
        return team;
    }

    public Task ShowHeroesSelector(int place = -1) => Open(Editing.EditHeroes(place));
    public Task ShowDragonSelector() => Open(Editing.EditDragon());
    public Task ShowHero(Creature hero) => input.ShowHero(hero, CreatureWindowLocation.GUILD_WAR_EDIT_TEAM);
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : input.ShowDragon(Dragon);

    Task Open(TeamEditPanel editor) => CanEdit ? feature.Open(Panel, Place, editor) : WarnBlocked();

    Task WarnBlocked()
    {
        Tell("guild_war.add_team.edit_blocked.toast");
        return Task.CompletedTask;
    }

    /// <summary>A new squad waits for its heroes.</summary>
    public async Task<Result> Save(Team team)
    {
        var isComplete = team.Heroes.All(id => heroes.GetCreature(id) != null);
        _draft = isComplete ? null : team;
        return isComplete ? await Store(team, Name) : Result.Ok;
    }

    async Task<Result> Store(Team team, string name)
    {
        var before = Squad;
        var power = team.Heroes.Sum(id => heroes.GetCreature(id)?.Power ?? 0);
        var saved = await war.SetTeam(team.Heroes, team.DragonId, Place, before?.Id ?? "", name, team.LeaderSlot, power);
        if (!saved.Success) return saved;
        _name = "";
        if (Squad is { } squad) squads.Report(WhatChanged(before, squad), squad);
        Tell("guild_war.castle.team_saved_toast", Text.Escape(Name));
        return saved;
    }

    static string WhatChanged(WarSquad? before, WarSquad now) =>
        before == null ? GuildWarEvents.TeamAction.ADD
        : before.Name != now.Name ? GuildWarEvents.TeamAction.EDIT_NAME
        : before.Dragon.DragonConfigId != now.Dragon.DragonConfigId ? GuildWarEvents.TeamAction.EDIT_DRAGON
        : GuildWarEvents.TeamAction.EDIT_HEROES;

    /// <summary>Without a name it has its number.</summary>
    public Task Rename() => !CanEdit ? WarnBlocked() : new InputFieldWindow(windowStack, toasts, Name)
    {
        HeaderIds = "guild_war.add_team.change_team_window.title",
        DescriptionIds = "guild_war.add_team.change_team_window.description", DescriptionIdsParams = ["0"],
        MaxCharactersLimit = LongestName, Check = name => names.GuildWarValidateName(name), Save = Rename,
    }.Ask();

    async Task<Result> Rename(string name)
    {
        if (Squad == null) _name = name;
        else if (await Store(Team, name) is { Success: false } refused) return refused;
        OnChange?.Invoke();
        return Result.Ok;
    }

    public Task<Result> Delete() => Squad is { } squad ? castlePanel.Remove(squad) : Task.FromResult(Result.Ok);

    public void Test() => squads.Test(Squad!);

    void Tell(string toast, params string[] parameters) => toasts.Show(new Toast { Description = toast, DescriptionParameters = parameters });
}
