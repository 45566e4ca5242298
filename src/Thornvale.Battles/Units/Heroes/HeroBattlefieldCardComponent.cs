using System.Numerics;

namespace Thornvale.Battles.Units.Heroes;

/// <summary>The card itself. It rises when its hero acts, flashes when the skill becomes ready, and shrinks back from hits.</summary>
public sealed class HeroBattlefieldCardComponent : Component
{
    const float CardSelectOffset = 12, CardSelectDuration = .1f, CardBumpOffset = 10, CardBumpDuration = .2f, CardDeselectDuration = .3f;
    const int CardBumpRepeats = 4;
    [SceneField] HeroCard _card = null!;
    [SceneField] RectTransform _root = null!, _cardBody = null!;
    [SceneField] SceneObject _selectionIndicator = null!, _readySign = null!;
    [SceneField] Image _avatarHit = null!, _inactiveShade = null!, _whiteOverlay = null!, _highlight = null!;
    [SceneField] ParticleEmitter _explosionFx = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] IAssets _assets = null!;
    Sequence? _selectionSequence, _reactOnHitSequence, _hitCardSequence;
    bool _skillReady;

    public void Setup(Creature creature)
    {
        foreach (var sequence in new[] { _selectionSequence, _reactOnHitSequence, _hitCardSequence }) sequence?.Kill();
        _root.AnchoredPosition = _cardBody.AnchoredPosition = default;
        (_cardBody.Scale, _cardBody.Rotation) = (new(1), 0);
        _card.Portrait = _assets.Get<Sprite>(AssetPaths.Card(creature.AppearanceId));
        (_card.TileColor, _card.Rarity, _card.Level) = (creature.GetAppearanceColor(), creature.Rarity, creature.Level);
        _skillReady = false;
        _avatarHit.Alpha = _whiteOverlay.Alpha = _highlight.Alpha = 0;
        _selectionIndicator.SetActive(false);
        _readySign.SetActive(false);
    }

    public void UpdateState(HeroPresenterState state)
    {
        _card.State = state == HeroPresenterState.DEAD ? CardState.Off : CardState.Normal;
        _inactiveShade.Object.SetActive(state != HeroPresenterState.ACTIVE);
    }

    public void OnUpdateMana(bool skillReady)
    {
        if (skillReady == _skillReady) return;
        _skillReady = skillReady;
        _readySign.SetActive(skillReady);
        if (!skillReady) return;
        _highlight.Rect.Scale = new(1);
        new Sequence().Id("HeroBattlefieldCardComponent - SkillReady")
            .Append(_highlight.Rect.ScaleTo(1.25f, .5f)).Join(_highlight.FadeTo(1, .5f)).Join(_whiteOverlay.FadeTo(.45f, .5f))
            .Append(_explosionFx.Play)
            .Append(_highlight.Rect.ScaleTo(1, .2f)).Join(_highlight.FadeTo(0, .5f)).Join(_whiteOverlay.FadeTo(0, .5f));
    }

    public Sequence OnSelectAttacker()
    {
        _selectionSequence?.Kill();
        _selectionIndicator.SetActive(true);
        return _selectionSequence = new Sequence().Id("HeroBattlefieldCardComponent - SelectAttacker")
            .Append(_root.MoveYTo(CardSelectOffset, CardSelectDuration))
            .Append(_root.MoveYTo(CardSelectOffset + CardBumpOffset, CardBumpDuration).Loops(CardBumpRepeats, LoopKind.Yoyo));
    }

    public Sequence OnDeselectAttacker()
    {
        _selectionSequence?.Kill();
        return _selectionSequence = new Sequence().Id("HeroBattlefieldCardComponent - DeselectAttacker")
            .Append(_root.MoveYTo(0, CardDeselectDuration))
            .Append(() => _selectionIndicator.SetActive(false));
    }

    public Sequence AttackedAnimation()
    {
        _hitCardSequence?.Kill(complete: true);
        _soundsManager.PlayGameplaySound(GameplaySound.HeroHit);
        _avatarHit.Alpha = .6f;
        return _hitCardSequence = new Sequence().Id("HeroPresenter - AttackedAnimation")
            .Insert(0, _avatarHit.FadeTo(0, .5f))
            .Insert(0, _cardBody.ScaleTo(1.1f, .25f)).Insert(0, _cardBody.MoveYTo(-50, .25f))
            .Insert(.25f, _cardBody.ScaleTo(1, .25f)).Insert(.25f, _cardBody.MoveYTo(0, .25f))
            .Interval(.1f);
    }

    /// <summary>Ducks a little, and a direct neighbour also leans away.</summary>
    public Sequence NeighbourAttackedAnimation(Vector2 direction, bool isNeighbour)
    {
        if (_reactOnHitSequence is { Running: true }) return _reactOnHitSequence;
        const float there = .15f, back = .35f, later = .04f;
        _reactOnHitSequence = new Sequence().Insert(0, _cardBody.MoveYTo(-10, there)).Insert(there, _cardBody.MoveYTo(0, back));
        if (!isNeighbour) return _reactOnHitSequence;
        return _reactOnHitSequence
            .Insert(0, _cardBody.MoveXTo(-10 * direction.X, there)).Insert(later, _cardBody.RotateTo(2 * direction.X, there))
            .Insert(there, _cardBody.MoveXTo(0, back)).Insert(there + later, _cardBody.RotateTo(0, back));
    }
}
