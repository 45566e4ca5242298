using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;
using HighlightType = Thornvale.Maps.Regions.RegionMapTopBar.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Shows where the player chooses a difficulty that has just opened, and the world in it.</summary>
public sealed class DifficultyRegionMapHandler(RegionMapPanel mapPanel, RegionMapTopBar topBar, NewDifficulties newDifficulties, DialogPanelHelper dialogs,
    OnboardingAnalyticsHelper analytics) : IOnboardingHandler<RegionMap>
{
    Difficulty _difficulty;
    IOnboarding? _onboarding;
    RegionMap? _screen;

    public void Begin(IOnboarding onboarding, RegionMap screen)
    {
        (_onboarding, _screen, _difficulty) = (onboarding, screen, ((IDifficultyOnboarding)onboarding).Difficulty);
        if (_difficulty != Difficulty.HARD)
        {
            ClickOnDropDown(); // the player knows the way
            return;
        }
        analytics.Send("DifficultyMessage");
        dialogs.BeginDialog(new DialogPanel
        {
            Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.difficulty_hard", Offset = 200, DefaultCloseAction = ClickOnDropDown,
        }).Forget();
    }

    void ClickOnDropDown()
    {
        analytics.Send("DropDownOpen");
        dialogs.BeginDimmedBlocker().Forget();
        topBar.SetHighlightMode(HighlightType.DIFFICULTY_DROPDOWN);
        topBar.OnDropDownOpened = SelectDifficulty;
    }

    void SelectDifficulty()
    {
        analytics.Send("DropDownSelect");
        topBar.OnDropDownOpened = null;
        topBar.OnDropDownSelect = () => ShowDescription().Forget();
        topBar.SetHighlightMode(_difficulty switch
        {
            Difficulty.HARD => HighlightType.DIFFICULTY_HARD,
            Difficulty.BRUTAL => HighlightType.DIFFICULTY_BRUTAL,
            Difficulty.INFERNO => HighlightType.DIFFICULTY_INFERNO,
            _ => HighlightType.NONE,
        });
    }

    async Task ShowDescription()
    {
        Release();
        analytics.Send("NewDifficultyWindow");
        await newDifficulties.Describe(_difficulty);
        if (_onboarding == null) return; // the player has gone meanwhile
        analytics.Send("UnlockAnimation");
        mapPanel.ExplicitUnlock();
        analytics.SendEnd();
        _onboarding.Finish();
        _screen!.ContinueOnboarding();
    }

    public void End()
    {
        Release();
        (_onboarding, _screen) = (null, null);
    }

    void Release()
    {
        dialogs.EndDialog().Forget();
        topBar.SetHighlightMode(HighlightType.NONE);
        topBar.OnDropDownOpened = topBar.OnDropDownSelect = null;
    }
}
