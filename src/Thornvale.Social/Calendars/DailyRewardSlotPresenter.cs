using SkiaSharp;

namespace Thornvale.Social.Calendars;

/// <summary>One day of a calendar. Only today's is lit; heroes and dragons come in person where there is room.</summary>
public sealed class DailyRewardSlotPresenter : Component
{
    const string Dressed = "redeem_code_calendar";
    const float Hop = .4f, Dusk = .25f, Stamp = .35f;

    [SceneField] Button _button = null!;
    [SceneField] Plaque _header = null!, _headerBelow = null!;
    [SceneField] SceneObject _ground = null!, _light = null!, _shade = null!, _todayFrame = null!, _person = null!;
    [SceneField] SceneObject _dusk = null!, _cover = null!, _usual = null!, _caption = null!, _halo = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] ImageFromUrl _ownGround = null!;
    [SceneField] ImageFromUrl[] _ownIcons = [];
    [SceneField] Image _tint = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] Text _amount = null!, _splash = null!;
    [SceneField] LocalizableText _name = null!, _rarity = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] CanvasGroup _claimed = null!;
    [SceneField] RectTransform _mark = null!, _prize = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    [Inject(Optional = true)] SoundsManager? _sounds = null; // the gallery is silent
    RewardItem? _reward;
    Func<RewardItem, Task>? _clicked;

    /// <summary>It stands in a room that is drawn already.</summary>
    public bool HasRoom { get; set; }
    /// <summary>It has no walls that could darken, and whoever lives there is larger than it is.</summary>
    public bool IsOpen { get; set; }
    /// <summary>How large figures stand here; 0 where only their portraits fit.</summary>
    public float FigureScale { get; set; }
    /// <summary>How high above the lower edge.</summary>
    public float FigureFloor { get; set; }

    protected override void Awake() => _button.Subscribe(() => _reward == null ? Task.CompletedTask : _clicked!(_reward));

    public void Show(SingleDayData day, CalendarPrizePanel calendar, Func<RewardItem, Task> clicked)
    {
        (_clicked, var isToday, var isTomorrow, var isTaken) = (clicked, calendar.IsToday(day), calendar.IsTomorrow(day), calendar.IsTaken(day));
        _ground.SetActive(!HasRoom);
        _header.Object.SetActive(!IsOpen);
        _headerBelow.Object.SetActive(IsOpen);
        var header = IsOpen ? _headerBelow : _header;
        var name = isToday ? "calendars.today" : isTomorrow ? "calendars.tomorrow" : "calendars.day";
        (header.Label, header.Off) = (_texts.GetText(name, _texts.FormatAsRawNumber(day.Id)), isTaken && !isToday);
        _todayFrame.SetActive(isToday && !IsOpen);
        _light.SetActive(isToday && !isTaken && !IsOpen);
        _halo.SetActive(isToday && !isTaken && IsOpen); // with no walls around it, the light has no edges
        _shade.SetActive(HasRoom && !isToday && !isTomorrow && !isTaken && !IsOpen);
        _dusk.SetActive(HasRoom && !IsOpen);
        _cover.SetActive(!HasRoom);
        (_claimed.Alpha, _mark.Scale, _prize.Scale) = (isTaken ? 1 : 0, System.Numerics.Vector2.One, System.Numerics.Vector2.One);
        ShowPromotion(day.Id, calendar.Calendar);
        if (day.Prize == _reward) return;
        _reward = day.Prize;
        ShowPrize(day.Prize);
    }

    /// <summary>The prize hops out, the light goes out, and the day gets its tick.</summary>
    public async Task Claim(CancellationToken cancel)
    {
        _sparks.Play();
        _sounds?.PlayGameplaySound(GameplaySound.GoldPickUp);
        await new Sequence()
            .Append(_prize.ScaleTo(1.3f, Hop / 2).Ease(Eases.OutQuad)).Append(_prize.ScaleTo(0, Hop / 2).Ease(Eases.InQuad))
            .Append(_claimed.FadeTo(1, Dusk)).Join(_mark.ScaleTo(1, Stamp).From(new(1.5f)).Ease(Eases.OutBack))
            .Append(_prize.ScaleTo(1, Dusk))
            .Wait(cancel);
        _light.SetActive(false);
        _halo.SetActive(false);
    }

    /// <summary>
    /// Calendars that come with a code have words, pictures and a ground of their own for each day: "d3_description_1", "d3_icon_1",
    /// "d3_background". What the prize looks like is part of such a ground.
    /// </summary>
    void ShowPromotion(int day, Calendar calendar)
    {
        var isDressed = calendar.Config.Id.Contains(Dressed, StringComparison.Ordinal);
        var ground = isDressed ? calendar.Assets.GetValueOrDefault($"d{day}_background", "") : "";
        string[] icons = isDressed ? InOrder(calendar.Assets, $"d{day}_icon_") : [];
        _ownGround.Show(ground);
        foreach (var (index, icon) in _ownIcons.Index()) icon.Show(icons.ElementAtOrDefault(index) ?? "");
        _usual.SetActive(ground.Length + icons.Length == 0);
        _amount.Object.SetActive(ground.Length == 0);
        _tint.Object.SetActive(isDressed && ground.Length == 0 && SKColor.TryParse(calendar.BackgroundColorHex, out var color) && (_tint.Color = color) == color);
        _splash.Value = isDressed ? string.Join('\n', InOrder(calendar.Texts, $"d{day}_description_").Select(_texts.GetTextOrWords)).Replace("\\n", "\n") : "";
        _caption.SetActive(_splash.Value.Length > 0);

        static string[] InOrder(Dictionary<string, string> own, string key) =>
            [.. own.Where(entry => entry.Key.StartsWith(key, StringComparison.Ordinal))
                .OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry => entry.Value)];
    }

    void ShowPrize(RewardItem prize)
    {
        var look = _looks.Of(prize);
        var appearance = FigureScale <= 0 ? null
            : _config.CreaturesConfig.GetCreatureConfig(prize.Name)?.AppearanceId ?? _config.DragonsConfig.GetConfig(prize.Name)?.AppearanceId;
        var isFigure = appearance != null && _assets.Has(typeof(FigureData), appearance);
        _icon.Setup(isFigure ? null : look.Picture);
        _figure.Object.SetActive(isFigure);
        if (isFigure)
        {
            _figure.Data = _assets.Get<FigureData>(appearance!);
            _figure.Rect.Scale = new(FigureScale);
            _figure.Rect.AnchoredPosition = new(0, FigureFloor);
        }
        _amount.Value = look.Amount;
        var hero = isFigure ? _config.CreaturesConfig.GetCreatureConfig(prize.Name) : null;
        _person.SetActive(hero != null);
        if (hero == null) return;
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        _rarity.IDS = _texts.SaidOf(_name.IDS, LocalizationHelper.Rarity(hero.Rarity));
        _stars.Count = hero.BaseAscension;
    }
}
