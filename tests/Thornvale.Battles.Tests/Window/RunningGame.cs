using System.Numerics;
using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Choice;
using Thornvale.Battles.Window;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Tests.Window;

/// <summary>The whole game on virtual time, without a window. An error in its log fails the test.</summary>
sealed class RunningGame : IDisposable
{
    readonly HeadlessHost _host = new(270, 480);
    bool _errorsExpected;
    public readonly Game Game = new();
    public readonly ClientApp App;

    public RunningGame()
    {
        Game.Figures.Immediate = true;
        var time = new LoopTime(Game.Loop, new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
        App = new(Game, [typeof(ClientApp).Assembly, typeof(BattleChoice).Assembly, typeof(SampleBattles).Assembly, typeof(RunningGame).Assembly],
            new(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(AppContext.BaseDirectory, "downloads")), new(), time);
        Game.Loop.Run(App.Start);
    }

    public ExclusivePanelManager Panels => App.Scope.Container.ResolveNamed<ExclusivePanelManager>("DefaultPanel");
    public WindowStack Windows => App.Get<WindowStack>();
    public BattleChoice Choice => App.Get<BattleChoice>();
    public GenericBattlefieldPanel Battle =>
        Panels.ActivePanel as GenericBattlefieldPanel ?? throw new InvalidOperationException($"{Panels.ActivePanel} is on the screen");

    /// <summary>The battle's own services.</summary>
    public T Get<T>() where T : class => Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<T>();

    public void Run(double seconds) => Game.Loop.Run(() => Game.Loop.Delay(seconds, unscaled: true), limit: seconds + 60);

    /// <summary>On the game's own thread, where everything that waits goes on.</summary>
    public void Do(Action action) => Game.Loop.Run(() =>
    {
        action();
        return Task.CompletedTask;
    });

    /// <summary>Lets time pass until something holds, but no more than so many seconds.</summary>
    public void Until(Func<bool> condition, double limit = 60) => Game.Loop.Run(() => Game.Loop.Until(condition), limit: limit);

    public void Start(int battle)
    {
        Do(() => Choice.Start(Choice.Battles[battle]));
        Until(() => Panels.ActivePanel is GenericBattlefieldPanel { Battlefield.IsRunning: true });
    }

    public void Click(string words) => Game.Input.Click(Shown<Text>().First(text => text.PlainValue == words).Object);

    /// <summary>Whether the screen says something.</summary>
    public bool Says(string words) => Shown<Text>().Any(text => text.PlainValue == words);

    /// <summary>Everything of one kind that is on the screen.</summary>
    public IEnumerable<T> Shown<T>() where T : Component => Game.Scenes.SelectMany(scene => scene.Root.GetAllInChildren<T>()).Where(part => part.Object.Active);

    /// <summary>A battle for a mode of the test's own.</summary>
    public GenericBattlefieldPanel Start(int battle, TestMediator mode)
    {
        var ready = Choice.Battles[battle];
        var panel = App.Get<Func<BattlefieldPanelParameters, GenericBattlefieldPanel>>()(new()
        {
            Battlefield = App.Get<IReadyBattles>().Create(ready), BattleConfig = ready.Config, BattlefieldMediator = mode, Rules = mode.Rules,
        });
        Do(() => Panels.SwitchTo(panel).Forget());
        Until(() => panel.GameInput.Active);
        return panel;
    }

    /// <summary>The errors that a test expects; others fail it.</summary>
    public IEnumerable<string> TakeErrors()
    {
        _errorsExpected = true;
        return ((MemoryLog)Game.Log).Entries.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.Message);
    }

    public void ClickAt(Vector2 place)
    {
        _host.Draw(Game); // the pointer finds what was drawn
        Game.Input.Click(place);
    }

    /// <summary>Drags a tile by hand, as a player does.</summary>
    public void Drag(BoardCell from, BoardCell to)
    {
        var board = Get<GameBoardPresenter3>();
        Drag(board.PositionOf(from), board.PositionOf(to));
    }

    public void Drag(Vector2 start, Vector2 end, bool release = true)
    {
        _host.Draw(Game);
        Game.Input.Move(start);
        Game.Input.Down();
        for (var step = 1; step <= 4; step++)
        {
            Game.Input.Move(Vector2.Lerp(start, end, step / 4f));
            Game.Loop.Step(1 / 60f);
        }
        if (release) Game.Input.Up();
    }

    public void Dispose()
    {
        App.Dispose();
        Game.Loop.Step(0); // what was still awaited ends in peace
        _host.Dispose();
        if (!_errorsExpected) Assert.DoesNotContain(((MemoryLog)Game.Log).Entries, entry => entry.Level == LogLevel.Error);
    }
}
