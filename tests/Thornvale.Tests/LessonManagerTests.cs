using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Tests;

/// <summary>Which lesson runs, and what it is about.</summary>
public sealed class LessonManagerTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    ITutorialManager Manager => _game.App.Get<ITutorialManager>();
    string? Running => Manager.ActiveOnboarding?.Name;

    void Schedule(params string[] lessons)
    {
        _game.OnServer(player =>
        {
            player.State.ScheduledOnboarding = lessons;
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        State.ScheduledOnboarding = lessons;
        _game.Do(() => _game.App.Get<SignalBus>().Fire(new OnGamestateChangedSignal("")));
    }

    [Fact]
    public void A_lesson_runs_until_the_player_has_come_to_its_end()
    {
        Schedule("hero_level_up", "battle_3");
        Assert.Equal("hero_level_up", Running);
        Schedule("battle_3"); // the deed is done, and the player still looks at what has come of it
        Assert.Equal("hero_level_up", Running);
        _game.Do(() =>
        {
            Manager.ActiveOnboarding!.Finish();
            Manager.UpdateActiveOnboarding();
        });
        Assert.Equal("battle_3", Running);
        _game.Do(() => _game.App.Get<SignalBus>().Fire(new OnAccountChangedSignal()));
        Assert.Null(Running);
    }

    [Theory]
    [InlineData("gear_upgrade")] // nobody wears anything
    [InlineData("gear_equip")] // there is one piece, and it takes two
    [InlineData("from_elsewhere")]
    public void What_can_t_be_taught_is_passed_over(string lesson)
    {
        Schedule(lesson, "battle_3");
        _game.Until(() => Running == "battle_3");
        Assert.Equal(["battle_3"], State.ScheduledOnboarding);
        Assert.Equal(lesson == "from_elsewhere", _game.TakeErrors().Any());
    }

    [Fact]
    public void Of_several_lessons_that_wait_at_one_place_only_the_first_counts_as_heard()
    {
        var progress = State.OnBoardProgress;
        (progress.UnlockedContents, progress.ContentTutorialProgress) = ([ContentType.DIFFICULTY_HARD, ContentType.DIFFICULTY_BRUTAL], []);
        State.NormalRegions.GetRegion("moondust")!.Unlocked = true; // a rift opens on another map
        _game.Do(() => Manager.TriggerFeatureChange(ApplicationFeatures.REGION_MAP, null));
        Assert.Equal(Difficulty.HARD, Assert.IsType<DifficultyLesson>(Manager.ActiveOnboarding).Difficulty);
        Assert.True(progress.IsCompleted(ContentType.DIFFICULTY_HARD));
        Assert.False(progress.IsCompleted(ContentType.DIFFICULTY_BRUTAL));
    }
}
