using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Social.Library;

/// <summary>Chapters have a picture, headings and pages stand further to the right.</summary>
public sealed class LibraryRow : Button
{
    const float Step = 40, Picture = 140;

    [SceneField] RectTransform _board = null!;
    [SceneField] Image _ground = null!, _sign = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _title = null!;
    [SceneField] Sprite _chapter = null!, _other = null!, _fold = null!, _read = null!;
    LibraryLine? _line;

    public void Show(LibraryLine line)
    {
        _line = line;
        var isChapter = line.Level == LibraryLevel.CHAPTER;
        _board.Fill(Step * (int)line.Level, 0, 0, 0);
        _ground.Sprite = isChapter ? _chapter : _other;
        _icon.Object.SetActive(isChapter);
        if (isChapter) _icon.Setup(line.Icon);
        _title.Object.Rect.Fill(isChapter ? Picture : 32, 0, 110, 0);
        _title.IDS = line.TitleIds;
        _sign.Sprite = line.Level == LibraryLevel.PAGE ? _read : _fold;
        _sign.Rect.Scale = new(1, line.IsOpen ? -1 : 1);
    }

    protected override void Awake()
    {
        base.Awake();
        Clicked += () => _line?.Click();
    }
}
