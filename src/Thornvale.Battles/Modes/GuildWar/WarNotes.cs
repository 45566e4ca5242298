using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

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

/// <summary>A tap on the trap or the squad's state explains it.</summary>
public sealed class WarNotes : Component
{
    [SceneField] Text _fresh = null!, _machines = null!;
    [SceneField] Button _trap = null!, _weary = null!;
    [SceneField] ItemIcon _trapIcon = null!;
    [SceneField] LocalizableText _trapName = null!, _wearyName = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ToastManager2 _toasts = null!;
    WarSquadNotes? _notes;

    protected override void Awake()
    {
        _trap.Clicked += () => Explain(_notes!.TrapId);
        _weary.Clicked += () => Explain(_notes!.Weariness);
    }

    void Explain(string id) => _toasts.Show(new Toast { Description = LocalizationHelper.GetTrapDescription(id) });

    public void Setup(WarSquadNotes notes)
    {
        _notes = notes;
        _fresh.Value = _texts.FormatAsScope(notes.FreshHeroes, notes.MostHeroes);
        _machines.Value = _texts.FormatAsNumber(notes.Machines);
        Show(_trap, _trapName, notes.TrapId);
        Show(_weary, _wearyName, notes.Weariness);
        if (notes.TrapId != "") _trapIcon.Setup(new GameItem { Name = notes.TrapId });
    }

    static void Show(Button button, LocalizableText name, string id)
    {
        button.Object.SetActive(id != "");
        if (id != "") name.IDS = LocalizationHelper.GetTrapName(id);
    }
}
