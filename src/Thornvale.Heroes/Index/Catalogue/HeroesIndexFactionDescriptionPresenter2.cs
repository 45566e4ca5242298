namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>The head of a chapter.</summary>
public sealed class HeroesIndexFactionDescriptionPresenter2 : Component
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] LocalizableText _name = null!, _description = null!;
    [SceneField] Text _counter = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(FactionState faction)
    {
        _banner.Setup(AssetPaths.FactionIcon(faction.Faction, small: false));
        _name.IDS = LocalizationHelper.CreatureFactionName(faction.Faction);
        _description.IDS = LocalizationHelper.CreatureFactionDescription(faction.Faction);
        _counter.Value = _texts.FormatAsScope(faction.Counter.Current, faction.Counter.Max);
    }
}
