using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

/// <summary>A place in the team: the hero who has it, or an invitation.</summary>
public sealed class TeamHeroSlot : Component
{
    [SceneField] LongPressButton _button = null!;
    [SceneField] NewHeroCardPresenter _card = null!;
    [SceneField] SceneObject _empty = null!, _halo = null!, _remove = null!;
    [SceneField] Text _invitation = null!;
    [SceneField] SignButton _leader = null!;
    [SceneField] Sprite _crown = null!;
    [SceneField] LockedCardPresenter _tired = null!;
    Creature? _hero;

    public bool Free => _hero == null;

    /// <summary>Somebody could come here, and an empty place shows it.</summary>
    public bool Invites
    {
        set
        {
            _invitation.Object.SetActive(value);
            _halo.SetActive(value && Free);
        }
    }

    public Action? Clicked { get; set; }
    public Action<Creature>? LongPressed { get; set; }
    public Action? LeaderClicked { get; set; }

    public void Setup(Creature? hero, bool isLeader)
    {
        (_hero, _tired.Card) = (hero, _card.Card);
        _card.Object.SetActive(hero != null);
        _empty.SetActive(hero == null);
        _leader.Object.SetActive(false);
        _halo.SetActive(false);
        _remove.SetActive(false);
        if (hero == null) return;
        _card.Setup(hero);
        _card.Card.Mark = isLeader ? _crown : null;
    }

    /// <summary>The hero has fought the titan.</summary>
    /// <param name="price">What it takes to wake him; nothing when he is awake.</param>
    public void SetTired(Price price, Func<Task<Result>> wake) =>
        _tired.Setup(price.Cost > 0 ? [CapturingFeature.TITAN_EXHAUSTED] : [], _ => Clicked?.Invoke(), wake, price);

    /// <summary>The hero can't fight now.</summary>
    public void SetLock(CapturingFeature reason) => _tired.Setup([reason], _ => Clicked?.Invoke());

    /// <summary>While the player edits the team.</summary>
    /// <param name="isTarget">The next hero comes here.</param>
    public void SetupForEdit(Creature? hero, bool isLeader, bool isTarget)
    {
        Setup(hero, isLeader: false); // his crown lies below, where it can be given to others
        _halo.SetActive(isTarget);
        _remove.SetActive(hero != null);
        _leader.Object.SetActive(hero != null);
        _leader.Off = !isLeader;
    }

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke();
        _button.LongPressed += () =>
        {
            if (_hero != null && LongPressed != null) LongPressed(_hero);
            else Clicked?.Invoke(); // slowly
        };
        _leader.Subscribe(() => LeaderClicked?.Invoke());
    }
}
