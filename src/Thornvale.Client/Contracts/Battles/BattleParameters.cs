using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Client.Contracts.Battles;

/// <summary>A battle of the campaign or of a dungeon.</summary>
public sealed record HexBattleParameters
{
    public string HexMapId { get; set; } = "";
    public Difficulty MapDifficulty { get; set; }
    public string HexTileName { get; set; } = "";
    public int CurrentBestTime { get; set; }
    public bool FirstGame { get; set; }
    public int Stars { get; set; }

    /// <summary>The part of their health with which the enemies begin.</summary>
    public float EnemyHealth { get; set; } = 1;
}

/// <summary>A battle of the campaign that a lesson leads through.</summary>
public sealed record TutorialHexBattleParameters
{
    public string HexMapId { get; set; } = "";
    public Difficulty MapDifficulty { get; set; }
    public string HexTileName { get; set; } = "";
}

public sealed record TitanBattleParameters
{
    public BattleConfig BattleConfig { get; set; } = new();
}

public sealed record CompetitionBattleParameters
{
    public string BattleConfigId { get; set; } = "";
}

public sealed record EventBattleParameters
{
    public BattleConfig BattleConfig { get; set; } = new();
    public string EventId { get; set; } = "";
}

public sealed record GuildWarBattleParameters
{
    public string TeamId { get; set; } = "";
}

/// <summary>Tries a team for the guild war against one of the player's own.</summary>
public sealed record GuildWarTestBattleParameters
{
    public TeamData TeamData { get; set; } = new();
    public DragonData DragonData { get; set; }
}

public sealed record PvpBattleParameters
{
    public SimpleOpponentInfo Enemy { get; set; } = new();
    public string? RevengedBattleId { get; set; }
    public bool OnboardingTeamSelection { get; set; }
}

/// <summary>Tries the player's defence in the arena.</summary>
public sealed record ArenaTestBattleParameters
{
    public Team Enemy { get; set; } = new();
}

public sealed record SparringBattleParameters
{
    public string SparringTeamId { get; set; } = "";
    public string ChatChannelId { get; set; } = "";
}

/// <summary>A fight of which somebody has told.</summary>
public sealed record SparringBattleSummaryParameters
{
    public GetSparringResultMessage.Response Fight { get; set; } = new();
}

/// <summary>Posts a team in a channel.</summary>
public sealed record SetSparringTeamFeatureParameters
{
    public ChatChannelType ChannelType { get; set; }

    /// <summary>With the number, which of the rooms for everybody.</summary>
    public string Language { get; set; } = "";
    public int Channel { get; set; }
}
