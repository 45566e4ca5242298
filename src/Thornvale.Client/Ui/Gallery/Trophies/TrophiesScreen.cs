using Thornvale.Client.Ui.Kit;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Gallery.Trophies;

/// <summary>Lists the trophies; a click on one tells its story.</summary>
public sealed class TrophiesScreen : Component
{
    [SceneField] RectTransform _list = null!;
    [SceneField] CanvasGroup _curtain = null!;
    [SceneField] WindowFrame _window = null!;
    [SceneField] Text _story = null!;
    [SceneField] Button _done = null!;
    [SceneField] Template _row = null!;

    protected override void Awake()
    {
        for (int i = 1; i <= 20; i++)
        {
            string name = $"Trophy {i}";
            var row = _row.Instantiate<TrophyRow>(_list.Object);
            row.Title = name;
            row.Clicked += () => Open(name);
            row.Appear(delay: i * .04f);
        }
        _done.Clicked += Close;
        _window.CloseClicked += Close;
    }

    void Open(string name)
    {
        _window.Title = name;
        _story.Value = "It was won in a <color=gold>long fight</color> at the gates of the Vale.";
        _curtain.Object.SetActive(true);
        _curtain.FadeTo(1, .25f).From(0);
        _window.Rect.ScaleTo(1, .25f).From(new(.85f)).Ease(Eases.OutBack);
    }

    async void Close()
    {
        await _curtain.FadeTo(0, .15f);
        _curtain.Object.SetActive(false);
    }
}
