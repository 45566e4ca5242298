using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Sparring;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>The player puts a team together and posts it in the chat, for others to fight.</summary>
public sealed class SetSparringTeamFeature(SparringService sparring, ChatService chat, DragonsService dragons, Gamestate gamestate, OwnProfile player,
    Func<ITeamOwner, TeamEditing> edit, RootSceneHelper rootSceneHelper, BackButtonManager backButton, ApplicationNavigation navigation,
    WindowNotificationsManager news, AnalyticsManager analytics) : NavigationElementBase, ITeamOwner
{
    SetSparringTeamFeatureParameters _target = new();

    public Team Team { get; private set; } = new();
    public TeamRules Rules { get; } = new();
    public object? Opponents { get; } = new OpponentsNote("sparring_icon", "team.sparring.opponents");
    public TeamEditing Editing => field ??= edit(this);

    public override Task StartUp(object? parameters) => Show(parameters);
    public override Task Restart(object? parameters) => Show(parameters);

    /// <summary>Whoever comes back from somewhere else finds his team as he has left it.</summary>
    Task Show(object? parameters)
    {
        news.AllowedNotification = [];
        if (parameters is SetSparringTeamFeatureParameters target && !ReferenceEquals(target, _target))
            (_target, Team) = (target, Team.Empty(Team.HERO_SLOTS, "", dragons.DefaultOwnedDragon().DragonId));
        return rootSceneHelper.SetupFullScreen(parameters as TeamEditPanel ?? (object)new SetSparringTeamInfoPanel(this, player), isPlusVisible: true);
    }

    public bool CanTeamBeSet => !Team.IsEmpty() && Team.DragonId > 0;

    public Task EditHeroes(int place) => Open(Editing.EditHeroes(place));
    public Task EditDragon() => Open(Editing.EditDragon());

    Task Open(TeamEditPanel editor)
    {
        backButton.PushActiveFeature(editor, Show);
        return Show(editor);
    }

    Task<Result> ITeamOwner.Save(Team team)
    {
        Team = team;
        return Task.FromResult(Result.Ok);
    }

    public void GoBack() => navigation.GoBack();

    /// <summary>Leads back to the chat, where the team stands then. A refused one stays here.</summary>
    public Task<Result> Send() => navigation.GoBackAfter(Post);

    async Task<Result> Post()
    {
        var (type, language, channel) = (_target.ChannelType, _target.Language, _target.Channel);
        var posted = await sparring.SendTeamToChat(Team, type, language, channel);
        if (!posted.Success) return posted;
        analytics.Send(analytics.SparringEvents.SparringTeamAddEvent(posted.Data!,
            HeroTeamInfoHelper.GetCreaturesLevelMapWithUniqueId(gamestate.HeroCollection.GetCreaturesWithIds(Team.Heroes)),
            dragons.GetOwnedDragon(Team.DragonId), chat.GetChatId(type, language, channel)));
        return posted;
    }
}
