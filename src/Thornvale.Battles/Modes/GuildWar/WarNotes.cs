using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>What else counts in a war: the trap under the squad, how tired it is, and how many fresh heroes and machines the player has.</summary>
/// <param name="Weariness">The ability that it has for being attacked again and again; empty when it is fresh.</param>
public sealed record WarSquadNotes(string TrapId, string Weariness, int FreshHeroes, int MostHeroes)
{
    /// <summary>How often it was attacked.</summary>
    public int UseCount { get; init; }
    public TeamBattleData Record { get; init; }

    /// <summary>The part of his health that each of its heroes has left.</summary>
    public IReadOnlyList<float> Health { get; init; } = [];

    /// <summary>Those that the player may still take along.</summary>
    public int Machines { get; init; }

    public string DescribeRecord(LocalizationManager texts) => texts.GetText(Record.WinStreak > 1 ? "team.war.record_streak" : "team.war.record",
        texts.FormatAsNumber(Record.WonFights), texts.FormatAsNumber(Record.LostFights), texts.FormatAsNumber(Record.WinStreak));
}

/// <summary>What the player still has for this war.</summary>
public sealed class WarNotes : Component
{
    [SceneField] Text _fresh = null!, _machines = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(WarSquadNotes notes)
    {
        _fresh.Value = _texts.FormatAsScope(notes.FreshHeroes, notes.MostHeroes);
        _machines.Value = _texts.FormatAsNumber(notes.Machines);
    }
}
