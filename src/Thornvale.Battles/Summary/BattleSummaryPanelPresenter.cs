using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Summary;

/// <summary>The curtain call: the heroes on the stage, their stars above them, what they have won below.</summary>
public sealed class BattleSummaryPanelPresenter : PanelBase<BattleSummaryPanel>
{
    const float StarDelay = .25f, Glory = 2.5f;

    [SceneField] BattleBackground _place = null!;
    [SceneField] SceneObject _rays = null!, _times = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [SceneField] CurtainCall _team = null!;
    [SceneField] List<RectTransform> _stars = null!;
    [SceneField] List<Image> _starImages = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] TimeRecordPresenter _best = null!;
    [SceneField] LocalizableText _turns = null!, _note = null!, _noPrizesText = null!;
    [SceneField] HelperDamage _dragon = null!, _boosters = null!;
    [SceneField] SignButton _rules = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] SceneObject _heroes = null!;
    [SceneField] SceneObject _boosts = null!;
    [SceneField] Template _hero = null!, _fighter = null!, _boost = null!;
    [SceneField] Text _damage = null!, _noPrizes = null!, _first = null!;
    [SceneField] SpeedTicketCheckbox _ticket = null!;
    [SceneField] ActionButton _editTeam = null!, _stats = null!, _retry = null!, _proceed = null!;
    [SceneField] MBBattleSummaryOverlayPresenter _nextBattle = null!;
    [SceneField] Sprite _filledStar = null!, _emptyStar = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] ObjectHighlighter2 _highlighter = null!;
    [SceneField] OneButtonGuide _guide = null!;
    Sequence? _speech;
    readonly List<HeroSlotAfterBattle> _slots = [];
    readonly List<AccountBoostIcon> _boostIcons = [];

    public override void Initialize() => RegisterPresenter(model => model.NextBattle, _nextBattle);

    protected override void BindModel()
    {
        var results = Model.Results;
        _place.Setup(Model.Run.Config.BattlefieldName);
        _title.TitleIds = Model.IsTitan ? "summary.titan" : Model.IsCompetition ? "summary.competition" : Model.IsWon ? "summary.victory" : "summary.defeat";
        _rays.SetActive(IsGlorious);
        _damage.Object.SetActive(Model.IsCompetition);
        _damage.Value = _texts.FormatAsNumber(results.EventDamage ?? 0);
        var isSeen = Model is { IsWon: true, IsCompetition: false } && !results.IsQuick;
        _times.SetActive(isSeen);
        _note.IDS = Model.IsTitan ? IsGlorious ? "guild.titan.damage_label" : "summary.titan_nothing"
            : Model.IsCompetition ? IsGlorious ? "summary.competition_note" : "summary.competition_nothing"
            : !Model.IsWon ? Model.IsSiege ? "summary.siege_note" : "summary.defeat_note"
            : results.IsQuick ? "summary.quick_note" : "";
        var isFirst = results is { Stars: > 0, SavedTime: 0 }; // and so breaks no record
        var hasRecords = Model.Run.Config.BattleType is not (BattleType.EVENT or BattleType.TITAN); // they are gone next week
        _best.Object.SetActive(hasRecords && !isFirst);
        _first.Object.SetActive(hasRecords && isFirst);
        _best.Setup(results.TurnCount, results.SavedTime);
        _turns.SetParameters([_texts.FormatAsRawNumber(results.TurnCount)]);
        foreach (var (i, star) in _starImages.Index())
        {
            star.Sprite = i < results.Stars ? _filledStar : _emptyStar;
            _stars[i].Object.SetActive(isSeen);
        }
        _noPrizes.Object.SetActive(results.Prizes.Count == 0);
        if (Model.EmptyPlaces > 0) _noPrizesText.SetIdsWithParams("summary.empty_places", _texts.FormatAsRawNumber(Model.EmptyPlaces));
        else _noPrizesText.IDS = IsGlorious ? "summary.no_prizes" : Model.HasHints ? "summary.tips" : "summary.nothing";
        ShowTeam();
        DisposeOnUnbind(_rules.Subscribe(Model.ShowRules));
        DisposeOnUnbind(_stats.Subscribe(Model.ShowStats));
        var leadsOn = Model is { IsWon: true, Run.Lesson: not null };
        _rules.Object.SetActive((isSeen || Model is { IsCompetition: true, IsTitan: false }) && !leadsOn); // it explains the stars, or the prizes
        _stats.Object.SetActive(Model.Run.Statistics.Count > 0 && !leadsOn); // a repeated fight has none
        DisposeOnUnbind(_editTeam.Subscribe(Model.EditTeam));
        DisposeOnUnbind(_retry.Subscribe(Model.Retry));
        DisposeOnUnbind(_proceed.Subscribe(Model.Continue));
        _retry.Object.SetActive(!leadsOn && Model.OffersRetry);
        _editTeam.Object.SetActive(!Model.IsCompetition && !leadsOn); // there, trying again begins with the team
        if (Model.Run.Cost.Cost > 0) _retry.SetIconWithValue(Model.Run.Cost);
        else (_retry.IconValue, _retry.Icon) = ("", null);
        ShowBoosts();
        _ticket.OnCheckmarkClicked += ToggleTicket;
        Follow(Model, Refresh);
        DisposeOnUnbind(_clock.Subscribe(ShowTimes));
    }

    protected override void UnbindModel() => _ticket.OnCheckmarkClicked -= ToggleTicket;

    /// <summary>In a competition whatever counts is a success.</summary>
    bool IsGlorious => Model.Results.EventDamage is { } damage ? damage > 0 : Model.IsWon;

    void ToggleTicket()
    {
        Model.ToggleTicket();
        Refresh();
    }

    void Refresh()
    {
        _prizes.SetPrizeList(Model.Results.Prizes, prize => Model.OpenPrize(prize).Forget());
        _retry.Off = Model.IsTitan && !Model.CanRetry; // a click says why
        _retry.Interactable = Model.IsTitan || Model.CanRetry;
        _ticket.Object.SetActive(Model.QuickBattles != null);
        if (Model.QuickBattles is { } quick) _ticket.Setup(quick.Tickets, Model.Run.IsQuick, quick.NewTicketsAt, quick.CanUse(Model.Run));
        ShowTimes(_clock.CurrentServerTime);
    }

    void ShowTimes(long now)
    {
        _ticket.RefreshTimer(now);
        foreach (var icon in _boostIcons) icon.Refresh(now);
    }

    void ShowBoosts()
    {
        foreach (var old in _boosts.Children.ToArray()) old.Destroy();
        _boostIcons.Clear();
        foreach (var boost in Model.Boosts)
        {
            var icon = _boost.Instantiate<AccountBoostIcon>(_boosts);
            icon.Setup(boost);
            _boostIcons.Add(icon);
            DisposeOnUnbind(icon.Subscribe(() => Model.ShowBoost(boost)));
        }
    }

    void ShowTeam()
    {
        foreach (var old in _heroes.Children.ToArray()) old.Destroy();
        _slots.Clear();
        foreach (var helper in (HelperDamage[])[_dragon, _boosters]) helper.Object.SetActive(Model.IsTitan);
        if (Model.IsCompetition) ShowFighters();
        else ShowLearners();
        _team.Setup(Model.Team);
    }

    void ShowLearners()
    {
        foreach (var change in Model.Results.HeroChanges)
        {
            if (Model.Find(change.HeroId) is not { } hero) continue;
            var (slot, hint) = (_hero.Instantiate<HeroSlotAfterBattle>(_heroes), Model.HintFor(hero));
            slot.Setup(hero, change, hint);
            (slot.Clicked, slot.HintClicked) = (() => Model.ShowHero(hero).Forget(), () => Model.Follow(hint!, hero));
            _slots.Add(slot);
        }
    }

    void ShowFighters()
    {
        _dragon.Setup(Model.DragonDamage, Model.TeamDamage);
        _boosters.Setup(Model.BoosterDamage, Model.TeamDamage);
        var (all, team) = (Model.Results.HeroTeamFightData, Model.Team.ToDictionary(hero => hero.Id));
        foreach (var data in all)
        {
            if (!team.TryGetValue(data.HeroId, out var hero)) continue; // he has left since
            _fighter.Instantiate<HeroWithStatsCardPresenter>(_heroes).Setup(new()
            {
                Creature = new()
                {
                    HeroId = hero.Id, CreatureConfig = hero.CreatureConfigId, Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening,
                    BloodStars = hero.BloodStars,
                },
                DealtDamage = (uint)data.DealtDamage, ReceiveDamage = (uint)data.ReceiveDamage, Healed = (uint)data.Healed,
            }, all.Sum(hero => hero.DealtDamage), all.Sum(hero => hero.ReceiveDamage), all.Sum(hero => hero.Healed),
            () => Model.ShowHero(hero).Forget(), isDead: false);
        }
    }

    /// <summary>A lesson has to be won before it is over. The victory itself is for the player to enjoy, before somebody speaks of the prizes.</summary>
    public override void Activate()
    {
        base.Activate();
        if (Model.Run.Lesson is not { } lesson) return;
        if (Model.IsWon)
        {
            _guide.BeginQuietly(_proceed.Object);
            if (lesson.AfterVictory.Length > 0) _speech = new Sequence().Interval(Glory).Append(() => SpeakOfPrizes(lesson.AfterVictory)).For(this);
        }
        else _guide.Begin((Model.CanRetry ? _retry : _proceed).Object, "", SimpleDialogPanel.PositionType.TOP, 0);
    }

    public override void Deactivate()
    {
        _speech?.Kill();
        if (Model.Run.Lesson != null) _guide.End();
        _highlighter.SetHighlight(_prizes.Object, false);
        base.Deactivate();
    }

    void SpeakOfPrizes(string words)
    {
        _guide.Begin(_proceed.Object, words, SimpleDialogPanel.PositionType.TOP, 0);
        _highlighter.SetHighlight(_prizes.Object, true);
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        foreach (var slot in _slots) slot.Show(skip: !Model.PlayAnimation);
        if (Model.PlayAnimation) Celebrate();
        await base.Show(previous, cancel);
    }

    void Celebrate()
    {
        _sounds.PlayGameplaySound(IsGlorious ? GameplaySound.VictoryRewards : GameplaySound.DefeatRewards);
        _prizes.Reveal();
        if (!IsGlorious) return;
        _confetti.Play();
        if (Model.IsCompetition) _damage.Rect.ScaleTo(1, .6f).From(new System.Numerics.Vector2(.2f)).Ease(Eases.OutBack);
        _best.PlayParticle();
        foreach (var (i, star) in _stars.Index())
        {
            var y = star.AnchoredPosition.Y;
            star.MoveYTo(y, .6f).From(y + 500).Delay(i * StarDelay).Ease(Eases.OutBounce);
        }
        _team.TakeBow();
    }
}
