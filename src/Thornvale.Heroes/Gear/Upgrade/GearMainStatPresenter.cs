namespace Thornvale.Heroes;

/// <summary>What a piece gives most of all, now and after the next level, with the chance of reaching it.</summary>
public sealed class GearMainStatPresenter : Component
{
    const string ChanceColor = "#e3e840", BoostChanceColor = "#ed8b17";

    [SceneField] Image _icon = null!, _upgradeBar = null!;
    [SceneField] LocalizableText _name = null!, _max = null!, _chance = null!;
    [SceneField] Text _value = null!, _next = null!;
    [SceneField] SceneObject _upgrade = null!;
    [SceneField] CanvasGroup _success = null!, _failure = null!;
    [SceneField] float _fillDuration = .75f, _waitDuration = .5f, _fadeDuration = .25f;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="showsNext">The piece can still rise.</param>
    public void Refresh(Gear gear, GearUpgradeInfo info, bool showsNext, GearUpgradeWindow.BoosterUpgradeStatus booster)
    {
        var stat = gear.MainStat;
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(stat.Statistics));
        _name.IDS = LocalizationHelper.GearMainStat(stat.Statistics);
        _value.Value = _texts.FormatStat(stat);
        foreach (var part in (SceneObject[])[_upgrade, _max.Object, _chance.Object]) part.SetActive(showsNext);
        if (!showsNext) return;
        _next.Value = _texts.FormatStat(stat.Statistics, stat.ModificationType, info.MainValueNext);
        _max.SetParameters([_texts.FormatAsRawNumber(info.MaxLevel), _texts.FormatStat(stat.Statistics, stat.ModificationType, info.MainValueMax)]);
        string rate = _texts.FormatAsRawNumberWithPercent(info.SuccessRate);
        _chance.SetParameters([booster switch
        {
            GearUpgradeWindow.BoosterUpgradeStatus.GUARANTEED => Colored(_texts.FormatAsRawNumberWithPercent(100), ChanceColor),
            GearUpgradeWindow.BoosterUpgradeStatus.DOUBLE_RANDOM => $"{Colored(rate, ChanceColor)} {Colored(rate, BoostChanceColor)}",
            _ => Colored(rate, ChanceColor),
        }]);
    }

    public async Task AnimateUpgradeProcess(CancellationToken cancel)
    {
        (_success.Alpha, _failure.Alpha, _upgradeBar.FillAmount) = (0, 0, 0);
        await _upgradeBar.FillTo(1, _fillDuration).Wait(cancel);
    }

    public async Task AnimateResult(bool success, CancellationToken cancel)
    {
        var message = success ? _success : _failure;
        (_upgradeBar.FillAmount, message.Alpha) = (0, 1);
        message.Object.Rect.KillTweens();
        await new Sequence().Append(message.Object.Rect.ScaleTo(1, .2f).From(new(.7f)).Ease(Eases.OutBack)).Interval(_waitDuration)
            .Append(message.FadeTo(0, _fadeDuration)).Wait(cancel);
    }

    static string Colored(string text, string color) => $"<color={color}>{text}</color>";
}
