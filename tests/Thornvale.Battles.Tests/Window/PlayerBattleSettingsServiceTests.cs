using Thornvale.Battles.Window;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Battles.Tests.Window;

public sealed class PlayerBattleSettingsServiceTests
{
    [Theory]
    [InlineData(BattleType.HEX_MAP, true, true, true)]
    [InlineData(BattleType.TITAN, false, true, true)]
    [InlineData(BattleType.DUNGEON, true, true, false)]
    [InlineData(BattleType.PVP_OFFENSE, false, true, true)]
    [InlineData(BattleType.GUILD_WAR, false, true, true)]
    [InlineData(BattleType.EVENT, true, true, true)]
    [InlineData(BattleType.COMPETITION, false, false, false)]
    [InlineData(BattleType.DEBUG, false, false, false)]
    [InlineData(BattleType.MINI_PORTAL, false, false, false)]
    public void Each_kind_of_battle_remembers_what_it_may(BattleType type, bool autoplay, bool speedUp, bool speedUpElsewhere)
    {
        var service = new PlayerBattleSettingsService(new SettingsManager(new SettingsStore(), new(), TimeProvider.System), new(new(), new()));
        service.SetAutoplaySettings(true, type, "here");
        service.SetSpeedUpSetting(true, type, "here");
        Assert.Equal(autoplay, service.GetAutoplay(type, "here"));
        Assert.Equal(speedUp, service.GetSpeedUpSettings(type, "here"));
        Assert.Equal(speedUpElsewhere, service.GetSpeedUpSettings(type, "there"));
    }
}
