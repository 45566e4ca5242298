namespace Thornvale.Battles.Window.Windows;

public sealed class ColorAffinityWindowPresenter : WindowPresenter<ColorAffinityWindow2>
{
    /// <summary>A lesson shows where it opens.</summary>
    public override bool ClosesInLessons => true;

    protected override void Close() => Model.CloseAction();
}
