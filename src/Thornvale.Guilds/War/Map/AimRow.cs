namespace Thornvale.Guilds.War;

/// <summary>A mark to choose.</summary>
public sealed class AimRow : Component
{
    [SceneField] Button _button = null!;
    [SceneField] AimMark _mark = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _halo = null!;

    public bool Selected { set => _halo.SetActive(value); }

    public void Setup(FieldAimType aim, Action<FieldAimType> choose)
    {
        _mark.Show(aim);
        _name.IDS = $"guild_war.aim.{aim.ToString().ToLowerInvariant()}";
        _button.Subscribe(() => choose(aim));
    }
}
