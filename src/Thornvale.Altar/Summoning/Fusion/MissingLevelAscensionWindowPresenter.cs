using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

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
        var (target, lacksLevel) = (Model.Target, Model.Reason == Status.MISSING_LEVEL);
        _currentHero.Setup(Model.CurrentHero);
        _targetHero.Setup(target.AsHero());
        _targetHero.Card.Mark = null;
        _description.SetIdsWithParams(lacksLevel ? "altar.fusions.toast.missing_level" : "altar.fusions.toast.missing_ascension", [$"{target.Ascension}", $"{target.Level}"]);
        _confirm.LabelIds = lacksLevel ? "heroes.buttons.level_up" : "heroes.buttons.ascension";
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
    }
}
