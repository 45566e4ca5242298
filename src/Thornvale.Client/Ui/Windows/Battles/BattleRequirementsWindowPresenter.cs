using System.Globalization;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

public sealed class BattleRequirementsWindowPresenter : WindowPresenter<BattleRequirementsWindow>
{
    [SceneField] HeroesRestrictions _classes = null!, _colors = null!, _factions = null!, _rarities = null!, _ascension = null!;
    [SceneField] SceneObject _restrictions = null!, _loadingIndicator = null!;
    [SceneField] ActionButton _confirmButton = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirmButton.Subscribe(Close));
        Model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChanged -= Refresh;

    void Refresh()
    {
        _loadingIndicator.SetActive(!Model.HasLoadedRules);
        _restrictions.SetActive(Model.HasLoadedRules);
        var heroes = Model.Heroes;
        _classes.Setup(heroes.ClassRestrictions);
        _colors.Setup(heroes.ColorRestrictions);
        _factions.Setup(heroes.FactionRestrictions);
        _rarities.Setup(heroes.RarityRestrictions);
        _ascension.Setup(heroes.AscensionRestrictions.Select(stars => int.TryParse(stars, CultureInfo.InvariantCulture, out var count) ? count : 0).Where(count => count > 0).Order().Take(1));
    }
}
