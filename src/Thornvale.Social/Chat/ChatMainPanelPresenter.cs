using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;
using Thornvale.Social.Chat.Entries;
using Thornvale.Social.Chat.Notes;

namespace Thornvale.Social.Chat;

public sealed class ChatMainPanelPresenter : PanelBase<ChatMainPanel>
{
    const float Top = 132, RoomsHeight = 94, Bottom = 300, NarrowField = 600, WideField = 712;

    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] RecycledRows _entries = null!;
    [SceneField] Template _speech = null!, _notice = null!;
    [SceneField] ChatMeasure _measure = null!;
    [SceneField] SceneObject _rooms = null!;
    [SceneField] PinnedNoteView _note = null!;
    [SceneField] Button _room = null!;
    [SceneField] Text _roomName = null!;
    [SceneField] TextField _words = null!;
    [SceneField] ActionButton _say = null!, _spar = null!;
    [SceneField] PlayerIconPresenter _me = null!;
    [SceneField] SceneObject _battle = null!;
    [SceneField] SignButton _close = null!;
    [Inject] ChatEntryActions _actions = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] IChatOverlay _overlay = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        _entries.LengthOf = entry => _measure.HeightOf((ChatEntry)entry);
        _entries.SetViews(new MixedViews(_entries.Object)
            .With<ChatSpeech, SpeechEntry>(_speech, (view, entry) => view.Setup(entry, _measure, _actions, () => Model.Choose(entry)))
            .With<ChatNotice, NoticeEntry>(_notice, (view, entry) => view.Setup(entry, _measure)));
    }

    protected override void BindModel()
    {
        _note.Resized += MakeRoom;
        DisposeOnUnbind(new GenericDisposable(() => _note.Resized -= MakeRoom));
        DisposeOnUnbind(_room.Subscribe(Model.SelectGlobalChannel));
        DisposeOnUnbind(_say.Subscribe(Say));
        DisposeOnUnbind(_words.SubscribeSubmit(_ => Say()));
        DisposeOnUnbind(_spar.Subscribe(Model.PostTeam));
        DisposeOnUnbind(_close.Subscribe(_overlay.CloseOverlay));
        DisposeOnUnbind(_clock.Subscribe(_ => _spar.Off = Model.MustWaitToPostTeam));
        _battle.SetActive(Model.IsOverBattle);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _entries.Clear();

    void Refresh()
    {
        _rooms.SetActive(Model.Channel is ChatChannelType.GLOBAL or ChatChannelType.ANNOUNCEMENT);
        _roomName.Value = _texts.GetText("chat.room", $"chat.button.language.{Model.Language}", Model.Room);
        _note.Setup(Model.Note);
        MakeRoom();
        _me.Setup(Model.Me);
        _spar.Object.SetActive(Model.CanPostTeam);
        _spar.Off = Model.MustWaitToPostTeam;
        _words.Rect.SizeDelta = _words.Rect.SizeDelta with { X = Model.CanPostTeam ? NarrowField : WideField };
        _words.Interactable = _say.Interactable = Model.CanWrite;
        _entries.SetContent(Model.Entries, entry => entry.Message.Id);
    }

    /// <summary>The messages begin below what stands above them.</summary>
    void MakeRoom()
    {
        var top = Top + (_rooms.ActiveSelf ? RoomsHeight : 0);
        _note.Rect.AnchoredPosition = _note.Rect.AnchoredPosition with { Y = -top };
        top += _note.Height;
        (_entries.Rect.SizeDelta, _entries.Rect.AnchoredPosition) = (_entries.Rect.SizeDelta with { Y = -top - Bottom }, _entries.Rect.AnchoredPosition with { Y = (Bottom - top) / 2 });
    }

    /// <summary>What couldn't be said comes back, unless the player writes something else by now.</summary>
    async Task<Result> Say()
    {
        var text = _words.Value.Trim();
        if (text.Length == 0) return Result.Ok;
        _words.Value = "";
        _words.Focus();
        var result = await Model.SendMessage(text);
        if (!result.Success && _words.Value.Length == 0) _words.Value = text;
        return result;
    }
}
