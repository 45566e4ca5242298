namespace Thornvale.Guilds.War;

/// <summary>The field's own castle: a wall for each squad that it has room for.</summary>
public sealed class GuildWarFieldTeamsPanelPresenter : PanelBase<GuildWarFieldTeamsPanel>
{
    [SceneField] FieldHead _head = null!;
    [SceneField] SceneObject _walls = null!;
    [SceneField] Template _wall = null!;
    [SceneField] GenericActionButton _action = null!;
    [SceneField] RarityPlate _rarity = null!;
    readonly List<HomeWall> _shown = [];

    public override void Initialize() => RegisterPresenter(model => model.Help, _head.Help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_head.FollowClock(Model));
        DisposeOnUnbind(_action.Subscribe(Model.Act, () => Model.OfferCastle().Forget()));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _head.Show(Model);
        _action.Object.SetActive(Model.ActionConfig != null);
        if (Model.ActionConfig is { } action) _action.Setup(action);
        _rarity.Object.SetActive(Model.ActionConfig is { Enabled: true });
        if (_rarity.Object.ActiveSelf) _rarity.Setup(Model.CurrentTeamRarity);
        var places = Math.Max(Model.Count.Most, Model.Items.Count);
        while (_shown.Count < places)
        {
            _shown.Add(_wall.Instantiate<HomeWall>(_walls));
            _shown[^1].Object.SiblingIndex = 0; // later ones stand behind
        }
        foreach (var (index, wall) in _shown.Index())
        {
            wall.Object.SetActive(index < places);
            if (index < places)
                wall.Show(Model.Items.ElementAtOrDefault(index) ?? new(index + 1, null), Model.Items.Count == 0 && index == places - 1 ? Model.EmptyIds : "");
        }
    }
}
