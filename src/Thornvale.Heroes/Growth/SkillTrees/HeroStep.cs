namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>A hero as he is, and as he must become.</summary>
public sealed record HeroStep(Creature Now, Creature Then);

public sealed class HeroStepPresenter : PanelBase<HeroStep>
{
    [SceneField] NewHeroCardPresenter _now = null!, _then = null!;

    protected override void BindModel()
    {
        _now.Setup(Model.Now);
        _then.Setup(Model.Then);
    }
}
