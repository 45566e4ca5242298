namespace Thornvale.Guilds.War;

/// <summary>
/// A wall with the squad that holds it, and a plaque on which there is room for what can be done. A beaten one is broken, a free one shows its places.
/// </summary>
public sealed class SquadWall : Component
{
    /// <summary>Between one head and the next.</summary>
    const float Gap = .08f;

    [SceneField] Image _wall = null!;
    [SceneField] Sprite _whole = null!, _broken = null!;
    [SceneField] List<Image> _places = null!;
    [SceneField] List<DefenseSlotPresenter> _heroes = null!;
    [SceneField] DefenseSlotPresenter _dragon = null!;
    /// <summary>The dragon's comes last.</summary>
    [SceneField] List<WallMark> _marks = null!;
    [SceneField] SceneObject _about = null!;
    [SceneField] PlayerIconPresenter _owner = null!;
    [SceneField] HandicapIcon _handicap = null!;
    [SceneField] Text _name = null!, _ownerName = null!, _power = null!, _record = null!;
    /// <summary>As much as the buttons beside it leave.</summary>
    [SceneField] float _recordWidth = 156;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] IAssets _assets = null!;
    [Inject] WarSquads _squads = null!;
    [Inject] WarMemberWindows _members = null!;
    WarSquad? _squad;

    GuildWarHero[] Heroes => [.. _squad?.Team.Heroes.OfType<GuildWarHero>() ?? []];

    protected override void Awake()
    {
        _record.Rect.SizeDelta = _record.Rect.SizeDelta with { X = _recordWidth };
        _owner.Subscribe(() => _members.Open(_squad!.Team.OwnerId));
        _dragon.Clicked = () =>
        {
            if (_squad != null) _squads.ShowDragon(_squad).Forget();
        };
        foreach (var (index, hero) in _heroes.Index()) hero.Clicked = () =>
        {
            if (index < Heroes.Length) _squads.ShowHero(_squad!, Heroes[index]).Forget();
        };
    }

    /// <param name="squad">Nothing for a free wall.</param>
    /// <param name="guard">Who looks after a free one, if anybody does.</param>
    public void Show(WarSquad? squad, bool isBeaten = false, string? guard = null)
    {
        var isAnother = squad?.Id != _squad?.Id;
        _squad = squad;
        var heroes = Heroes;
        _wall.Sprite = isBeaten ? _broken : _whole;
        foreach (var (index, view) in _heroes.Index())
        {
            var hero = isBeaten ? null : heroes.ElementAtOrDefault(index);
            var (kind, health) = (_config.CreaturesConfig.GetCreatureConfig(hero?.CreatureConfigId ?? ""), hero == null ? 0 : squad!.HealthOf(hero));
            view.Refresh(health > 0 ? kind?.AppearanceId : squad == null && index == 1 ? guard : null, index * Gap);
            _places[index].Object.SetActive(squad == null && guard == null);
            _marks[index].Object.SetActive(hero != null);
            if (hero != null) _marks[index].Setup(hero, kind?.Color ?? TileColor.NEUTRAL, squad!.State == null ? null : health, isAnother);
        }
        var dragon = squad == null || isBeaten ? default : squad.Dragon;
        _dragon.Refresh(dragon.Invalid ? null : DragonLook.Find(_assets, dragon), _heroes.Count * Gap);
        _marks[^1].Object.SetActive(!dragon.Invalid);
        _marks[^1].Setup(new() { Level = dragon.Level, Ascension = dragon.Stars }, dragon.Color);
        _about.SetActive(squad != null);
        if (squad == null) return;
        _owner.Setup(squad.Owner);
        _handicap.Setup(squad.UseCount);
        _name.Value = _squads.DescribeName(squad);
        _ownerName.Value = _squads.DescribeOwner(squad);
        _power.Value = _texts.FormatAsNumber(squad.Team.Power);
        _record.Value = _squads.DescribeRecord(squad);
    }
}
