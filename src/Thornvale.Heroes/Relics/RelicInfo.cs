namespace Thornvale.Heroes.Relics;

/// <summary>A relic with what it does at its level, and for whom.</summary>
public sealed class RelicInfo : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _note = null!, _skill = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] DetailCards _cards = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(RelicData relic)
    {
        _icon.Setup(_looks.OfRelic(relic.Config.RelicId, relic.Level));
        _name.IDS = LocalizationHelper.RelicName(relic.Name);
        _note.Value = _cards.Of(relic).Note;
        _skill.Value = HighlightedNumbers.In(_texts.GetText(LocalizationHelper.PassiveSkillDescriptionKey(relic.LeveledPassiveEffectId)));
    }
}
