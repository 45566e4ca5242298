using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>The way to a team that the player posts in the chat. Whoever comes back from somewhere else finds it as he has left it.</summary>
public sealed class SetSparringTeamFeature(Func<SetSparringTeamFeatureParameters, SetSparringTeamInfoPanel> panels, RootSceneHelper rootSceneHelper,
    BackButtonManager backButton) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => Show(parameters);
    public override Task Restart(object? parameters) => Show(parameters);

    /// <param name="parameters">Where a new team shall stand, or else one that the player has begun, or its editor.</param>
    Task Show(object? parameters)
    {
        return rootSceneHelper.SetupFullScreen(parameters is SetSparringTeamFeatureParameters target ? panels(target) : parameters!, isPlusVisible: true);
    }

    /// <summary>It covers the team until the player goes back.</summary>
    public Task OpenEditor(SetSparringTeamInfoPanel team, TeamEditPanel editor)
    {
        backButton.SetActiveFeature(ApplicationFeatures.SET_SPARRING_TEAM, team);
        return backButton.GoOn(editor, Show);
    }
}
