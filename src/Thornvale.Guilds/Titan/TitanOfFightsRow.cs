namespace Thornvale.Guilds;

/// <summary>The titan above a member's fights against it.</summary>
public sealed class TitanOfFightsRow : Component
{
    /// <summary>Earlier days have no name.</summary>
    static readonly string[] Days = ["guild.history.today", "guild.history.yesterday"];

    [SceneField] ImageFromBundle2 _titan = null!;
    [SceneField] LocalizableText _name = null!, _day = null!, _count = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Text _damage = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(TitanOfFights fights)
    {
        var titan = fights.Titan.Titan;
        _titan.Setup(AssetPaths.Avatar(titan.AppearanceId));
        _name.IDS = LocalizationHelper.CreatureName(titan.CreatureConfigId);
        _stars.Count = titan.Ascension;
        _day.IDS = fights.Day < Days.Length ? Days[fights.Day] : "guild.history.others";
        _count.Object.SetActive(fights.Fights > 0);
        _count.SetParameters(_texts.FormatAsNumber(fights.Fights));
        _damage.Value = fights.Fights == 0 ? _texts.GetText("guild.titan_damage.no_fights") : _texts.FormatAsNumber(fights.Damage);
        _damage.Color = fights.Fights == 0 ? Palette.TextOff : Palette.TextGold;
    }
}
