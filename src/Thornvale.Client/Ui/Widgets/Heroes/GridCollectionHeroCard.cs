using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>One of the player's heroes in a list: to tap, to hold, with the reason why he cannot be taken.</summary>
public sealed class GridCollectionHeroCard : Component
{
    [SceneField] NewHeroCardPresenter _heroCard = null!;
    [SceneField] LongPressButton _button = null!;
    [SceneField] CardLockedIcons _lockedIcons = null!;
    [SceneField] CardKind _kind = null!;
    [SceneField] LockedCardPresenter _lockedCard = null!;
    [SceneField] ThinBar _levelProgress = null!;
    [SceneField] Plaque _textMark = null!;
    [SceneField] SceneObject _new = null!;
    [SceneField] LocalizableText _newWord = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] Gamestate _gamestate = null!;
    [Inject] IOnboardingState _onboarding = null!;

    /// <summary>Both get the hero's id.</summary>
    public Action<int>? Clicked { get; set; }
    public Action<int>? LongPressed { get; set; }
    public int HeroId { get; private set; }
    public HeroCard Card => _heroCard.Card;
    public LockedCardPresenter LockedCard => _lockedCard;
    public CardLockedIcons LockedIcons => _lockedIcons;
    /// <summary>A word over the portrait; nothing hides it.</summary>
    public string TextMark { set { _textMark.Label = value; _textMark.Object.SetActive(value.Length > 0); } }
    /// <summary>From 0 to 1; nothing hides the bar.</summary>
    public float? LevelProgress
    {
        set
        {
            _levelProgress.Object.SetActive(value != null);
            _levelProgress.Reset(value ?? 0);
            Card.FreeFoot = value != null ? 7 : 0;
        }
    }

    public void Setup(Creature hero)
    {
        _lockedCard.Card = Card;
        HeroId = hero.Id;
        bool teaches = _onboarding.IsActive; // then nothing distracts
        _heroCard.Setup(hero);
        _new.SetActive(!teaches && _gamestate.NotificationCollection.CheckNotification<HeroListNotificationDetails>(news => news.HeroId == $"{hero.Id}"));
        if (_new.ActiveSelf) _newWord.IDS = _texts.SaidOf(Card.NameIds, "heroes.card.new");
        (Card.State, TextMark, LevelProgress) = (CardState.Normal, "", null);
        _lockedCard.Setup([]);
        LockedIcons.Setup(null);
        _kind.Object.SetActive(false);
    }

    /// <summary>Shows his class and faction, too.</summary>
    public void ShowKind(Creature hero)
    {
        _kind.Object.SetActive(true);
        _kind.Setup(hero);
    }

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke(HeroId);
        _button.LongPressed += () => LongPressed?.Invoke(HeroId);
    }
}
