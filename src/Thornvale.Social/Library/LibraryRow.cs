namespace Thornvale.Social.Library;

/// <summary>A chapter is a book that lies in the pile. Its headings and pages are sheets, each level further to the right.</summary>
public sealed class LibraryRow : Button
{
    const float Step = 40, Untidy = 12;

    [SceneField] Image _spine = null!, _sign = null!;
    [SceneField] RectTransform _sheet = null!, _fold = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _chapter = null!, _page = null!;
    [SceneField] Sprite[] _books = [];
    [SceneField] Sprite _down = null!, _read = null!;
    LibraryLine? _line;

    public void Show(LibraryLine line)
    {
        _line = line;
        var isBook = line.Level == LibraryLevel.CHAPTER;
        _spine.Object.SetActive(isBook);
        _sheet.Object.SetActive(!isBook);
        (isBook ? _chapter : _page).IDS = line.TitleIds;
        if (isBook)
        {
            _spine.Sprite = _books[line.Book % _books.Length];
            _spine.Rect.Fill(Untidy * (line.Book * 3 % 4), 0, Untidy * (line.Book * 2 % 5), 0);
            _icon.Setup(line.Icon);
            _fold.Scale = new(1, line.IsOpen ? -1 : 1);
        }
        else
        {
            _sheet.Fill(Step * (int)line.Level, 0, Step, 0);
            _sign.Sprite = line.Level == LibraryLevel.PAGE ? _read : _down;
            _sign.Rect.Scale = new(1, line.IsOpen ? -1 : 1);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Clicked += () => _line?.Click();
    }
}
