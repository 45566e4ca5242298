using Thornvale.Server.Battles;
using Thornvale.Server.Guilds;
using Thornvale.Server.Lessons;
using Thornvale.Server.Maps;

namespace Thornvale.Server.Routes.Battles;

/// <summary>The player goes into a battle on a map, or against his guild's titan.</summary>
sealed class StartBattle(BattleRecords battles, MapProgress maps, Sieges sieges, Purse purse,
    TitanHunt titans) : Route<StartBattleMessage.Request, StartBattleMessage.Response>, ISharing
{
    public bool Shares(Player player, string payload) => payload.Contains($"\"{BattleType.TITAN}\"", StringComparison.Ordinal);

    protected override StartBattleMessage.Response Handle(PlayerRequest player, StartBattleMessage.Request request)
    {
        if (request.BattleType == BattleType.TITAN) return titans.Start(player, request);
        var place = maps.Enter(player, request.HexMapId, request.Difficulty);
        if (place.Map.GetHexTileConfig(request.HexTileName) is not { Type: HexMapTileConfig.FieldType.Battle } tile ||
            player.Config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, request.Difficulty) is not { } config || config.BattleType != request.BattleType)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such battle.");
        if (!place.Past.CanSee(place.Map, tile) || !place.Past.CanReach(place.Map, tile))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "No way leads there yet.");
        if (player.State.Regions(request.Difficulty).GetRegion(place.Map.Id)?.IsOpened(player.Now) != true)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This region is closed now.");
        if ((request.IsSpeedBattle || request.IsMultiBattle) && (place.Past.Deeds.GetValueOrDefault(tile.Name)?.Stars ?? 0) < place.Map.MaxStarsPerBattleCount)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "First win all stars here.");
        if (request.IsMultiBattle && player.State.GameItems.GetAmount(Supplies.RunTicket) == 0)
            throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "It takes an Encore Ticket to repeat battles.");

        var battle = new OpenBattle
        {
            Type = config.BattleType,
            Key = config.BattleKey,
            MapId = place.Map.Id,
            HexName = tile.Name,
            IsQuick = request.IsSpeedBattle,
            SoldGear = request.IsMultiBattle ? request.GearAutoSellRules ?? [] : [],
        };
        var reply = battles.Open(player, battle, config, new(request.Heroes, request.LeaderId, request.DragonId, request.BoosterIds), () =>
        {
            battle.Pay(player, config.GetPrice(isLesson: LessonRules.FightsForFree(player.State)));
            if (request.IsSpeedBattle) purse.Pay(player, SpeedTickets.Item, 1);
        });
        sieges.Weaken(place, tile.Name, reply.Creatures.SelectMany(wave => wave));
        player.UseTeam(Team.NameFor(config.BattleType, place.Map.Id), request.LastUsedTeamId, request.Heroes);
        return reply;
    }
}

/// <summary>The player comes back from it.</summary>
sealed class FinishBattle(BattleRecords battles, MapProgress maps, Spoils spoils, TitanHunt titans, FirstHour lessons)
    : Route<FinishBattleMessage.Request, FinishBattleMessage.Response>, ISharing
{
    public bool Shares(Player player, string payload) => player.Memory.Get<PlayerBattles>().Open?.Type == BattleType.TITAN;

    protected override FinishBattleMessage.Response Handle(PlayerRequest player, FinishBattleMessage.Request request) =>
        battles.Finish(player, request, request.BattleResult, [BattleType.HEX_MAP, BattleType.DUNGEON, BattleType.TITAN], battle =>
        {
            if (battle.Type == BattleType.TITAN) return titans.Finish(player, request, battle);
            BattleRecords.CheckLength(player, battle, request);
            var config = player.Config.BattleActionsConfig.GetBattleActionConfig(battle.Key.Id, battle.Key.Difficulty)
                ?? throw new RequestRefused(ServerError.NOT_FOUND, "This battle is no more.");
            var turns = battle.IsQuick ? 0 : request.Turns; // who has mastered a battle need not prove it again
            var place = maps.Enter(player, battle.MapId, battle.Key.Difficulty);
            var before = place.Past.Deeds.GetValueOrDefault(battle.HexName);
            var (isWon, isFirst) = (request.BattleResult == BattleStatus.WON, before == null);
            var reply = new FinishBattleMessage.Response
            {
                BattleId = battle.Id,
                BattleTime = BattleTime.Of(turns),
                SavedTime = before?.BattleTime ?? 0,
                Stars = isWon ? BattleTime.CountStars(config, turns) : 0,
                HeroChanges = spoils.Teach(player, battle, config, isWon, isFirst),
            };
            if (!isWon)
            {
                Sieges.Begin(place, battle.HexName);
                return reply;
            }
            reply.Prizes = [.. spoils.Give(player, battle, config, isFirst), .. lessons.Spoils(player)];
            if (!battle.IsQuick) maps.Win(player, battle.MapId, battle.Key.Difficulty, battle.HexName, reply.Stars, reply.BattleTime);
            return reply;
        });
}
