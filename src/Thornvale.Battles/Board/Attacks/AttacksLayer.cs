using Autofac;

namespace Thornvale.Battles.Board.Attacks;

public sealed class AttacksLayer : Component, ISceneInstaller
{
    [SceneField] AttacksOverlay _attacks = null!;
    [SceneField] SkillsOverlayPresenter _skills = null!;
    [SceneField] SkillTargetWindowPresenter _target = null!;
    [SceneField] BattlefieldComboPanelPresenter _combo = null!;
    [SceneField] TeamDamageCounterPresenter _damage = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_attacks);
        services.Instance(_skills);
        services.Instance(_target);
        services.Instance(_combo);
        services.Instance(_damage);
    }
}
