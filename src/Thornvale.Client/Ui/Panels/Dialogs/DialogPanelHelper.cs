using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Panels;

/// <summary>How lessons speak to the player. One dialog stands at a time, and nobody goes back meanwhile.</summary>
public sealed class DialogPanelHelper([Inject("TutorialLayer")] ExclusivePanelManager tutorialLayer, ApplicationNavigation applicationNavigation,
    Gamestate gamestate, GameConfig config)
{
    IDisposable? _backBlock;
    Action? _onClose;

    /// <summary>The dialog before it counts as closed.</summary>
    /// <param name="onClose">When it is closed, or another one takes its place.</param>
    public Task BeginDialog(SimpleDialogPanel dialog, Action? onClose = null, bool goBackEnabled = false)
    {
        if (dialog is DialogPanel narrated) narrated.Narrator = ResolveNarrator(narrated.Narrator);
        return Begin(dialog, onClose, goBackEnabled);
    }

    public Task BeginClearBlocker() => BeginDimmedBlocker(backgroundDim: 0);
    public Task BeginDimmedBlocker(bool goBackEnabled = false, float backgroundDim = .5f) => Begin(new EmptyPanel(backgroundDim), null, goBackEnabled);
    public Task EndDialog() => Begin(null, null, goBackEnabled: true);

    /// <summary>Every first hero says it in his own way.</summary>
    /// <param name="words">The key without his colour.</param>
    public string ResolveMessage(string words) => ResolveMessage($"{words}_red", $"{words}_green", $"{words}_blue");

    /// <summary>The words for the player's starting hero.</summary>
    public string ResolveMessage(string red, string green, string blue, string? fallback = null) =>
        ResolveNarrator(DialogPanel.NarratorType.SELECTED_HERO) switch
        {
            DialogPanel.NarratorType.MAGE => red,
            DialogPanel.NarratorType.ELF => green,
            DialogPanel.NarratorType.DWARF => blue,
            _ => fallback ?? blue,
        };

    Task Begin(object? panel, Action? onClose, bool goBackEnabled)
    {
        var (before, block) = (_onClose, _backBlock);
        _onClose = onClose;
        // The first lessons ask for the way back themselves.
        _backBlock = goBackEnabled || gamestate.ScheduledOnboarding.Length > 0 ? null : applicationNavigation.BlockGoBack();
        block?.Dispose();
        before?.Invoke();
        return tutorialLayer.SwitchTo(panel);
    }

    DialogPanel.NarratorType ResolveNarrator(DialogPanel.NarratorType narrator)
    {
        var (chosen, heroes) = (gamestate.GameProperties.SelectedFirstHero, config.OnboardingConfig.SelectHero);
        return narrator switch
        {
            DialogPanel.NarratorType.UNDEFINED => DialogPanel.NarratorType.DEFAULT,
            DialogPanel.NarratorType.SELECTED_HERO => chosen == heroes.Red ? DialogPanel.NarratorType.MAGE
                : chosen == heroes.Green ? DialogPanel.NarratorType.ELF
                : chosen == heroes.Blue ? DialogPanel.NarratorType.DWARF
                : DialogPanel.NarratorType.DEFAULT,
            _ => narrator,
        };
    }
}
