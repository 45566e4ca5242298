namespace Thornvale.Guilds.War;

/// <summary>How many heroes the player can still attack with: a helm for each.</summary>
public sealed class GuildWarResourceBar : Component, IClickable
{
    const int SquadSize = 4;

    [SceneField] Text _count = null!;
    [SceneField] SceneObject _helms = null!;
    [SceneField] Template _squad = null!;
    [SceneField] Sprite _fresh = null!, _used = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<Image> _views = [];

    public void SetupHeroLimit(int available, int most)
    {
        _count.Value = _texts.FormatAsScope(available, most);
        while (_views.Count < most)
        {
            var squad = _squad.Instantiate(_helms);
            _views.AddRange(squad.Children.Select(helm => helm.Get<Image>()!).Take(SquadSize));
        }
        foreach (var (index, helm) in _views.Index())
        {
            helm.Object.SetActive(index < most);
            helm.Sprite = index < available ? _fresh : _used;
        }
    }
}
