using System.Numerics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>A hero's card below the board. It rises when its hero acts, and glows when the skill is ready.</summary>
public sealed class HeroPresenter : CreatureView
{
    const float Raised = 14;
    [SceneField] HeroCard _card = null!;
    [SceneField] RectTransform _lift = null!;
    [SceneField] SceneObject _ready = null!, _halo = null!, _shade = null!;
    bool _isReady, _acts;

    public override void Setup(CreatureBattleState creature, CreatureInputEventHandler? input)
    {
        base.Setup(creature, input);
        _card.Portrait = Assets.Get<Sprite>($"{creature.Creature.AppearanceId}_card");
        _card.TileColor = creature.Creature.GetAppearanceColor();
        _card.Rarity = creature.Creature.Rarity;
        _card.State = Dead ? CardState.Off : CardState.Normal;
        _isReady = creature.SkillReady;
        _acts = false;
        ShowState();
    }

    public override Vector2 GetPosition() => Rect.ToWorld(new(0, 20));

    public override Tween Spawn()
    {
        Object.SetActive(true);
        var rest = Rect.AnchoredPosition;
        Rect.AnchoredPosition = rest - new Vector2(0, 350);
        return Rect.MoveTo(rest, .4f).Ease(Eases.OutBack);
    }

    public override Tween? StartRound()
    {
        _acts = true;
        ShowState();
        return null;
    }

    public override Tween? EndRound()
    {
        _acts = false;
        ShowState();
        return null;
    }

    public override Tween AttackedAnimation()
    {
        Sounds.PlayGameplaySound(GameplaySound.HeroHit);
        return _lift.Shake(12, .3f);
    }

    public override void SelectionModeChange(bool selectable) => _halo.SetActive(selectable || _acts || _isReady);

    protected override void ShowReady(bool ready)
    {
        if (ready && !_isReady) Sounds.PlayGameplaySound(GameplaySound.HeroManaLoaded);
        _isReady = ready;
        ShowState();
    }

    void ShowState()
    {
        _ready.SetActive(_isReady && !Dead);
        _halo.SetActive(!Dead && (_isReady || _acts));
        _shade.SetActive(!Dead && !_isReady && !_acts);
        _lift.MoveTo(new(0, _acts && !Dead ? Raised : 0), .15f);
    }

    protected override void Die()
    {
        Sounds.PlayGameplaySound(GameplaySound.HeroDeath);
        _card.State = CardState.Off;
        _isReady = false;
        ShowState();
    }

    protected override void Rise()
    {
        _card.State = CardState.Normal;
        ShowState();
    }
}
