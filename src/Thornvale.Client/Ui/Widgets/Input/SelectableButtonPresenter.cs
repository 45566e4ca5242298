namespace Thornvale.Client.Ui.Widgets;

/// <summary>A button that shows a <see cref="VisualState"/>. What it says stands in it where it is used.</summary>
public sealed class SelectableButtonPresenter : Component, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] VisualStateChangerRoot _visualStateChangerRoot = null!;

    public Button Button => _button;

    public void Setup(VisualState state) => _visualStateChangerRoot.ChangeState(state, isImmediate: true);
    public void Setup(bool isSelected) => Setup(isSelected ? VisualState.ACTIVE : VisualState.INACTIVE);
}
