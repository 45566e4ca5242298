using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>The team that the player is about to post.</summary>
public sealed class SetSparringTeamInfoPanel(SetSparringTeamFeature feature, OwnProfile player) : SelectableModelBase
{
    TeamEditing Editing => feature.Editing;

    public WebContent WebContent { get; } = feature.Editing.Input.CreateHelp(WebViewHelpContent.SPARRING);
    public ProfileInfo Player => player.Get();
    public Team Team => feature.Team;
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(Team.Heroes, Editing.Heroes.GetCreature);
    public DragonData Dragon => Editing.Dragons.GetOwnedDragon(Team.DragonId);
    public int TeamPower => Heroes.Sum(hero => hero?.Power ?? 0);
    public bool CanSetTeam => feature.CanTeamBeSet;

    public Task<Result> SetTeam() => feature.Send();
    public Task EditHeroes(int place) => feature.EditHeroes(place);
    public Task EditDragon() => feature.EditDragon();
    public Task ShowHero(Creature hero) => Editing.Input.ShowHero(hero, BattleInput.PREPARE);
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : Editing.Input.ShowDragon(Dragon);
    public void Back() => feature.GoBack();
}
