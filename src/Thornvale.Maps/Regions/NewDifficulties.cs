using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Regions;

/// <summary>Tells the player once of each difficulty that has opened, and shows the vale in it if he likes.</summary>
public sealed class NewDifficulties(DifficultyService difficulties, OnboardingService onboarding, WindowStack windowStack)
{
    static readonly Dictionary<Difficulty, ContentType> Contents = new()
    {
        [Difficulty.HARD] = ContentType.DIFFICULTY_HARD,
        [Difficulty.BRUTAL] = ContentType.DIFFICULTY_BRUTAL,
        [Difficulty.INFERNO] = ContentType.DIFFICULTY_INFERNO,
    };

    public async Task Announce()
    {
        foreach (var (difficulty, content) in Contents)
        {
            if (!difficulties.IsUnlocked(difficulty) || onboarding.IsCompleted(content)) continue;
            var answer = await Ask(difficulty, ButtonConfigHelper.EmptyCancel("functionalities_locked.cancel_button"));
            onboarding.ContentTutorialShown(content, OnBoardProgress.COMPLETE).Forget();
            if (answer == ConfirmWindow2.ActionType.OPTION_2) difficulties.ChangeDifficulty(difficulty);
        }
    }

    /// <summary>The player has chosen it already.</summary>
    public Task Describe(Difficulty difficulty) => Ask(difficulty, decline: null);

    Task<ConfirmWindow2.ActionType> Ask(Difficulty difficulty, ButtonConfig? decline) =>
        windowStack.Ask(new FeatureAvailabilityWindow(windowStack)
        {
            Status = FeatureStatus.UNLOCKED,
            MainTitleUnlocked = $"new_difficulty.window_{difficulty}.label".ToLowerInvariant(),
            AuxTitleUnlocked = $"new_difficulty.window_{difficulty}.sub_label".ToLowerInvariant(),
            Message = $"new_difficulty.window_{difficulty}.description".ToLowerInvariant(),
            GraphicAssetName = "map_boss",
            Option1 = decline,
            Option2 = ButtonConfigHelper.Ok("functionalities_locked.try_button"),
        });
}
