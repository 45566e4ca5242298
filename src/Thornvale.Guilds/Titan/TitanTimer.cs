using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>How long the titan stays, also a beaten one.</summary>
public sealed class TitanTimer : Component
{
    [SceneField] LocalizableText _timeLeft = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] GuildsService _guilds = null!;
    [Inject] GuildDetails _guild = null!;
    IDisposable? _ticks;

    protected override void OnEnable()
    {
        _ticks = _clock.Subscribe(_ => Show());
        Show();
    }

    protected override void OnDisable() => _ticks?.Dispose();

    void Show() => _timeLeft.SetIdsWithParams(_guild.RaidBoss?.Titan.StartHealth > 0 ? "guild.titans.time_left" : "guild.titans.killed_time_left",
        [_texts.FormatAsTimer(Math.Max(0, _guilds.GetRaidBossBreakTimer()), 3)]);
}
