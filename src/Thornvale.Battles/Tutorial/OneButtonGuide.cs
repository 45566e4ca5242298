namespace Thornvale.Battles.Tutorial;

/// <summary>Leaves a newcomer the one button that leads on. His first hero may say something, too.</summary>
public sealed class OneButtonGuide : Component
{
    [SceneField] LessonPointer _pointer = null!;
    [Inject] DialogPanelHelper _dialogs = null!;

    /// <param name="words">The end of a text key, or nothing.</param>
    public void Begin(SceneObject button, string? words, SimpleDialogPanel.PositionType position, float offset)
    {
        Point(button);
        (string.IsNullOrEmpty(words) ? _dialogs.BeginDimmedBlocker(goBackEnabled: true) : _dialogs.BeginDialog(new DialogPanel
        {
            Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = $"tutorial.dialogues.{words}", Position = position, Offset = offset,
        })).Forget();
    }

    /// <summary>The same for something to look at, which stays in the light.</summary>
    public void BeginQuietly(SceneObject button)
    {
        Point(button);
        _dialogs.BeginClearBlocker().Forget();
    }

    void Point(SceneObject button) => _pointer.PointAt(button, TutorialHandPointerHelper.TOP_LEFT_TO_DOWN);

    public void End()
    {
        _pointer.PointAt(null);
        _dialogs.EndDialog().Forget();
    }
}
