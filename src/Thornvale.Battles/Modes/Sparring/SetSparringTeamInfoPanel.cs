using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Sparring;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>The player puts a team together and posts it in the chat, for others to fight.</summary>
public sealed class SetSparringTeamInfoPanel(SetSparringTeamFeatureParameters target, SetSparringTeamFeature feature, SparringService sparring, ChatService chat,
    DragonsService dragons, Gamestate gamestate, OwnProfile player, BattleInput input, Func<ITeamOwner, TeamEditing> edit, ApplicationNavigation navigation,
    AnalyticsManager analytics) : SelectableModelBase, ITeamOwner
{
    TeamEditing Editing => field ??= edit(this);

    public WebContent WebContent { get; } = input.CreateHelp(WebViewHelpContent.SPARRING);
    public ProfileInfo Player => player.Get();
    public Team Team { get; private set; } = Team.Empty(Team.HERO_SLOTS, "", dragons.DefaultOwnedDragon().DragonId);
    public TeamRules Rules { get; } = new();
    public object? Opponents { get; } = new OpponentsNote("sparring_icon", "team.sparring.opponents");
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(Team.Heroes, Editing.Heroes.GetCreature);
    public DragonData Dragon => dragons.GetOwnedDragon(Team.DragonId);
    public int TeamPower => Heroes.Sum(hero => hero?.Power ?? 0);
    public bool CanSetTeam => !Team.IsEmpty() && Team.DragonId > 0;

    public Task EditHeroes(int place) => feature.OpenEditor(this, Editing.EditHeroes(place));
    public Task EditDragon() => feature.OpenEditor(this, Editing.EditDragon());
    public Task ShowHero(Creature hero) => input.ShowHero(hero, BattleInput.PREPARE);
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : input.ShowDragon(Dragon);
    public void Back() => navigation.GoBack();

    public Task<Result> Save(Team team)
    {
        Team = team;
        return Task.FromResult(Result.Ok);
    }

    /// <summary>Leads back to the chat, where the team stands then. A refused one stays here.</summary>
    public Task<Result> SetTeam() => navigation.GoBackAfter(Post);

    async Task<Result> Post()
    {
        var (type, language, channel) = (target.ChannelType, target.Language, target.Channel);
        var posted = await sparring.SendTeamToChat(Team, type, language, channel);
        if (!posted.Success) return posted;
        analytics.Send(analytics.SparringEvents.SparringTeamAddEvent(posted.Data!,
            HeroTeamInfoHelper.GetCreaturesLevelMapWithUniqueId(gamestate.HeroCollection.GetCreaturesWithIds(Team.Heroes)), Dragon,
            chat.GetChatId(type, language, channel)));
        return posted;
    }
}
