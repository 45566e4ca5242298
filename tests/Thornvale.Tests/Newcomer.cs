using Autofac;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;

namespace Thornvale.Tests;

/// <summary>Somebody who has never played. He reads what he is told, and clicks only what is lit.</summary>
sealed class Newcomer(RunningGame game)
{
    readonly List<string> _heard = [];

    /// <summary>All that he has been told.</summary>
    public IReadOnlyList<string> Heard => _heard;
    public string? Lesson => game.App.Get<Gamestate>().ScheduledOnboarding.FirstOrDefault();
    public string Where => $"[{string.Join(", ", game.App.Get<ObjectHighlighter2>().Offered.Select(lit => lit.Name))}] {string.Join(", ", game.App.Get<Gamestate>().GameItems.Where(i => i.Amount>0).Select(i => i.Name+" "+i.Amount))} {Lesson}, {game.App.Get<ITutorialManager>().ActiveOnboarding?.Name} at {game.Automation.CurrentFeature}: {string.Join(" | ", game.Texts().Take(40))}";

    /// <summary>Until the server has another lesson for him, or none.</summary>
    public void Learn(int clicks = 40)
    {
        for (var lesson = Lesson; lesson == Lesson; clicks--)
        {
            if (clicks == 0) throw new InvalidOperationException($"He does not get on with {Where}");
            Click();
        }
    }

    /// <summary>Reads, or clicks what is lit as soon as there is something.</summary>
    public void Click()
    {
        for (var second = 0; Reads == null && Lit == null && News == null; second++)
        {
            if (second > 60) throw new InvalidOperationException($"Nothing to click in {Where}");
            game.Run(1);
        }
        if (Reads is { } words)
        {
            _heard.Add(words.Message);
            game.Do(words.ForceTextFinish);
            game.Do(() => words.DefaultCloseAction?.Invoke());
        }
        else game.Game.Input.Click(Lit ?? News!);
        game.Run(1.5);
    }

    /// <summary>Words that a click ends.</summary>
    SimpleDialogPanel? Reads => game.App.Scope.Container.ResolveNamed<ExclusivePanelManager>("TutorialLayer").ActivePanel is SimpleDialogPanel { DefaultCloseAction: not null } words ? words : null;
    /// <summary>Nothing is dark while something new is shown, and one button leads on.</summary>
    SceneObject? News => game.Shown<Text>().FirstOrDefault(text => text.PlainValue is "Onward")?.Object;
    SceneObject? Lit => game.App.Get<ObjectHighlighter2>().Offered.FirstOrDefault();
}
