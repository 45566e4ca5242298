namespace Thornvale.Guilds;

/// <summary>A rank that can be given, who has it, and how many more may.</summary>
public sealed class RankRow : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    [SceneField] GuildMemberRankLabel _title = null!;
    [SceneField] Text _names = null!, _limit = null!;
    [SceneField] SceneObject _halo = null!;
    [SceneField] Sprite _on = null!, _off = null!;
    [Inject] LocalizationManager _texts = null!;

    public event Action? Clicked { add => _button.Clicked += value; remove => _button.Clicked -= value; }

    public void Setup(GuildMemberRank rank, GuildEditMemberRankWindow window)
    {
        var (count, limit) = window.GetRankUsage(rank);
        _button.Interactable = window.CanEditRank(rank);
        _ground.Sprite = window.CanEditRank(rank) && !window.IsFull(rank) ? _on : _off;
        _halo.SetActive(rank == window.SelectedRank);
        _title.Setup(rank, window.SelectedRankGender);
        _names.Value = Text.Escape(window.GetMemberNamesFor(rank));
        _limit.Value = limit > 0 ? _texts.FormatAsScope(count, limit) : "";
    }
}
