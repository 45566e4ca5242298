using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.MultiBattle;

/// <summary>A row for each rarity, and one for all of them above.</summary>
public sealed class MultiBattleAdvancedAutoSellSettingsWindowPresenter : WindowPresenter<MultiBattleAdvancedAutoSellSettingsWindow>
{
    [SceneField] SceneObject _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _clear = null!, _save = null!;
    readonly List<ChooseGearRarityStarSection> _sections = [];

    protected override void Close() => Model.Close();

    public override void Initialize()
    {
        foreach (var rarity in (CreatureRarity[])[CreatureRarity.UNDEFINED, .. MultiBattleAdvancedAutoSellSettingsFilter.Rarities])
        {
            var section = _row.Instantiate<ChooseGearRarityStarSection>(_rows);
            section.Setup(rarity, stars => Model.Toggle(rarity, stars));
            _sections.Add(section);
        }
    }

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_clear.Subscribe(Model.Clear));
        DisposeOnUnbind(_save.Subscribe(Model.SaveAction));
        Model.OnRefresh += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnRefresh -= Refresh;

    void Refresh()
    {
        foreach (var section in _sections) section.Refresh(Model.IsSelected);
    }
}
