using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Gallery.Trophies;

/// <summary>Lists the trophies; a click on one tells its story.</summary>
public sealed class TrophiesScreen : Component
{
    [SceneField] RectTransform _list = null!;
    [SceneField] Template _row = null!;
    [Inject] WindowStack _windowStack = null!;

    protected override void Awake()
    {
        for (int i = 1; i <= 20; i++)
        {
            string name = $"Trophy {i}";
            var row = _row.Instantiate<TrophyRow>(_list.Object);
            row.Title = name;
            row.Subscribe(() => Tell(name));
            row.Appear(delay: i * .04f);
        }
    }

    Task Tell(string trophy) => _windowStack.Push(new ConfirmWindow2(_windowStack)
    {
        Title = "trophies.story_title",
        Message = "trophies.story",
        MessageParameters = [trophy],
        Option1 = ButtonConfigHelper.Ok("trophies.done"),
    });
}
