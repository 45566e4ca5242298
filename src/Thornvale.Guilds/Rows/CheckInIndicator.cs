namespace Thornvale.Guilds;

/// <summary>The shields that a member has hung up today.</summary>
public sealed class CheckInIndicator : Component
{
    [SceneField] List<Image> _shields = null!;
    [SceneField] Sprite _hung = null!, _missing = null!;

    public void Setup(int amount)
    {
        foreach (var (index, shield) in _shields.Index()) shield.Sprite = index < amount ? _hung : _missing;
    }
}
