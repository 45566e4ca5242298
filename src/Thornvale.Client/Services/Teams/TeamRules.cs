using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.Teams;

/// <summary>Who may stand in a team.</summary>
public sealed record TeamRules
{
    public int Places { get; init; } = Team.HERO_SLOTS;

    /// <summary>What keeps a hero away, though he is listed.</summary>
    public IReadOnlyList<CapturingFeature> Locks { get; init; } = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL];

    /// <summary>Whether a hero is listed at all.</summary>
    public Func<Creature, bool> Lists { get; init; } = _ => true;
}
