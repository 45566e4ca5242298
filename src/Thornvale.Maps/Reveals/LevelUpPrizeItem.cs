namespace Thornvale.Maps.Reveals;

/// <summary>What a new level gives of an item: to everybody, and with the premium pass.</summary>
public sealed class LevelUpPrizeItem : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Image _free = null!, _premium = null!, _lock = null!;
    [SceneField] CanvasGroup _look = null!;
    [SceneField] Text _freeAmount = null!, _premiumAmount = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(LevelUpNotificationPanel.Prize prize, bool premiumUnlocked)
    {
        _icon.Setup(new RewardItem { Name = prize.Item.Name });
        _name.IDS = LocalizationHelper.GameItemName(prize.Item.Name);
        Show(_free, _freeAmount, prize.FreeAmount);
        Show(_premium, _premiumAmount, prize.PremiumAmount);
        _lock.Object.SetActive(!premiumUnlocked);
        _premium.Alpha = premiumUnlocked ? 1 : .5f;
        _look.Alpha = prize.FreeAmount > 0 || premiumUnlocked ? 1 : .5f; // he would get it with the pass
    }

    void Show(Image box, Text text, int amount)
    {
        box.Object.SetActive(amount > 0);
        text.Value = $"+{_texts.FormatAsNumber(amount)}";
    }
}
