namespace Thornvale.Guilds;

public sealed class BannerChoice : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] SceneObject _halo = null!;
    Action? _chosen;

    public string Banner { get; private set; } = "";
    public bool Selected { set => _halo.SetActive(value); }

    public void Setup(string banner, Action chosen)
    {
        (Banner, _chosen) = (banner, chosen);
        _picture.Setup(AssetPaths.GuildBanner(banner));
    }

    protected override void Awake() => _button.Clicked += () => _chosen?.Invoke();
}
