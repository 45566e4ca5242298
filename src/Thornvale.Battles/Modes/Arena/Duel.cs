namespace Thornvale.Battles.Modes.Arena;

/// <summary>A battle against another player's team: who he is, and whom the server is asked and told. Each kind of such battles says it in its own way.</summary>
/// <param name="Enemy">His team as it was offered. It fights like that, whatever he has done since.</param>
public sealed record Duel(SimpleOpponentInfo Enemy)
{
    /// <summary>Who has attacked him, when the player only reads about it.</summary>
    public ProfileInfo? Attacker { get; init; }

    /// <summary>Has the server start the battle with the player's team.</summary>
    public required Func<Team, Task<Result<DuelStart>>> Start { get; init; }

    /// <summary>It has begun.</summary>
    public Action<BattleInProgress>? Begins { get; init; }

    /// <summary>Hears what happens next in it.</summary>
    public Action<BattleInProgress, IBattleFieldAction>? Follows { get; init; }

    /// <summary>Tells it the end, with all that happened.</summary>
    public required Func<BattleInProgress, BattleStatus, Task<Result<DuelEnd>>> Finish { get; init; }

    /// <summary>The battle as the player prepares for it. What all share stays as it is.</summary>
    public BattleConfig CreateBattle(BattleConfig shared, CreaturesConfig creatures) => new()
    {
        BattleType = shared.BattleType,
        BattleKey = shared.BattleKey,
        BattlefieldName = Enemy.BattlefieldName != "" ? Enemy.BattlefieldName : shared.BattlefieldName,
        Cost = shared.Cost,
        OptimalMoveChance = shared.OptimalMoveChance,
        Waves = [new() { Enemies = [.. Enemy.DefenseTeam.Heroes.Select(hero => Describe(hero, creatures))] }],
    };

    static CreatureDescription Describe(PvpSimpleHero hero, CreaturesConfig creatures)
    {
        var config = creatures.GetCreatureConfig(hero.CreatureConfigId) ?? new();
        return new()
        {
            Id = hero.Id, CreatureConfigId = hero.CreatureConfigId, AppearanceId = config.AppearanceId,
            Color = config.Color, Rarity = config.Rarity, Size = config.Size,
            Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars,
        };
    }
}

/// <param name="Background">Where it is fought; empty for where the player has expected it.</param>
/// <param name="Teams">Both sides as they fight, where the server decides that.</param>
public sealed record DuelStart(string BattleId, List<BattleSpecialRule> Rules, string Background = "", BattleFieldInput? Teams = null);

/// <summary>What a battle against a player's team has brought.</summary>
public sealed record DuelEnd
{
    public List<RewardItem> Prizes { get; init; } = [];
    public int ScoreChange { get; init; }

    /// <summary>The part of it that the player owes to his streak.</summary>
    public int WinStreakPoints { get; init; }

    /// <summary>Not always as the player's own program has seen it: he may have been too late.</summary>
    public BattleStatus? Result { get; init; }

    /// <summary>In a war, what the guilds have gained by it, the player's own first.</summary>
    public (int Own, int Opponent)? WarPoints { get; init; }

    /// <summary>In a war, what the player's guild has gained for the whole field, when this was the last squad there.</summary>
    public int CapturePoints { get; init; }

    /// <summary>In a war, how often the squad was attacked by now.</summary>
    public int UseCount { get; init; }
}
