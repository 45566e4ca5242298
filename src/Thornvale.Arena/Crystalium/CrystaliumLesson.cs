using Thornvale.Arena.Lessons;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Contracts.Arena.PvpCrystaliumTabTutorialState;

namespace Thornvale.Arena.Crystalium;

/// <summary>Shows what the crystals are good for, and what they cost.</summary>
public sealed class CrystaliumLesson(ArenaLesson lesson, CurrencyPanel2 currencies)
{
    /// <summary>A step lights up the part of the tab that it speaks of, or nothing any more.</summary>
    public event Action<PvpCrystaliumTabTutorialState>? OnLight;

    public IDisposable Begin() => lesson.Begin(ContentType.PVP_CRYSTALIUM,
    [
        (INTRO, new() { Words = new DialogPanel { Narrator = DialogPanel.NarratorType.WANDA, Message = "tutorial.dialogues.pvp_crystalium_intro",
            ContinueButtonLabel = "tutorial.button.begin", Offset = 400 } }),
        (CURRENCY, new() { Words = Say("currency", SimpleDialogPanel.PositionType.TOP, -380), Light = ShowCurrency }),
        (STATS, Explain(STATS, "stats", SimpleDialogPanel.PositionType.BOTTOM, 200)),
        (COLOR, Explain(COLOR, "color", SimpleDialogPanel.PositionType.TOP, -740)),
        (RESPEC, Explain(RESPEC, "respec", SimpleDialogPanel.PositionType.TOP, -680)),
        (INFO, Explain(INFO, "info", SimpleDialogPanel.PositionType.TOP, -680, "tutorial.button.understand") with { CanGoBack = true }), // or the help hides
    ]);

    LessonStep Explain(PvpCrystaliumTabTutorialState part, string words, SimpleDialogPanel.PositionType position, float offset,
        string button = "tutorial.button.ok") =>
        new() { Words = Say(words, position, offset, button), Light = on => OnLight?.Invoke(on ? part : NONE) };

    static SimpleDialogPanel Say(string words, SimpleDialogPanel.PositionType position, float offset, string button = "tutorial.button.ok") =>
        new() { Message = $"tutorial.dialogues.pvp_crystalium_{words}", ContinueButtonLabel = button, Position = position, Offset = offset };

    void ShowCurrency(bool on)
    {
        currencies.SetInteractable(!on);
        currencies.HighlightSingleCurrency(on, CurrencyType.ARENA_CRYSTALS, arrowPointed: on);
    }
}
