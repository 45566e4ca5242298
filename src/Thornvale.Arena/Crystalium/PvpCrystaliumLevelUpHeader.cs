namespace Thornvale.Arena.Crystalium;

/// <summary>Which statistic of which heroes a crystal strengthens.</summary>
public sealed class PvpCrystaliumLevelUpHeader : Component
{
    [SceneField] Image _icon = null!, _color = null!;
    [SceneField] LocalizableText _statName = null!, _colorName = null!;
    [SceneField] Sprite[] _colors = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(CrystalLevel crystal)
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(crystal.Statistic));
        _color.Sprite = _colors.For(crystal.Color);
        _statName.IDS = HeroStats.NameOf(crystal.Statistic);
        _colorName.IDS = $"crystalium.color.{crystal.Color.ToString().ToLowerInvariant()}";
    }
}
