using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Onboarding.FirstHero;

/// <summary>
/// Three heroes at the fire, of whom one goes along. Who is clicked steps to the front and speaks; the others wait behind him. While they
/// change places nothing else happens.
/// </summary>
public sealed class StartingHeroSelectionPanel(OnboardingService onboardingService, ITutorialManager tutorialManager, GameConfig config,
    ApplicationNavigation navigation, CreatureWindowManager creatureWindows, WindowStack windowStack) : SelectableModelBase
{
    public enum SlotId { Middle, Right, Left }

    public enum State
    {
        SELECTION, SELECTION_TO_DETAILS, DETAILS, DETAILS_TO_SELECTION, DETAILS_TO_DETAILS, DETAILS_TO_CONFIRMATION, CONFIRMATION,
        /// <summary>The server didn't take the choice.</summary>
        CONFIRMATION_TO_DETAILS,
    }

    /// <summary>They begin to change places. <see cref="FinishTransition"/> tells when they stand.</summary>
    public event Action? OnStateChanged;

    public State CurrentState { get; private set; }

    /// <summary>By their places.</summary>
    public CreatureConfig[] StartingHeroes { get; private set; } = [];

    /// <summary>From where the last one came to the front.</summary>
    public SlotId SelectedSlotId { get; private set; }

    public CreatureConfig SelectedHero => StartingHeroes[0];

    /// <summary>The key of what he says.</summary>
    public string SelectedHeroDescription => $"tutorial.{SelectedHero.CreatureConfigId}.description";

    public override void Selected()
    {
        tutorialManager.ActiveOnboardingChanged += OnOnboardingChanged;
        DisposeOnDeselect(new GenericDisposable(() => tutorialManager.ActiveOnboardingChanged -= OnOnboardingChanged));
        StartingHeroes = [.. onboardingService.GetStartingHeroes().Select(id => config.CreaturesConfig.GetCreatureConfig(id)!)];
        (CurrentState, SelectedSlotId) = (State.SELECTION, SlotId.Middle);
    }

    /// <summary>The lesson is over, and the next one begins somewhere else.</summary>
    void OnOnboardingChanged() => navigation.ContinueWhenFree().Forget();

    public void SelectHero(SlotId slot) => Step(slot, State.SELECTION, State.SELECTION_TO_DETAILS);
    public void SwitchHeroLeft() => Step(SlotId.Left, State.DETAILS, State.DETAILS_TO_DETAILS);
    public void SwitchHeroRight() => Step(SlotId.Right, State.DETAILS, State.DETAILS_TO_DETAILS);

    public void BackToSelection() => Go(State.DETAILS, State.DETAILS_TO_SELECTION);
    public void ConfirmHero() => Go(State.DETAILS, State.DETAILS_TO_CONFIRMATION);

    public Task OpenDetails() => creatureWindows.OpenBasicHeroWindow(SelectedHero, CreatureWindowLocation.UNDEFINED);

    /// <summary>Who stands in the slot comes to the front, and the others move up.</summary>
    void Step(SlotId slot, State from, State to)
    {
        if (CurrentState != from) return;
        if (slot == SlotId.Right) StartingHeroes.ShiftLeft();
        else if (slot == SlotId.Left) StartingHeroes.ShiftRight();
        SelectedSlotId = slot;
        Go(from, to);
    }

    void Go(State from, State to)
    {
        if (CurrentState != from) return;
        CurrentState = to;
        OnStateChanged?.Invoke();
    }

    /// <summary>Everybody stands in his place.</summary>
    public void FinishTransition()
    {
        CurrentState = CurrentState switch
        {
            State.SELECTION_TO_DETAILS or State.DETAILS_TO_DETAILS or State.CONFIRMATION_TO_DETAILS => State.DETAILS,
            State.DETAILS_TO_SELECTION => State.SELECTION,
            State.DETAILS_TO_CONFIRMATION => State.CONFIRMATION,
            var other => other,
        };
        if (CurrentState == State.CONFIRMATION) AcceptHero().Forget();
    }

    /// <summary>Without a hero the game can't go on, so the player chooses again if it fails.</summary>
    async Task AcceptHero()
    {
        var accepted = await onboardingService.SelectStartingHero(SelectedHero.CreatureConfigId);
        if (accepted.Success) return;
        Go(State.CONFIRMATION, State.CONFIRMATION_TO_DETAILS);
        await WindowsHelper.PushErrorWindow(windowStack, accepted.Error);
    }
}
