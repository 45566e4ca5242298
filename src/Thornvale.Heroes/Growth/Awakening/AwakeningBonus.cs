namespace Thornvale.Heroes.Growth.Awakening;

public sealed class AwakeningBonus : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] Text _percentage = null!;
    [SceneField] LocalizableText _statName = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(StatisticsModification bonus)
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(bonus.Statistics));
        _percentage.Value = _texts.FormatStat(bonus.Statistics, bonus.ModificationType, MathF.Truncate(bonus.Value), withSign: true);
        _statName.IDS = LocalizationHelper.GearMainStat(bonus.Statistics);
    }
}
