using Autofac;
using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Tests;

/// <summary>Somebody who has never played. He reads what he is told, and clicks only what is lit.</summary>
sealed class Newcomer(RunningGame game)
{
    /// <summary>What leads on from news, where nothing is dark.</summary>
    static readonly string[] Onward = ["Onward", "Take the gift", "Let's see!", "Good dragon!"];

    readonly List<string> _done = [];

    /// <summary>The lesson that the server has for him.</summary>
    public string? Lesson => game.App.Get<Gamestate>().ScheduledOnboarding.FirstOrDefault();

    /// <summary>Nothing is left to learn, and he may go wherever he wants.</summary>
    public bool IsFree => Lesson == null && !game.App.Get<ITutorialManager>().IsActive;

    /// <summary>Until there is another one, or none.</summary>
    public void Learn(int clicks = 30)
    {
        for (var lesson = Lesson; lesson != null && lesson == Lesson; clicks--)
        {
            if (clicks == 0) throw Stuck();
            Click();
        }
    }

    /// <summary>Reads, or clicks what is lit as soon as there is something.</summary>
    public void Click()
    {
        for (var second = 0; Words == null && Lit == null && News == null && Retry == null; second++)
        {
            if (IsFree || game.SwapWhatIsShown()) return;
            if (second > 10) game.WinAtAStroke();
            if (second > 60) throw Stuck();
            game.Run(1);
        }
        if (Retry is { } again) game.Game.Input.Click(again);
        else if (Words is { } words)
        {
            _done.Add(words.Message);
            game.Do(() => words.DefaultCloseAction?.Invoke());
        }
        else
        {
            var target = Lit ?? News!;
            _done.Add($"{game.Automation.CurrentFeature}/{target.Name}");
            game.Game.Input.Click(target);
        }
        game.Run(1.5);
    }

    /// <summary>Those that a click ends.</summary>
    SimpleDialogPanel? Words =>
        game.App.Scope.Container.ResolveNamed<ExclusivePanelManager>("TutorialLayer").ActivePanel is SimpleDialogPanel { DefaultCloseAction: not null } words ? words : null;
    SceneObject? Lit => game.App.Get<ObjectHighlighter2>().Offered.FirstOrDefault();
    SceneObject? News => Find(Onward) ?? Find("I will!", "Click to go on")
        ?? (game.Automation.CurrentFeature == ApplicationFeatures.STARTING_HERO_SELECTION ? Find("Come with me") ?? Find("Captain Cestus") : null);
    SceneObject? Find(params string[] words) => game.Shown<Text>().FirstOrDefault(text => words.Contains(text.PlainValue))?.Object;

    /// <summary>Over all else, when the server was gone.</summary>
    SceneObject? Retry => Find("Try again") ?? Find("Call again");

    InvalidOperationException Stuck() => new(Report());

    /// <summary>For a failure: where he is, and how he came there. A picture lies beside the other temporary files.</summary>
    public string Report()
    {
        game.Shoot(Path.Combine(Path.GetTempPath(), "stuck.png"));
        return $"""
            He does not get on with {Lesson} at {game.Automation.CurrentFeature}, where he sees {string.Join(" | ", game.Texts())}
            He has clicked {string.Join(", ", _done.TakeLast(30))}
            {string.Join(Environment.NewLine, ((MemoryLog)game.Game.Log).Entries.Where(entry => entry.Level >= LogLevel.Warning).Select(entry => entry.Message))}
            """;
    }
}
