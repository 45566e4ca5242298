namespace Thornvale.Guilds;

/// <summary>A member, his shields, his keys and his damage.</summary>
public sealed class GuildHistoryRowPresenter : Component
{
    [SceneField] MemberCard _member = null!;
    [SceneField] Text _checkIns = null!, _keys = null!, _damage = null!;
    [SceneField] SignButton _details = null!;
    [Inject] LocalizationManager _texts = null!;
    Func<Task>? _showDetails;

    public void Setup(GuildHistoryRow row, Func<Task> showDetails)
    {
        _showDetails = showDetails;
        _member.Setup(row.Member, showDetails);
        _checkIns.Value = _texts.FormatAsRawNumber(row.CheckIns);
        _keys.Value = _texts.FormatAsRawNumber(row.Keys);
        _damage.Value = _texts.FormatAsShortNumber((float)row.TitanDamage);
    }

    protected override void Awake() => _details.Subscribe(() => _showDetails?.Invoke() ?? Task.CompletedTask);
}
