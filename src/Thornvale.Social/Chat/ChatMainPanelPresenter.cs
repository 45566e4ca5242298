using Thornvale.Client.Contracts.Chat;
using Thornvale.Social.Chat.Entries;
using Thornvale.Social.Chat.Notes;

namespace Thornvale.Social.Chat;

public sealed class ChatMainPanelPresenter : PanelBase<ChatMainPanel>
{
    const float Top = 132, RoomsHeight = 94, Bottom = 300, NarrowField = 600, WideField = 712;

    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] RecycledRows _entries = null!;
    [SceneField] Template _speech = null!, _notice = null!, _warResult = null!;
    [SceneField] ChatMeasure _measure = null!;
    [SceneField] List<ChatRoomButton> _rooms = null!;
    [SceneField] SceneObject _writing = null!, _announcing = null!, _listening = null!;
    [SceneField] PinnedNoteView _note = null!;
    [SceneField] TextField _words = null!;
    [SceneField] ActionButton _say = null!, _spar = null!, _announce = null!;
    [SceneField] PlayerIconPresenter _me = null!;
    [SceneField] SceneObject _battle = null!, _fire = null!;
    [SceneField] SignButton _close = null!;
    [Inject] ChatEntryActions _actions = null!;
    [Inject] GuildAnnouncing _announcements = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] IChatOverlay _overlay = null!;

    int _lastId;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        _entries.LengthOf = entry => _measure.HeightOf((ChatEntry)entry);
        _entries.SetViews(new MixedViews(_entries.Object)
            .With<ChatSpeech, SpeechEntry>(_speech, (view, entry) => view.Setup(entry, _measure, _actions, () => Model.Choose(entry)))
            .With<ChatWarResult, WarResultEntry>(_warResult, (view, entry) => view.Setup(entry))
            .With<ChatNotice, NoticeEntry>(_notice, (view, entry) => view.Setup(entry, _measure)));
    }

    protected override void BindModel()
    {
        _note.Resized += MakeRoom;
        DisposeOnUnbind(new GenericDisposable(() => _note.Resized -= MakeRoom));
        foreach (var (place, room) in _rooms.Index()) DisposeOnUnbind(room.Subscribe(() => Model.Enter(Model.Rooms[place])));
        DisposeOnUnbind(_announce.Subscribe(_announcements.Announce));
        DisposeOnUnbind(_say.Subscribe(SayAtOnce));
        DisposeOnUnbind(_words.SubscribeSubmit(_ => SayAtOnce()));
        DisposeOnUnbind(_spar.Subscribe(Model.PostTeam));
        DisposeOnUnbind(_close.Subscribe(_overlay.CloseOverlay));
        DisposeOnUnbind(_clock.Subscribe(_ => RefreshTimes()));
        _battle.SetActive(Model.IsOverBattle);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _entries.Clear();

    void Refresh()
    {
        foreach (var (place, button) in _rooms.Index()) ShowRoom(button, Model.Rooms.Count > place ? Model.Rooms[place] : ChatChannelType.DEFAULT);
        _note.Setup(Model.Note);
        MakeRoom();
        _me.Setup(Model.Me);
        _spar.Object.SetActive(Model.CanPostTeam);
        var isForGuilds = Model.Channel == ChatChannelType.ANNOUNCEMENT;
        _writing.SetActive(!isForGuilds);
        _announcing.SetActive(isForGuilds && _announcements.IsPermitted);
        _listening.SetActive(isForGuilds && !_announcements.IsPermitted);
        _words.Rect.SizeDelta = _words.Rect.SizeDelta with { X = Model.CanPostTeam ? NarrowField : WideField };
        _words.Interactable = _say.Interactable = Model.CanWrite;
        _entries.SetContent(Model.Entries, KeyOf);
        FollowOwnWords();
        RefreshTimes();
    }

    /// <summary>Rooms may give their messages the same numbers.</summary>
    object KeyOf(ChatEntry entry) => (Model.Channel, entry.GetType(), entry.Message.Id);

    /// <summary>Also when the player reads further up.</summary>
    void FollowOwnWords()
    {
        var last = Model.Entries.Count > 0 ? Model.Entries[^1] : null;
        if (last is SpeechEntry { IsOwn: true } && _lastId != 0 && last.Message.Id > _lastId) _entries.ScrollTo(KeyOf(last), .3f);
        _lastId = last?.Message.Id ?? 0;
    }

    void ShowRoom(ChatRoomButton button, ChatChannelType room)
    {
        button.Object.SetActive(room != ChatChannelType.DEFAULT);
        if (room == ChatChannelType.GLOBAL)
            button.Setup(room == Model.Channel, hasMore: true, isForNews: false,
                "chat.room", $"chat.button.language.{Model.Language}", _texts.FormatAsRawNumber(Model.Room));
        else button.Setup(room == Model.Channel, hasMore: false, isForNews: room == ChatChannelType.ANNOUNCEMENT,
            room switch { ChatChannelType.GUILD_WAR => "chat.war.all", ChatChannelType.GUILD_WAR_ALLIES => "chat.war.allies", _ => "chat.guilds" });
    }

    void RefreshTimes()
    {
        _fire.SetActive(_entries.FreeRoom >= _fire.Rect.Size.Y); // until enough has been said
        _spar.Off = Model.MustWaitToPostTeam;
        var rest = _announcements.Rest;
        _announce.Off = rest >= 0;
        _announce.LabelIds = rest >= 0 ? "" : "chat.announcement.button";
        _announce.Label = rest >= 0 ? _texts.GetText("chat.announcement_cooldown.toast", _texts.FormatAsTimer(rest, 2)) : "";
    }

    /// <summary>The messages begin below what stands above them.</summary>
    void MakeRoom()
    {
        var top = Top + (_rooms[0].Object.ActiveSelf ? RoomsHeight : 0);
        _note.Rect.AnchoredPosition = _note.Rect.AnchoredPosition with { Y = -top };
        top += _note.Height;
        (_entries.Rect.SizeDelta, _entries.Rect.AnchoredPosition) = (_entries.Rect.SizeDelta with { Y = -top - Bottom },
            _entries.Rect.AnchoredPosition with { Y = (Bottom - top) / 2 });
    }

    /// <summary>Neither the field nor its button waits until the server has heard the words before.</summary>
    void SayAtOnce() => Game.Actions.Run(this, Say);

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
