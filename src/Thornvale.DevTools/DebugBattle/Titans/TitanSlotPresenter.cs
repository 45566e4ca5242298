namespace Thornvale.DevTools;

public sealed class TitanSlotPresenter : Component
{
    [SceneField] LongPressButton _button = null!;
    [SceneField] Image _background = null!;
    [SceneField] ImageFromBundle2 _portrait = null!, _skillIcon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] StarRow _ascensionStars = null!;
    [SceneField] LevelBadge _levelFlag = null!;
    [SceneField] SceneObject _check = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];

    TitanSlot? _slot;

    protected override void Awake()
    {
        _button.Subscribe(() => _slot?.PressAction());
        _button.SubscribeLongPress(() => _slot?.LongPressAction());
    }

    public void Setup(TitanSlot slot)
    {
        _slot = slot;
        var titan = slot.Creature;
        _background.Sprite = _grounds.For(titan.Color);
        _portrait.Setup(AssetPaths.Avatar(titan.AppearanceId));
        _name.IDS = LocalizationHelper.CreatureName(titan.CreatureConfigId);
        _skillIcon.Setup(slot.IconId);
        _ascensionStars.Count = titan.Ascension;
        (_levelFlag.Level, _levelFlag.TileColor) = (titan.Level, titan.Color);
        _check.SetActive(slot.Selected);
    }
}
