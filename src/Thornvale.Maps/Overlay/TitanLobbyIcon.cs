using Thornvale.Client.Services.Guilds;

namespace Thornvale.Maps.Overlay;

/// <summary>
/// The guild's titan as a small card on its icon, with its colour, level, stars and health. While it takes a break, or without a guild, only the icon
/// is there.
/// </summary>
public sealed class TitanLobbyIcon : Component
{
    [SceneField] SceneObject _card = null!;
    [SceneField] Image _ground = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] ThinBar _health = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    [Inject] GuildsService _guilds = null!;
    [Inject] GuildDetails _guild = null!;
    [Inject] LocalizationManager _texts = null!;

    bool HasTitan => _guilds is { IsInGuild: true, IsGuildSynchronized: true };
    Creature? Shown => HasTitan && !_guilds.RaidBossBreakActive() ? _guild.RaidBoss!.Titan : null;

    /// <summary>Without its titles, for which there is no room.</summary>
    public string Name => _texts.GetText(Shown is { } titan ? LocalizationHelper.CreatureName(titan.CreatureConfigId) : "guild.buttons.titans").Split(' ', ',')[0];

    /// <summary>What health it has left, or how long its break takes. Beaten, it can still be hit, for the damage counts.</summary>
    public string Note => Shown switch
    {
        { StartHealth: > 0 } titan => _texts.FormatAsShortNumber(titan.StartHealth),
        { } => _texts.GetText("guild.titans.overkill_mode.label"),
        null => HasTitan ? _texts.FormatAsTimer(_guilds.GetRaidBossBreakTimer(), 2) : "",
    };

    public void Setup()
    {
        _card.SetActive(Shown != null);
        if (Shown is not { } titan) return;
        _ground.Sprite = _grounds.For(titan.Color);
        _figure.Show(titan.AppearanceId);
        (_level.Level, _level.TileColor) = (titan.Level, titan.Color);
        _stars.Count = titan.Ascension;
        _health.Reset(titan.Health > 0 ? Math.Max(0, titan.StartHealth) / (float)titan.Health : 0);
    }
}
