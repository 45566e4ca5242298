namespace Thornvale.Guilds.War;

/// <summary>A castle with a wall for each squad, stormed from below.</summary>
public sealed class GuildWarSelectFightPanelPresenter : PanelBase<GuildWarSelectFightPanel>
{
    [SceneField] FieldTitle _title = null!;
    [SceneField] Plaque _side = null!, _teamsCount = null!, _maxRarity = null!;
    [SceneField] WebContentPresenter _webContent = null!;
    [SceneField] CurrencyPill _heroes = null!, _machines = null!, _points = null!;
    [SceneField] SceneObject _walls = null!, _noTeams = null!, _flag = null!;
    [SceneField] Template _wall = null!;
    [SceneField] List<DefenseSlotPresenter> _ownTeam = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<WarWall> _shown = [];

    public override void Initialize() => RegisterPresenter(model => model.WebContent, _webContent);

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _title.Show(Model.Field, Model.FieldName);
        _side.LabelIds = Model.OwnedField ? "guild_war.select_fight.header.allies" : "guild_war.select_fight.header.enemies";
        _teamsCount.Label = Model.PointsForCapture > 0
            ? _texts.GetText("guild_war.select_fight.left_for_points", Model.TeamsAvailableCount, _texts.FormatAsNumber(Model.PointsForCapture, withSign: true))
            : _texts.GetText("guild_war.select_fight.left", Model.TeamsAvailableCount, Model.Teams.Count);
        _teamsCount.Object.SetActive(Model.Teams.Count > 0);
        _maxRarity.Label = _texts.GetText("team.max_rarity", _texts.DescribeRarity(Model.MaxRarity));
        _maxRarity.Object.SetActive(!Model.OwnedField && Model.MaxRarity < CreatureRarity.LEGENDARY);
        _heroes.Value = _texts.FormatAsScope(Model.AvailableHeroesCount, Model.MaxHeroesCount);
        _machines.Value = _texts.FormatAsNumber(Model.MachinesCount);
        _points.Value = _texts.FormatAsNumber(Model.GuildPoints);
        _noTeams.SetActive(Model.Teams.Count == 0);
        _flag.SetActive(Model.Teams.Count > 0 && Model.TeamsAvailableCount == 0);
        while (_shown.Count < Model.Teams.Count)
        {
            _shown.Add(_wall.Instantiate<WarWall>(_walls));
            _shown[^1].Object.SiblingIndex = 0; // later ones stand behind
        }
        foreach (var (index, wall) in _shown.Index())
        {
            wall.Object.SetActive(index < Model.Teams.Count);
            if (index < Model.Teams.Count) wall.Show(Model.Teams[index], Model);
        }
        var team = Model.OwnTeam;
        foreach (var (index, hero) in _ownTeam.Index())
        {
            var isThere = !Model.OwnedField && team.ElementAtOrDefault(index) != null;
            hero.Object.SetActive(isThere);
            if (isThere) hero.Refresh(team[index], index * .08f);
        }
    }
}
