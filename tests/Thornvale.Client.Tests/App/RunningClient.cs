using Thornvale.Client.App;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Tests.App;

/// <summary>The whole client on virtual time, without a window.</summary>
sealed class RunningClient : IDisposable
{
    public readonly Game Game = new();
    public readonly ClientApp App;

    public RunningClient()
    {
        var settings = new SettingsStore();
        settings.SetString(SettingsManager.LANGUAGE, "en"); // whatever this computer speaks
        App = new(Game, [typeof(ClientApp).Assembly], new(Path.Combine(AppContext.BaseDirectory, "content"),
            Path.Combine(AppContext.BaseDirectory, "downloads")), settings, new LoopTime(Game.Loop, new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero)));
        Game.Loop.WaitsOutside = () => App.Get<AssetBundleManager>().Busy;
        Game.Loop.Run(App.Start);
    }

    public SceneObject Root => Game.Scenes[0].Root;

    /// <summary>Puts what the layout file of a class describes on the screen.</summary>
    public T Show<T>() where T : Component
    {
        var shown = App.Get<Templates>().Get(typeof(T).Name).Instantiate<T>(Root, App.Scope);
        Run(.1);
        return shown;
    }

    public void Run(double seconds) => Game.Loop.Run(() => Game.Loop.Delay(seconds));

    /// <summary>Every text that can be seen.</summary>
    public string[] Texts() =>
        [.. Game.Scenes.SelectMany(scene => scene.Root.GetAllInChildren<Text>()).Where(text => text.Object.Active).Select(text => text.PlainValue)];

    public void Click(string words) =>
        Game.Input.Click(Game.Scenes.SelectMany(scene => scene.Root.GetAllInChildren<Text>())
            .First(text => text.Object.Active && text.PlainValue == words).Object);

    public void Dispose()
    {
        App.Dispose();
        Game.Loop.Step(0); // what was still awaited ends in peace
        Assert.DoesNotContain(((MemoryLog)Game.Log).Entries, entry => entry.Level == LogLevel.Error);
    }
}
