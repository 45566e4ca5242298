using System.Globalization;

namespace Thornvale.Client.Ui.Windows;

public sealed class BattleRequirementsWindowPresenter : SpecialRulesWindowPresenter<BattleRequirementsWindow>
{
    [SceneField] HeroesRestrictions _classes = null!, _colors = null!, _factions = null!, _rarities = null!, _ascension = null!;
    [SceneField] SceneObject _restrictions = null!;

    protected override void ShowRules()
    {
        _restrictions.SetActive(Model.HasLoadedRules);
        var heroes = Model.Heroes;
        _classes.Setup(heroes.ClassRestrictions);
        _colors.Setup(heroes.ColorRestrictions);
        _factions.Setup(heroes.FactionRestrictions);
        _rarities.Setup(heroes.RarityRestrictions);
        _ascension.Setup(heroes.AscensionRestrictions.Select(stars => int.TryParse(stars, CultureInfo.InvariantCulture, out var count) ? count : 0)
            .Where(count => count > 0).Order().Take(1));
    }
}
