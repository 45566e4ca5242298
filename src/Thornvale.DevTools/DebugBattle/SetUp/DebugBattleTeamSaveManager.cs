using Thornvale.Core.Model.Json;

namespace Thornvale.DevTools;

/// <summary>Keeps one set-up of a debug battle in a file, with all that a developer has made for it.</summary>
public sealed class DebugBattleTeamSaveManager(DeveloperMode developer)
{
    string File => Path.Combine(developer.Folder, "debugSavedTeam");

    public bool IsSaveExist => System.IO.File.Exists(File);

    public void SaveTeam(SavedDebugTeam team) => System.IO.File.WriteAllText(File, ModelJson.Write(team));

    public SavedDebugTeam LoadTeam() => ModelJson.Read<SavedDebugTeam>(System.IO.File.ReadAllText(File)) ?? throw new InvalidDataException($"{File} is empty");
}

/// <summary>Nobody stands in an empty place.</summary>
public sealed class SavedDebugTeam
{
    public BattleType CurrentSelectedBattleType { get; set; }
    public List<Creature?> PlayerHeroes { get; set; } = [];
    public List<BaseSkillConfig> CreatedSkillConfigs { get; set; } = [];
    public List<SavedWave> EnemyWaves { get; set; } = [];
}

/// <param name="Item1">Its number, from 0.</param>
public sealed record SavedWave(int Item1, Creature?[] Item2);
