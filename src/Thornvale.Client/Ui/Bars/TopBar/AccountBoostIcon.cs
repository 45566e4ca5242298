namespace Thornvale.Client.Ui.Bars;

/// <summary>A boost in the top bar: in colour while it works.</summary>
public sealed class AccountBoostIcon : Component, IClickable
{
    [SceneField] Image _icon = null!;
    [Inject] IAssets _assets = null!;

    public AccountBoostItem Boost { get; private set; } = null!;

    public void Setup(AccountBoostItem boost)
    {
        Boost = boost;
        _icon.Sprite = _assets.Get<Sprite>($"boost_{boost.BoostType.ToLowerInvariant()}");
    }

    /// <param name="now">In server seconds.</param>
    public void Refresh(long now)
    {
        var active = Boost.IsActive(now);
        _icon.Grey = !active;
        Object.SetActive(active || !Boost.HiddenWhenOver);
    }
}
