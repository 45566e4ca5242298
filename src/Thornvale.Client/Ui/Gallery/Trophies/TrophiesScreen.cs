using Thornvale.Stage;

namespace Thornvale.Client.Ui.Gallery.Trophies;

/// <summary>Lists the trophies; a click on one tells its story.</summary>
public sealed class TrophiesScreen : Component
{
    [SceneField] RectTransform _list = null!, _dialog = null!;
    [SceneField] CanvasGroup _curtain = null!;
    [SceneField] Text _story = null!;
    [SceneField] Button _close = null!;
    [SceneField] Template _row = null!;

    protected override void Awake()
    {
        for (int i = 1; i <= 20; i++)
        {
            string name = $"Trophy {i}";
            var row = _row.Instantiate<TrophyRow>(_list.Object);
            row.Title = name;
            row.Clicked += () => Open($"{name} was won in a <color=gold>long fight</color> at the gates of the Vale.");
            row.Appear(i * .04f);
        }
        _close.Clicked += Close;
    }

    void Open(string story)
    {
        _story.Value = story;
        _curtain.Object.SetActive(true);
        _curtain.FadeTo(1, .2f).From(0);
        _dialog.ScaleTo(1, .25f).From(new(.85f)).Ease(Eases.OutBack);
    }

    async void Close()
    {
        await _curtain.FadeTo(0, .15f);
        _curtain.Object.SetActive(false);
    }
}
