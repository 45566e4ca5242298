namespace Thornvale.Battles.Board.Attacks;

/// <summary>
/// Whoever uses a skill stands before the dimmed board with its name. Heroes hop in from the left and do it there; enemies act on their own
/// ledge and dragons in the air, so only their portraits come.
/// </summary>
public sealed class SkillEnterAnimation : Component
{
    const float Enter = .2f, Rest = .45f, Leave = .2f, Way = 420, Side = 280, Name = 170;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] Image _band = null!;
    [SceneField] Medal _portrait = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] RectTransform _place = null!;
    [SceneField] LocalizableText _name = null!;
    [Inject] GameConfig _config = null!;
    [Inject] IAssets _assets = null!;

    /// <summary>Ends when the effects of the skill should begin.</summary>
    public Sequence Play(SkillInvoker source)
    {
        var side = source.Team == BattleTeam.ENEMIES ? 1 : -1;
        var hero = FindFigure(source);
        var act = hero?.Find("skill");
        var strike = Array.Find(act?.Events ?? [], moment => moment.Name == "strike")?.Time ?? Enter + Rest;
        return new Sequence()
            .Append(() => Show(source, hero, side))
            .Append(_group.FadeTo(1, Enter))
            .Join(_place.MoveXTo(side * Side, Enter).From(side * (Side + Way)).Ease(Eases.OutCubic))
            .Interval(Math.Max(0, strike - Enter))
            .Append(() => Go(act == null ? 0 : act.Duration - strike));
    }

    /// <summary>One that isn't downloaded yet has its portrait.</summary>
    FigureData? FindFigure(SkillInvoker source) =>
        source is CreatureBattleState { Team: BattleTeam.HEROES } && _assets.Has(typeof(FigureData), source.GetAppearanceId())
            ? _assets.Get<FigureData>(source.GetAppearanceId())
            : null;

    void Show(SkillInvoker source, FigureData? hero, int side)
    {
        Tweens.Current.Kill(this);
        _group.Alpha = 0;
        Object.SetActive(true);
        _band.Sprite = _assets.Get<Sprite>(side < 0 ? "band_turn" : "band_foe");
        _figure.Object.SetActive(hero != null);
        _portrait.Object.SetActive(hero == null);
        var appearance = source is TeamCommander dragon ? DragonLook.Find(_assets, dragon.DragonData) : source.GetAppearanceId();
        if (hero == null) (_portrait.Portrait, _portrait.TileColor) = (_assets.Get<Sprite>(AssetPaths.Avatar(appearance)), GetColor(source));
        _figure.Data = hero;
        _figure.Play("skill");
        _name.IDS = LocalizationHelper.SkillNameKey(_config.SkillsLevelsConfig.GetBaseLevelSkillId(source.Skill?.Config.SkillId ?? ""));
        _name.Rect.AnchoredPosition = _name.Rect.AnchoredPosition with { X = -side * Name };
    }

    static TileColor GetColor(SkillInvoker source) => source switch
    {
        TeamCommander dragon => dragon.DragonData.Color,
        CreatureBattleState creature => creature.Creature.GetAppearanceColor(),
        _ => TileColor.NEUTRAL,
    };

    /// <summary>Nobody waits for the end of the pose.</summary>
    void Go(float after) => new Sequence().For(this).Interval(after).Append(_group.FadeTo(0, Leave)).OnComplete(() => Object.SetActive(false));
}
