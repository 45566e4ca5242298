using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Altar.Summoning.Fusion;

public sealed class MissingLevelAscensionWindowPresenter : WindowPresenter<MissingLevelAscensionWindow>
{
    [SceneField] LocalizableText _description = null!;
    [SceneField] NewHeroCardPresenter _currentHero = null!, _targetHero = null!;
    [SceneField] ActionButton _cancel = null!, _confirm = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var (target, learns) = (Model.Target, Model.NextStep == Mode.LEVEL_UP);
        _currentHero.Setup(Model.CurrentHero);
        _targetHero.Setup(target.AsHero());
        _description.SetIdsWithParams(
            !Model.LacksStars ? "altar.fusions.toast.missing_level"
            : learns ? "altar.fusions.toast.missing_ascension.level_first" : "altar.fusions.toast.missing_ascension",
            [$"{target.Ascension}", $"{(Model.LacksStars ? Model.TopLevel : target.Level)}"]);
        _confirm.LabelIds = learns ? "heroes.buttons.level_up" : "heroes.buttons.ascension";
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
    }
}
