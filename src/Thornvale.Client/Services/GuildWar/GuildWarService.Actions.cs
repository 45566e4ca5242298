using Thornvale.Combat.Engine;

namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    /// <summary>Stores one of the player's squads.</summary>
    /// <param name="teamId">Empty for a new one.</param>
    public async Task<Result> SetTeam(IReadOnlyList<int> heroes, int dragonId, int index, string teamId, string name, int leaderIndex, int power,
        CancellationToken cancel = default) =>
        await squadMessages.Set.DecideAsync(new()
        {
            Heroes = [.. heroes], DragonId = dragonId, Index = index, TeamId = teamId, Name = name, LeaderIndex = leaderIndex, Power = power,
        }, cancel);

    public async Task<Result> RemoveTeam(string teamId, CancellationToken cancel = default) =>
        await squadMessages.Remove.DecideAsync(new() { TeamId = teamId }, cancel);

    /// <summary>The first place where the player has no squad; -1 when all are taken.</summary>
    public int GetNextFreeIndex(int userId)
    {
        var taken = GetTeamsForUser(userId).Values.Select(team => team.Index).ToHashSet();
        return Enumerable.Range(0, GetMaxPlayerSquads()).Where(index => !taken.Contains(index)).DefaultIfEmpty(-1).First();
    }

    public bool HasSignUpPermission() => guilds.IsActionPossible(GuildAction.SIGN_UP_TO_WAR);
    public async Task<Result> RegisterToWar(CancellationToken cancel = default) => await messages.Register.DecideAsync(new(), cancel);
    public async Task<Result> UnregisterFromWar(CancellationToken cancel = default) => await messages.Unregister.DecideAsync(new(), cancel);

    /// <summary>Has the server fill the field with squads up to that rarity, and tells which.</summary>
    public async Task<Result<List<string>>> AutofillWarField(FieldIdType field, CreatureRarity rarity, CancellationToken cancel = default)
    {
        if (!FindField(field, out var id, out var missing)) return new(missing);
        if (IsWar)
        {
            var filled = await squadMessages.AutofillDuring.DecideAsync(new() { FieldId = id, Rarity = rarity }, cancel);
            return new(filled, filled.Response?.AutofilledTeamIds!);
        }
        var reply = await squadMessages.AutofillBefore.DecideAsync(new() { FieldId = id, Rarity = rarity }, cancel);
        return new(reply, reply.Response?.AutofilledTeamIds!);
    }

    public async Task<Result> PlaceTeamOnField(string teamId, FieldIdType field, CancellationToken cancel = default)
    {
        if (!FindField(field, out var id, out var missing)) return new(missing);
        return IsWar
            ? await squadMessages.PlaceDuring.SendAsync(new() { TeamId = teamId, FieldId = id }, cancel)
            : await squadMessages.PlaceBefore.SendAsync(new() { TeamId = teamId, FieldId = id }, cancel);
    }

    public async Task<Result> RemoveTeamFromField(string teamId, CancellationToken cancel = default) => IsWar
        ? await squadMessages.TakeOffDuring.DecideAsync(new() { TeamId = teamId }, cancel)
        : await squadMessages.TakeOffBefore.DecideAsync(new() { TeamId = teamId }, cancel);

    public async Task<Result> SetLockToTeam(string teamId, bool locked, CancellationToken cancel = default) => IsWar
        ? await squadMessages.LockDuring.DecideAsync(new() { TeamId = teamId, Lock = locked }, cancel)
        : await squadMessages.LockBefore.DecideAsync(new() { TeamId = teamId, Lock = locked }, cancel);

    /// <summary>The name of the refusal when somebody else has been quicker, or no way leads there any more.</summary>
    public const string TooLate = "NOT_ALLOWED";

    /// <summary>The points that it has brought. The player may come <see cref="TooLate"/>.</summary>
    public async Task<Result<int>> CaptureEmptyField(FieldIdType field, CancellationToken cancel = default)
    {
        if (!FindField(field, out var id, out var missing)) return new(missing);
        var reply = await messages.CaptureEmptyField.DecideAsync(new() { FieldId = id }, cancel);
        return new(reply, reply.Response?.Points ?? 0);
    }

    public async Task<Result> EditMemberParticipationStatus(int memberId, MemberParticipationStatus status, CancellationToken cancel = default) =>
        await messages.EditParticipation.DecideAsync(new() { MemberId = memberId, MemberParticipationStatus = status }, cancel);

    /// <summary>Reserves an enemy squad for the player's attack, unless he comes <see cref="TooLate"/>.</summary>
    public async Task<Result> StartPrepareToBattle(string teamId, CancellationToken cancel = default) =>
        await battleMessages.StartPrepare.SendAsync(new() { TeamId = teamId }, cancel);
    public async Task<Result> EndPrepareToBattle(string teamId, CancellationToken cancel = default) =>
        await battleMessages.EndPrepare.SendAsync(new() { TeamId = teamId }, cancel);

    /// <param name="teamId">The squad that is attacked.</param>
    /// <param name="boosters">The war machines that fight along.</param>
    public async Task<Result<BattleFieldInput>> StartBattle(string teamId, IEnumerable<string> boosters,
        IEnumerable<int> heroes, int leaderSlot, int dragonId, int lastUsedTeamId, CancellationToken cancel = default)
    {
        var reply = await battleMessages.Start.SendAsync(new()
        {
            TeamId = teamId, Boosters = [.. boosters], Heroes = [.. heroes], LeaderSlot = leaderSlot, DragonId = dragonId, LastUsedTeamId = lastUsedTeamId,
        }, cancel);
        if (!reply.Success) return reply;
        var start = reply.Response;
        _siegeBoosters = start.SiegeBoostersState;
        return new(new BattleFieldInput
        {
            BattleId = start.BattleId, BattleConfig = start.BattleConfig, PlayerTeam = start.PlayerTeam ?? new(), EnemyTeam = start.EnemyTeam ?? new(),
            BattleSpecialRules = start.BattleSpecialRules,
        });
    }

    /// <param name="enemiesHealthLeft">By the ids that they have in the battle.</param>
    public async Task<Result<GuildWarEndBattleMessage.Response>> EndBattle(string battleId, BattleStatus status,
        Dictionary<int, int> enemiesHealthLeft, BattlefieldStats stats, CancellationToken cancel = default)
    {
        var reply = await battleMessages.End.SendAsync(new GuildWarEndBattleMessage.Request
        {
            Result = status, HeroesHealth = enemiesHealthLeft.ToDictionary(enemy => Math.Abs(enemy.Key), enemy => enemy.Value),
            MatchedTilesByCreatureId = BattleStatsHelper.GetMatchedTilesByCreatureId(stats),
        }.Report(battleId, stats), cancel);
        return new(reply, reply.Response);
    }

    /// <summary>What the enemies have lost by now stays lost, however the battle ends.</summary>
    public async Task<Result> AutoSaveEnemiesHealth(string battleId, Dictionary<int, int> enemiesHealthLeft, CancellationToken cancel = default) =>
        await battleMessages.SaveHealth.SendAsync(new() { BattleId = battleId, EnemiesHealthLeft = enemiesHealthLeft }, cancel);

    /// <param name="isLatest">The war that has just ended, and not one of the past.</param>
    public async Task<Result<WarResultData>> GetWarResult(string warLocationId, bool isLatest)
    {
        var reply = await messages.Result.SendAsync(new() { WarLocationId = warLocationId, IsLatest = isLatest });
        if (!reply.Success) return reply;
        return new(WarResultData.From(reply.Response, CurrentUserId, features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM),
            config.GuildWarPointsConfig.IndividualChestPoints.TotalLimit));
    }

    bool IsWar => CurrentPhase == WarPhase.WAR;

    /// <summary>How the server calls the field now.</summary>
    bool FindField(FieldIdType field, out string id, out ErrorData? missing)
    {
        id = IsWar ? GetUniqueFieldIdType(field) : field.InteractiveId;
        missing = id.Length > 0 ? null : new ErrorData("", $"Missing unique field id for {field.InteractiveId}:{field.OppositeSide}", -1);
        return missing == null;
    }
}
