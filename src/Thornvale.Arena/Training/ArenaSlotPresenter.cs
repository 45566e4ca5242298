namespace Thornvale.Arena.Training;

/// <summary>A yard with its man of straw. He and the sky tell how far the hero is who trains there.</summary>
public sealed class ArenaSlotPresenter : Component, IUpdate
{
    enum Look { CLOSED, FREE, FRESH, WORN, DONE }

    const float BetweenBlows = 3, Half = .5f;
    /// <summary>Alone he stands in the middle.</summary>
    const float Middle = 246, Aside = 130;
    /// <summary>Somebody who trains can also be called home.</summary>
    const float Wide = 460, Narrow = 292;
    /// <summary>Each of the first yards sounds different.</summary>
    const int Sounds = 3;

    [SceneField] Image _sky = null!, _ground = null!;
    [SceneField] Figure _dummy = null!, _hero = null!;
    [SceneField] SceneObject _halo = null!, _door = null!;
    [SceneField] Plaque _gain = null!, _yardLevel = null!, _upgradePrice = null!;
    [SceneField] Button _scene = null!;
    [SceneField] ParticleEmitter _straw = null!;
    [SceneField] SignButton _upgrade = null!;
    [SceneField] Text _level = null!;
    [SceneField] LocalizableText _nameText = null!, _note = null!;
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] ActionButton _action = null!, _home = null!;
    [SceneField] Sprite _row = null!, _readyRow = null!;
    /// <summary>For a free yard and for each stage of the training.</summary>
    [SceneField] Sprite[] _skies = [];
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    ArenaPanel? _panel;
    int _id;
    Look _look;
    float _rest = BetweenBlows;

    ArenaSlot Slot => _panel!.Slots[_id];

    public bool IsDone => _look == Look.DONE;
    public bool IsTaken => _look is Look.FRESH or Look.WORN or Look.DONE;

    protected override void Awake()
    {
        _action.Subscribe(Act);
        _home.Subscribe(BringHome);
        _upgrade.Subscribe(() => _panel!.Upgrade(_id));
        _scene.Subscribe(() => Slot.Unlocked ? Choose() : Task.CompletedTask);
        _hero.Event += name =>
        {
            if (name == "strike" && _look is (Look.FRESH or Look.WORN)) Hit();
        };
    }

    Task<Result> Act()
    {
        if (!Slot.Unlocked) return _panel!.Unlock(_id);
        return _look == Look.DONE ? Collect() : Choose();
    }

    /// <summary>The hero is proud, and a fresh man of straw pops up.</summary>
    public async Task<Result> Collect()
    {
        var result = await _panel!.Collect(_id);
        if (!result.Success) return result;
        _ = _dummy.Rect.ScaleTo(_dummy.Rect.Scale, .4f).From(new System.Numerics.Vector2(.2f)).Ease(Eases.OutBack);
        _hero.Play("win");
        _hero.Queue("idle", loop: true);
        return result;
    }

    public Task<Result> BringHome() => _panel!.BringHome(_id);

    async Task<Result> Choose()
    {
        await _panel!.Choose(_id);
        return Result.Ok;
    }

    public void Setup(ArenaPanel panel, int id)
    {
        (_panel, _id) = (panel, id);
        var hero = panel.HeroIn(Slot);
        _hero.Data = hero != null && _assets.Has(typeof(FigureData), hero.AppearanceId) ? _assets.Get<FigureData>(hero.AppearanceId) : null;
        _dummy.Rect.AnchoredPosition = _dummy.Rect.AnchoredPosition with { X = hero == null ? Middle : Aside };
        _dummy.Object.SetActive(Slot.Unlocked);
        _door.SetActive(!Slot.Unlocked);
        _gain.Object.SetActive(hero != null);
        if (hero != null) _gain.Label = _texts.GetText(panel.IsFaster ? "arena.slot.title.per_hour.prime" : "arena.slot.title.per_hour",
            _texts.FormatAsShortNumber((int)panel.GetHourlyGain(Slot, hero)));
        var better = Slot.Unlocked ? panel.NextLevelOf(Slot) : null;
        _upgrade.Object.SetActive(better != null);
        if (better?.CostToUpgrade is { } price)
            _upgradePrice.Label = $"<sprite name=\"{AssetPaths.ItemIconSmall(price.CurrencyItem)}\"> {_texts.FormatAsNumber(price.Cost)}";
        _yardLevel.Object.SetActive(Slot.Unlocked);
        _yardLevel.Label = _texts.GetText("arena.slot.yard", _texts.FormatAsScope(Slot.SlotLevel, panel.HighestSlotLevel));
        _nameText.IDS = hero != null ? LocalizationHelper.CreatureName(hero.CreatureConfigId) : Slot.Unlocked ? "arena.slot.free" : "arena.slot.closed";
        _level.Value = hero == null ? "" : _texts.GetText("arena.slot.level", _texts.FormatAsScope(hero.Level, panel.HighestLevelOf(hero)));
        _note.IDS = hero != null ? "" : Slot.Unlocked ? "arena.slot.free.note" : "arena.slot.closed.note";
        _progress.Object.SetActive(hero != null);
        _home.Object.SetActive(hero != null);
        _action.Rect.SizeDelta = _action.Rect.SizeDelta with { X = hero != null ? Narrow : Wide };
        _look = (Look)(-1); // all of it is drawn anew
    }

    public void ShowTime(long now)
    {
        if (_panel == null) return;
        var hero = _panel.HeroIn(Slot);
        var progress = hero == null ? 0 : _panel.GetProgress(Slot, hero, now);
        Show(!Slot.Unlocked ? Look.CLOSED
            : hero == null ? Look.FREE
            : Slot.GetJobState(now) == ArenaSlot.JobState.FINISHED ? Look.DONE
            : progress < Half ? Look.FRESH : Look.WORN);
        _progress.Reset(_look == Look.DONE ? 1 : progress);
        _progress.Label = _look == Look.DONE ? _texts.GetText("arena.slot.level_ready") : _texts.FormatAsTimer(Math.Max(0, Slot.EndTimestamp - now), 2);
    }

    void Show(Look look)
    {
        if (look == _look) return;
        _look = look;
        _halo.SetActive(look == Look.DONE);
        _ground.Sprite = look == Look.DONE ? _readyRow : _row;
        if (look != Look.CLOSED) _sky.Sprite = _skies[look - Look.FREE];
        _dummy.Data = _assets.Get<FigureData>(look switch { Look.WORN => "dummy-worn", Look.DONE => "dummy-done", _ => "dummy" });
        _dummy.Play("idle", loop: true);
        _hero.Play("idle", loop: true);
        _action.Appearance = look switch
        {
            Look.DONE => ButtonConfig.AppearanceType.PURCHASE,
            Look.FREE => ButtonConfig.AppearanceType.DEFAULT,
            _ => ButtonConfig.AppearanceType.UNIMPORTANT,
        };
        _action.LabelIds = look switch
        {
            Look.CLOSED => "arena.slot.upgrade_button.unlock",
            Look.FREE => "arena.slot.choose",
            Look.DONE => _panel!.HeroIn(Slot) is { } hero && _panel.IsLastLevel(hero) ? "arena.slot.levelup_button.label_max" : "heroes.buttons.level_up",
            _ => "arena.slot.change",
        };
        if (look == Look.CLOSED) _action.SetIconWithValue(_panel!.UnlockCost(_id));
        else (_action.IconValue, _action.Icon) = ("", null);
        _action.Interactable = look != Look.CLOSED || _panel!.CanUnlock(_id);
    }

    /// <summary>Every few seconds the hero strikes. Where nobody trains, somebody else practises from afar.</summary>
    public void Update(float dt)
    {
        if (_look is not (Look.FREE or Look.FRESH or Look.WORN) || (_rest -= dt) > 0) return;
        _rest = BetweenBlows;
        if (_look == Look.FREE)
        {
            _rest += Random.Shared.NextSingle() * BetweenBlows * 2;
            _sounds.PlayDummyHit(_id % Sounds);
            Hit();
            return;
        }
        _hero.Play("attack");
        _hero.Queue("idle", loop: true);
    }

    /// <summary>Straw flies.</summary>
    void Hit()
    {
        _dummy.Play("hit");
        _dummy.Queue("idle", loop: true);
        _straw.Play();
    }
}
