using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Lies over a hero's card and tells what else holds him. The first reason closes the card, the others only show their sign.</summary>
public sealed class LockedCardPresenter : Component
{
    [SceneField] SceneObject _maskPanel = null!;
    [SceneField] Button _maskButton = null!;
    [SceneField] Plaque _reason = null!;
    [SceneField] SceneObject _lockIcon = null!;
    [SceneField] ActionButton _exhaustButton = null!;
    IReadOnlyList<CapturingFeature> _locks = [];
    Action<CapturingFeature>? _clicked;
    IDisposable? _wake;

    /// <summary>The card that loses its colour with the first reason.</summary>
    public HeroCard? Card { get; set; }

    CapturingFeature First => _locks.Count > 0 ? _locks[0] : CapturingFeature.NONE;

    /// <param name="clicked">Somebody wants to know why; gets the first reason.</param>
    /// <param name="wake">Wakes a hero who is tired, for a price.</param>
    public void Setup(IReadOnlyList<CapturingFeature> lockedBy, Action<CapturingFeature>? clicked = null, Func<Task<Result>>? wake = null, Price price = default)
    {
        _clicked = clicked;
        _wake?.Dispose();
        _wake = wake == null ? null : _exhaustButton.Subscribe(wake);
        if (price.Cost > 0) _exhaustButton.SetIconWithValue(price);
        Refresh(lockedBy);
    }

    public void Refresh(IReadOnlyList<CapturingFeature> lockedBy)
    {
        _locks = lockedBy;
        bool canWake = _wake != null && lockedBy.Contains(CapturingFeature.TITAN_EXHAUSTED), closed = First != CapturingFeature.NONE;
        string reason = Reason(First);
        _maskPanel.SetActive(closed);
        if (Card != null && (closed || Card.State == CardState.Off)) Card.State = closed ? CardState.Off : CardState.Normal;
        _reason.LabelIds = reason;
        _reason.Object.SetActive(reason.Length > 0 && !canWake); // the apple says it, and leaves the face in sight
        _lockIcon.SetActive(lockedBy.Contains(CapturingFeature.HERO_LOCKED));
        _exhaustButton.Object.SetActive(canWake);
    }

    protected override void Awake() => _maskButton.Clicked += () => _clicked?.Invoke(First);
    protected override void OnDestroy() => _wake?.Dispose();

    static string Reason(CapturingFeature feature) => feature switch
    {
        CapturingFeature.TRAINING_ARENA => "heroes.card.training",
        CapturingFeature.TITAN_EXHAUSTED => "heroes.card.tired",
        CapturingFeature.HERO_LEVEL_MAXED => "heroes.card.top_level",
        CapturingFeature.TEAM_FULL => "heroes.card.team_full",
        CapturingFeature.PVP_DEFENDER => "heroes.card.defends",
        CapturingFeature.FUSION_INFO or CapturingFeature.FUSION_LOCK => "heroes.card.fusion",
        CapturingFeature.GUILD_WAR_TEAM or CapturingFeature.GUILD_WAR_ATTACK_LIMIT => "heroes.card.guild_war",
        CapturingFeature.GUILD_WAR_ATTACK => "heroes.card.has_fought",
        CapturingFeature.HERO_DUPLICATE => "heroes.card.duplicate",
        CapturingFeature.TAVERN_MISSION => "heroes.card.mission",
        CapturingFeature.BATTLE_RULES => "heroes.card.not_allowed",
        _ => "",
    };
}
