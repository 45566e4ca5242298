namespace Thornvale.Guilds.War;

/// <summary>A squad in a list: whose it is, who stands in it, how it has fared, and what can be done with it.</summary>
public sealed class WarSquadRow : Component
{
    /// <summary>With and without a heading.</summary>
    const float Height = 262, HeadingHeight = 64;

    [SceneField] Heading _heading = null!;
    [SceneField] Image _ground = null!;
    [SceneField] Sprite _own = null!, _others = null!;
    [SceneField] SceneObject _lock = null!;
    [SceneField] PlayerIconPresenter _owner = null!;
    [SceneField] Text _name = null!, _about = null!, _power = null!, _record = null!, _note = null!;
    [SceneField] HandicapIcon _handicap = null!;
    [SceneField] List<SquadFace> _heroes = null!;
    [SceneField] Medal _dragon = null!;
    [SceneField] LevelBadge _dragonLevel = null!;
    [SceneField] StarRow _dragonStars = null!;
    [SceneField] Button _dragonButton = null!, _trapButton = null!;
    [SceneField] ItemIcon _trap = null!;
    [SceneField] List<GenericActionButton> _buttons = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    [Inject] WarSquads _squads = null!;
    [Inject] WarMemberWindows _members = null!;
    WarSquadItem _item = null!;

    protected override void Awake()
    {
        _owner.Subscribe(() => _members.Open(_item.Squad!.Team.OwnerId));
        _dragonButton.Subscribe(() => _squads.ShowDragon(_item.Squad!));
        _trapButton.Subscribe(() => _squads.ShowTrap(_item.Squad!.Trap!));
        _buttons.Subscribe(() => _item);
    }

    public static float HeightOf(WarSquadItem item) => item.Heading.Length > 0 ? Height + HeadingHeight : Height;

    public void Show(WarSquadItem item)
    {
        _heading.Object.SetActive(item.Heading.Length > 0);
        _heading.Title = item.Heading;
        var squad = item.Squad!;
        _item = item;
        _ground.Sprite = squad.IsMine ? _own : _others;
        _owner.Setup(squad.Owner);
        _name.Value = _squads.DescribeName(squad);
        _about.Value = _squads.DescribeOwner(squad);
        _power.Value = _texts.FormatAsNumber(squad.Team.Power);
        _record.Value = _squads.DescribeRecord(squad);
        _note.SetText("", _item.NoteIds);
        _lock.SetActive(squad.IsLocked);
        _handicap.Setup(squad.UseCount);
        var heroes = squad.Team.Heroes.OfType<GuildWarHero>().ToArray();
        foreach (var (index, face) in _heroes.Index())
        {
            face.Object.SetActive(index < heroes.Length);
            if (index >= heroes.Length) continue;
            var hero = heroes[index];
            face.Setup(hero, squad.HealthOf(hero), squad.State != null, () => _squads.ShowHero(squad, hero).Forget());
        }
        _dragonButton.Object.SetActive(!squad.Dragon.Invalid);
        if (!squad.Dragon.Invalid) (_dragon.Portrait, _dragon.TileColor) =
            (_assets.Get<Sprite>(Client.Services.Bundles.AssetPaths.Avatar(DragonLook.Find(_assets, squad.Dragon))), squad.Dragon.Color);
        (_dragonLevel.Level, _dragonLevel.TileColor, _dragonStars.Count) = (squad.Dragon.Level, squad.Dragon.Color, squad.Dragon.Stars);
        _trapButton.Object.SetActive(squad.Trap != null && squad.IsMine);
        if (squad.Trap is { } trap) _trap.Setup(new GameItem { Name = trap.Name });
        _buttons.Show(_item);
    }
}
