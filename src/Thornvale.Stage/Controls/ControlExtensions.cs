namespace Thornvale.Stage;

/// <summary>
/// How screens hear of the player. Disposing what a method returns ends it. While an asynchronous action runs, its button takes no
/// further click, and when it fails the player is told: see <see cref="PlayerActions"/>.
/// </summary>
public static class ControlExtensions
{
    public static IDisposable Subscribe(this IClickable clickable, Action clicked)
    {
        var button = clickable.Button;
        button.Clicked += clicked;
        return new Subscription(() => button.Clicked -= clicked);
    }

    public static IDisposable Subscribe(this IClickable clickable, Func<Task> clicked) =>
        clickable.Subscribe(() => Run(clickable.Button, clicked));

    /// <summary>For an asynchronous lambda that returns its result.</summary>
    public static IDisposable Subscribe<TResult>(this IClickable clickable, Func<Task<TResult>> clicked) => clickable.Subscribe((Func<Task>)clicked);

    /// <summary>Hears each new value.</summary>
    public static IDisposable Subscribe<T>(this IValue<T> control, Action<T> changed)
    {
        control.Changed += changed;
        return new Subscription(() => control.Changed -= changed);
    }

    public static IDisposable Subscribe<T>(this IValue<T> control, Func<T, Task> changed) =>
        control.Subscribe(value => Run((Component)control, () => changed(value)));

    /// <summary>For an asynchronous lambda that returns its result.</summary>
    public static IDisposable Subscribe<T, TResult>(this IValue<T> control, Func<T, Task<TResult>> changed) =>
        control.Subscribe((Func<T, Task>)changed);

    public static IDisposable SubscribeLongPress(this LongPressButton button, Action pressed)
    {
        button.LongPressed += pressed;
        return new Subscription(() => button.LongPressed -= pressed);
    }

    public static IDisposable SubscribeLongPress(this LongPressButton button, Func<Task> pressed) =>
        button.SubscribeLongPress(() => Run(button, pressed));

    /// <summary>Hears the text when the player presses Enter.</summary>
    public static IDisposable SubscribeSubmit(this TextField field, Action<string> submitted)
    {
        field.Submitted += submitted;
        return new Subscription(() => field.Submitted -= submitted);
    }

    public static IDisposable SubscribeSubmit(this TextField field, Func<string, Task> submitted) =>
        field.SubscribeSubmit(text => Run(field, () => submitted(text)));

    static void Run(Component control, Func<Task> action) => control.Game.Actions.Run(control, action);

    sealed class Subscription(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
