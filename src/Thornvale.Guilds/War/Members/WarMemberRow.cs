namespace Thornvale.Guilds.War;

/// <summary>A member in a list of a war.</summary>
public sealed class WarMemberRow : Component
{
    [SceneField] MemberCard _card = null!;
    [SceneField] SceneObject _stats = null!, _online = null!;
    [SceneField] Text _squads = null!, _status = null!, _heroes = null!, _attackPoints = null!, _defencePoints = null!;
    [SceneField] Plaque _chestPoints = null!;
    [SceneField] Button _chestPointsButton = null!;
    [SceneField] ActionButton _participation = null!;
    [Inject] LocalizationManager _texts = null!;
    WarMemberItem _member = null!;
    WarMemberActions _actions = null!;

    protected override void Awake()
    {
        _participation.Subscribe(() => _actions.EditParticipation!(_member));
        _chestPointsButton.Subscribe(() => _actions.ShowChestPoints!(_member));
    }

    /// <param name="mostChestPoints">How many a member can earn in the war for his own chest.</param>
    public void Show(WarMemberItem member, WarMemberActions actions, int mostChestPoints = 0)
    {
        (_member, _actions) = (member, actions);
        _card.Setup(member.Profile, member.Power, member.Rank, member.Gender, () => actions.Open(member));
        _squads.Value = _texts.GetText("guild_war.members.squads", member.SquadsCount);
        _online.SetActive(member.IsOnline && !member.IsCurrentUser);
        _participation.Object.SetActive(member.CanEditParticipation);
        _participation.LabelIds = member.IsSignedForWar ? "guild_war.members.let_rest" : "guild_war.members.send";
        _stats.SetActive(member.Stats != null);
        _status.Object.SetActive(member.Stats == null);
        (_status.Value, _status.Color) = member switch
        {
            { Rank: null } => (_texts.GetText("guild_war.members.left_guild"), Palette.TextOff),
            { IsSignedForWar: true } => (_texts.GetText("guild_war.members.member_signed_for_war"), Palette.Positive),
            _ => (_texts.GetText("guild_war.members.member_not_signed_for_war"), Palette.TextSoft),
        };
        _chestPointsButton.Object.SetActive(member.ChestPoints != null);
        if (member.ChestPoints is { } points) _chestPoints.Label = _texts.FormatAsScope(points, mostChestPoints);
        if (member.Stats is { } stats) Show(stats);
    }

    void Show(WarMemberStats stats)
    {
        _heroes.Value = _member.Rank == null ? _texts.GetText("guild_war.members.left_guild")
            : _texts.GetText(stats.HeroesLabel, _texts.FormatAsScope(stats.Heroes, stats.MaxHeroes));
        _attackPoints.Value = _texts.FormatAsNumber(stats.AttackPoints, withSign: stats.AttackPoints > 0);
        _defencePoints.Value = _texts.FormatAsNumber(stats.DefencePoints, withSign: stats.DefencePoints > 0);
    }
}
