namespace Thornvale.Social.Chat.Entries;

/// <summary>A team that waits for somebody to fight it, and the button that leads there. After a day it is gone.</summary>
public sealed class ChatChallenge : Component
{
    [SceneField] SceneObject _team = null!;
    [SceneField] List<HeroFace> _heroes = null!;
    [SceneField] SceneObject _expired = null!;
    [SceneField] ActionButton _follow = null!;
    [Inject] IServerClock _clock = null!;
    SpeechEntry _entry = null!;
    ChatEntryActions _actions = null!;

    public void Setup(SpeechEntry entry, ChatEntryActions actions)
    {
        (_entry, _actions) = (entry, actions);
        foreach (var (slot, face) in _heroes.Index())
        {
            var hero = entry.Team.ElementAtOrDefault(slot);
            face.Object.SetActive(hero != null);
            if (hero != null) face.Setup(hero, () => actions.OpenHero(hero).Forget(), withLevel: true);
        }
        _follow.LabelIds = entry.Offer switch
        {
            ChatOffer.INVITE => "chat.sparring.invite_button",
            ChatOffer.SHOW_RESULT => "chat.sparring.result_button",
            ChatOffer.SEE_GUILD => "chat.announcement.join",
            _ => "chat.sparring.fight_button",
        };
        _follow.Off = actions.IsLocked(entry);
        Refresh(_clock.CurrentServerTime);
    }

    void Refresh(long now)
    {
        if (_entry == null) return;
        var isGone = _entry.Team.Count > 0 && _entry.Message.Content.SparringTeamExpirationTimestamp < now;
        _team.SetActive(!isGone);
        _expired.SetActive(isGone);
        _follow.Object.SetActive(!isGone && _entry.Offer != ChatOffer.NONE);
    }

    protected override void Awake() => _follow.Subscribe(() => _actions.Follow(_entry));
    protected override void OnEnable() => _clock.Tick += Refresh;
    protected override void OnDisable() => _clock.Tick -= Refresh;
}
