using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Ui.Panels.DialogPanel.NarratorType;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel.PositionType;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>Leads to one of the first battles: perhaps to a find on the way, then to the battle, then to the button that begins it.</summary>
public sealed class BattleHexMapHandler(LessonRunner runner, ApplicationNavigation navigation, MainLoop loop) : HexMapHandler(runner)
{
    /// <summary>So many seconds the way may take to open.</summary>
    const float Patience = 5;

    /// <param name="Battle">Its place on the map.</param>
    /// <param name="Find">The place before it; empty for none.</param>
    /// <param name="FindStep">What the click on the find is reported as.</param>
    /// <param name="Welcome">Said at the beginning, unless the player is past the find already.</param>
    /// <param name="IsQuiet">Nobody speaks beside the button that begins the battle.</param>
    sealed record Way(string Battle, string Find = "", string FindStep = "", Func<DialogPanel>? Welcome = null, bool IsQuiet = false);

    static readonly Dictionary<string, Way> Ways = new()
    {
        ["battle_1"] = new("silverhorn_1", Welcome: () => new() { Narrator = SELECTED_HERO, Position = TOP, Message = "tutorial.dialogues.hexmap" }),
        ["battle_2"] = new("silverhorn_5_1"),
        ["battle_3"] = new("silverhorn_5_3", "silverhorn_6_2", "HexMapCoin",
            () => new() { Narrator = DEFAULT, Position = TOP, Message = "tutorial.dialogues.hexmap_coin" }),
        ["battle_4"] = new("silverhorn_5_4", "greenhorn_empty_1", "HexMapGems", IsQuiet: true),
    };

    /// <summary>Hears each place that the player clicks.</summary>
    Action<string>? _clicked;

    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, HexScene screen)
    {
        var (way, map) = (Ways[lesson.Name], screen.Map);
        if (IsClosed()) yield return new() { Dark = 0, Do = WaitForWay };
        if (IsClosed()) yield break; // an earlier battle was never won
        try
        {
            var begin = new LessonStep("HexMapMessage");
            if (way.Find.Length > 0 && map.HexMapState!.LastHex != way.Find && map.HexMapState.LastHex != way.Battle)
            {
                yield return LeadTo(way.Find, begin with { Words = way.Welcome?.Invoke() });
                begin = begin with { Name = way.FindStep };
            }
            else if (way.Find.Length == 0) begin = begin with { Words = way.Welcome?.Invoke() };
            yield return LeadTo(way.Battle, begin);
            yield return new("HexMapFightWindow")
            {
                Words = way.IsQuiet ? null : new DialogPanel
                {
                    Narrator = SELECTED_HERO, Position = MIDDLE, Message = "tutorial.dialogues.hexmap_info_battle_2", Offset = 182,
                },
                Light = _ => map.HighlightEngageButton(), Until = LessonStep.PlayerLeaves,
            };
        }
        finally { map.HighlightNone(activeOnboarding: false); }

        LessonStep LeadTo(string place, LessonStep step) => step with
        {
            Dark = way.Find.Length > 0 ? 0 : step.Dark, // so that he sees what he has found
            Light = on => map.HighlightHex(on ? place : ""),
            Until = next => _clicked = next == null ? null : name => { if (name == place) next(); },
        };

        bool IsClosed() => map.HexMapState!.GetStatus(way.Find.Length > 0 ? way.Find : way.Battle) == HexMapState.FieldStatus.HIDDEN;
        async Task WaitForWay()
        {
            for (var waited = 0f; waited < Patience && IsClosed(); waited += .1f) await loop.Delay(.1f, unscaled: true);
        }
    }

    public override void HexClicked(string hexName) => _clicked?.Invoke(hexName);

    public override bool StartBattle(string mapId, Difficulty difficulty, string hexName)
    {
        navigation.StartTutorialHexBattle(new() { HexMapId = mapId, HexTileName = hexName, MapDifficulty = difficulty });
        return true;
    }
}
