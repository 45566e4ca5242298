using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Social.Lessons;

/// <summary>Lessons that are over when their words are.</summary>
public sealed class FirstWordsHandler(LessonRunner runner) : LessonHandler<object>(runner)
{
    static readonly Dictionary<string, string> Words = new()
    {
        ["challenges_unlock"] = "challenges.tutorial.dialogue",
        ["path_of_destiny_unlock"] = "path_of_destiny.tutorial.dialogue",
    };

    public static bool Knows(IOnboarding lesson) => Words.ContainsKey(lesson.Name);

    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, object screen) =>
        [new("Begin") { Words = new DialogPanel { Position = SimpleDialogPanel.PositionType.MIDDLE, Message = Words[lesson.Name] } }];
}
