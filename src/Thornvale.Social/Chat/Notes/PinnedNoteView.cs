using System.Numerics;

namespace Thornvale.Social.Chat.Notes;

/// <summary>A note with its author. A long one is folded until the player wants to read it all.</summary>
public sealed class PinnedNoteView : Component
{
    const float Empty = 92, Folded = 150, Frame = 74;

    [SceneField] PlayerIconPresenter _author = null!;
    [SceneField] SceneObject _filled = null!;
    [SceneField] Text _name = null!, _words = null!;
    [SceneField] SignButton _edit = null!, _delete = null!, _fold = null!;
    [SceneField] GuildMemberRankLabel _rank = null!;
    [SceneField] ActionButton _add = null!;
    PinnedNote _note = null!;
    string _read = "";
    bool _isUnfolded;

    /// <summary>It is as high as what there is to read.</summary>
    public event Action? Resized;

    public float Height => Object.ActiveSelf ? Rect.SizeDelta.Y + 12 : 0;

    public void Setup(PinnedNote note)
    {
        _note = note;
        Object.SetActive(note.IsVisible);
        if (!note.IsVisible) return;
        if (_read != note.Words) (_read, _isUnfolded) = (note.Words, false);
        var isEmpty = _read.Length == 0;
        _filled.SetActive(!isEmpty);
        _add.Object.SetActive(isEmpty);
        _edit.Object.SetActive(note.CanEdit);
        _delete.Object.SetActive(note.CanEdit);
        if (!isEmpty)
        {
            var author = note.Author.BaseInfo!;
            _author.Setup(author);
            _name.Value = Text.Escape(author.Username);
            _words.Value = Text.Escape(_read);
            _rank.Object.SetActive(note.AuthorDetails != null);
            if (note.AuthorDetails is { } member) _rank.Setup(member.Rank, member.RankGender);
            _rank.Rect.AnchoredPosition = _name.Rect.AnchoredPosition + new Vector2(_name.PreferredSize().X + 16, 0);
        }
        var whole = _words.PreferredSize(_words.Rect.Size.X).Y + Frame;
        _fold.Object.SetActive(!isEmpty && whole > Folded);
        _fold.Rect.Scale = new(1, _isUnfolded ? -1 : 1);
        Rect.SizeDelta = Rect.SizeDelta with { Y = isEmpty ? Empty : _isUnfolded ? Math.Max(whole, Folded) : Folded };
    }

    protected override void Awake()
    {
        _add.Subscribe(() => _note.Edit());
        _edit.Subscribe(() => _note.Edit());
        _delete.Subscribe(() => _note.Delete());
        _fold.Subscribe(() =>
        {
            _isUnfolded = !_isUnfolded;
            if (!_isUnfolded) _note.ReportRead();
            Setup(_note);
            Resized?.Invoke();
        });
    }
}
