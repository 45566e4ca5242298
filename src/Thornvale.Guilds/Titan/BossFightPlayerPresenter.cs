namespace Thornvale.Guilds;

/// <summary>What a member has done to the titan. Of those who have left, only the damage remains.</summary>
public sealed class BossFightPlayerPresenter : Component
{
    [SceneField] MemberCard _member = null!;
    [SceneField] SceneObject _left = null!;
    [SceneField] Text _damage = null!;
    [SceneField] LocalizableText _repetitions = null!;
    [SceneField] SignButton _team = null!;
    [Inject] LocalizationManager _texts = null!;
    Func<Task>? _showTeam;

    public void Setup(TitanFightsPlayerData player, Func<Task> showTeam)
    {
        _showTeam = showTeam;
        _member.Setup(player.Member, showTeam);
        _left.SetActive(player.Member == null);
        _damage.Value = player.TotalDamage > 0 ? _texts.FormatAsNumber(player.TotalDamage) : "-";
        _repetitions.SetParameters(_texts.FormatAsNumber(player.Repetitions));
    }

    protected override void Awake() => _team.Subscribe(() => _showTeam?.Invoke() ?? Task.CompletedTask);
}
