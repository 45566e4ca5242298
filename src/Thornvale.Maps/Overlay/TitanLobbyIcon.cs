using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Maps.Overlay;

/// <summary>The guild's titan as a small card on its icon: portrait, level and health. While it takes a break, or without a guild, only the icon is there.</summary>
public sealed class TitanLobbyIcon : Component
{
    [SceneField] SceneObject _card = null!;
    [SceneField] ImageFromBundle2 _portrait = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] ThinBar _health = null!;
    [Inject] GuildsService _guilds = null!;
    [Inject] GuildDetails _guild = null!;

    bool HasTitan => _guilds is { IsInGuild: true, IsGuildSynchronized: true };

    /// <summary>Until the next titan comes; 0 while this one can be fought.</summary>
    public long SecondsOfBreak => HasTitan && _guilds.RaidBossBreakActive() ? _guilds.GetRaidBossBreakTimer() : 0;

    public void Setup()
    {
        _card.SetActive(HasTitan && !_guilds.RaidBossBreakActive());
        if (!HasTitan) return;
        var titan = _guild.RaidBoss!.Titan;
        _portrait.Setup(AssetPaths.Avatar(titan.AppearanceId));
        (_level.Level, _level.TileColor) = (titan.Level, titan.Color);
        _health.Reset(titan.Health > 0 ? Math.Max(0, titan.StartHealth) / (float)titan.Health : 0);
    }
}
