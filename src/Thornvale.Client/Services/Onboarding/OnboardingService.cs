using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>What has been explained to the player so far. The server keeps it.</summary>
public sealed class OnboardingService(
    Gamestate gamestate,
    GameConfig config,
    MainLoop loop,
    SelectStartingHeroMessage selectStartingHero,
    FinishScheduledOnboardingMessage finishScheduledOnboarding,
    HexTutorialShownMessage hexTutorialShown,
    ContentTutorialShownMessage contentTutorialShown)
{
    const float SkipAgain = 10;

    string? _skipped;

    public bool IsCompleted(ContentType contentType) => gamestate.OnBoardProgress.IsCompleted(contentType);

    /// <summary>A red, a green and a blue one.</summary>
    public string[] GetStartingHeroes() => config.OnboardingConfig.SelectHero is var heroes ? [heroes.Red, heroes.Green, heroes.Blue] : [];

    public Task<Result> SelectStartingHero(string heroConfigId) => Tell(selectStartingHero.DecideAsync(new() { SelectedHero = heroConfigId }));

    /// <summary>For a lesson that ends as soon as it is shown. If it comes on the screen again, the next one stays.</summary>
    /// <returns>What it has brought.</returns>
    public async Task<List<RewardItem>> FinishScheduled(IOnboarding onboarding) =>
        (await finishScheduledOnboarding.SendAsync(new() { Lesson = onboarding.Name, Reason = "tutorial completed" })).Response.Rewards;

    /// <summary>The server has been told to take this one from the list, and may not have done it yet.</summary>
    public bool IsSkipped(string name) => _skipped == name;

    /// <summary>For a lesson that can't go on. While it stands first it would come back, so the server is told until it listens.</summary>
    /// <param name="reason">In English.</param>
    public async Task SkipScheduled(string name, string reason)
    {
        if (First != name || IsSkipped(name)) return;
        _skipped = name;
        while (First == name)
        {
            await finishScheduledOnboarding.SendAsync(new() { Lesson = name, Skipped = true, Reason = reason });
            if (First == name) await loop.Delay(SkipAgain, unscaled: true);
        }
        _skipped = null;
    }

    string? First => gamestate.ScheduledOnboarding.FirstOrDefault();

    public Task<Result> HexOnboardingShown(string hex) => Tell(hexTutorialShown.SendAsync(new() { HexId = hex }));

    /// <param name="stage"><see cref="OnBoardProgress.COMPLETE"/> and its like for the whole lesson.</param>
    public Task<Result> ContentTutorialShown(ContentType contentType, int stage)
    {
        gamestate.OnBoardProgress.SetTmpProgress(contentType, stage); // nobody hears it twice while the request is on its way
        return Tell(contentTutorialShown.SendAsync(new() { ContentType = contentType, Stage = stage }));
    }

    static async Task<Result> Tell(Task<MessageResult> request) => await request;
}
