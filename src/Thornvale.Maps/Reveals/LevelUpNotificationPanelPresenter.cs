using System.Globalization;

namespace Thornvale.Maps.Reveals;

public sealed class LevelUpNotificationPanelPresenter : RevealPresenter<LevelUpNotificationPanel>
{
    const float PrizeDelay = .4f, AllPrizes = 2.4f, Swollen = 1.5f;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] Text[] _level = null!;
    [SceneField] Text _oldLevel = null!, _newLevel = null!;
    [SceneField] Image _prestige = null!;
    [SceneField] RectTransform _crest = null!;
    [SceneField] ScrollView _prizes = null!;
    [SceneField] CanvasGroup _titleGroup = null!, _levels = null!, _bottom = null!;
    [SceneField] SceneObject _yours = null!, _waiting = null!, _inThePass = null!, _ticket = null!;
    [SceneField] Template _prize = null!;
    [SceneField] ActionButton _toThePass = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        _title.TitleIds = Model.IsPrestigeUp ? "level_up_window.prestige_up_title" : "level_up_window.level_up_title";
        ShowLevel(Model.PreviousLevel);
        (_oldLevel.Value, _newLevel.Value) = (Number(Model.PreviousLevel), Number(Model.Level));
        _prestige.Sprite = _assets.Get<Sprite>(PlayerIconPresenter.PrestigeBadge(Model.Prestige));
        _toThePass.Object.SetActive(Model.HasBattlePass);
        _waiting.SetActive(Model.Prizes.Any(prize => prize.WaitsInPass));
        _ticket.SetActive(!Model.BattlePassPremiumUnlocked && Model.Prizes.Any(prize => prize.PremiumAmount > 0));
        DisposeOnUnbind(_toThePass.Subscribe(Model.GoToBattlePass));
        _analytics.Send(_analytics.GamePreparationEvents.LevelUpPlayer(Model.Level, Model.Prestige));
        if (Model.IsPrestigeUp) _analytics.Send(_analytics.GamePreparationEvents.PrestigeUpPlayer(Model.Prestige));
        base.BindModel();
    }

    protected override void UnbindModel()
    {
        base.UnbindModel();
        foreach (var prize in _yours.Children.Concat(_inThePass.Children).ToArray()) prize.Destroy();
    }

    void ShowLevel(int level)
    {
        foreach (var text in _level) text.Value = Number(level);
    }

    void Rise()
    {
        ShowLevel(Model.Level);
        _sounds.PlayUISound(UISoundId.AccountUpgraded);
    }

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>The crest comes with the old level, swells, and settles with the new one.</summary>
    protected override Sequence Celebrate()
    {
        _titleGroup.Alpha = _levels.Alpha = 0;
        Hide(_bottom);
        var celebration = new Sequence()
            .Insert(.2f, () => _sounds.PlaySound("LevelCrest")).Insert(.2f, _crest.ScaleTo(1, .6f).From(default).Ease(Eases.OutBack))
            .Insert(1, _crest.ScaleTo(Swollen, .5f)).Insert(1.5f, _crest.ScaleTo(1, .5f).Ease(Eases.OutBack)).Insert(1.5f, _confetti.Play)
            .Insert(1.4f, Tween.Value(0, 1, .1f, part => { if (part == 1) Rise(); })) // a callback would be passed over when skipped
            .Insert(1, _titleGroup.FadeTo(1, .5f)).Insert(1.6f, _levels.FadeTo(1, .6f)).Insert(2.2f, Appear(_bottom, .5f));
        var pause = Math.Min(PrizeDelay, AllPrizes / Model.Prizes.Count);
        foreach (var (place, prize) in Model.Prizes.OrderBy(prize => prize.WaitsInPass).ThenBy(prize => prize.FreeAmount == 0).Index())
        {
            var view = _prize.Instantiate<LevelUpPrizeItem>(prize.WaitsInPass ? _inThePass : _yours);
            view.Setup(prize, Model.BattlePassPremiumUnlocked);
            celebration.Insert(2.2f + pause * place, view.Object.Get<CanvasGroup>()!.FadeTo(1, PrizeDelay).From(0));
        }
        _prizes.NormalizedPosition = new(0, 1); // several levels at once bring more than can be seen
        return celebration;
    }
}
