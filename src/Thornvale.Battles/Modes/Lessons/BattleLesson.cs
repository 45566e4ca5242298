using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Modes.Lessons;

/// <summary>A battle that teaches. Before and after it the player can press nothing but the one button that leads on.</summary>
/// <param name="CreateScript">For each try a new one.</param>
/// <param name="Number">As the statistics know it.</param>
public sealed record BattleLesson(int Number, Func<BaseInBattleOnboarding> CreateScript)
{
    /// <summary>What the player's first hero says then, by the key of the text. Sometimes nothing.</summary>
    public string BeforeBattle { get; init; } = "";
    public string AfterVictory { get; init; } = "";

    /// <summary>Before the battle the team stands out, too.</summary>
    public bool ShowsTeam { get; init; }
}
