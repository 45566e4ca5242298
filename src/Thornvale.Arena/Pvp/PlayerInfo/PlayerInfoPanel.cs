using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Pvp;

/// <summary>Another player: where he stands, and who defends him.</summary>
public sealed class PlayerInfoPanel(GameConfig config, DragonsService dragons, CreatureWindowManager creatureWindows)
{
    public SimpleOpponentInfo OpponentInfo { get; set; } = new();
    public IReadOnlyList<Creature?> Heroes => [.. OpponentInfo.DefenseTeam.Heroes.Select(hero => hero?.ToCreature(config.CreaturesConfig))];

    public string LeagueId => config.PvpLeaguesConfig.GetLeague(OpponentInfo.ArenaPoints, OpponentInfo.RankPlace)?.Id ?? "";
    public DragonData Dragon => OpponentInfo.DefenseTeam.Dragon is { } dragon ? dragons.BuildDragon(dragon) : default;
    public string Background => OpponentInfo.BattlefieldName is { Length: > 0 } chosen ? chosen : config.DefenseBackgroundsConfig[0].Background;

    public Task ShowHero(int slot) => OpponentInfo.DefenseTeam.Heroes.ElementAtOrDefault(slot) is { } hero
        ? creatureWindows.OpenPvpEnemyHeroWindow(hero, CreatureWindowLocation.PVP) : Task.CompletedTask;
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : creatureWindows.OpenDragonDetailsWindow(Dragon);
}
