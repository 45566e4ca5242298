using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>What a player has when he comes to the vale.</summary>
public sealed class NewPlayer(GameWorld world, Prizes prizes, PlayerLevels levels, GameClock clock)
{
    /// <summary>The heroes and items of the first day, as the configuration names them.</summary>
    const string Gifts = "new_player";

    /// <summary>All that is stored of him.</summary>
    public IEnumerable<KeyValuePair<string, string?>> Create(int id)
    {
        var player = new Player(id, new Gamestate { HeroId = id }, new PlayerMemory(new Dictionary<string, string>()));
        var request = new PlayerRequest(player, world.Config, clock.Now);
        request.FirstDay(clock);
        var state = player.State;
        state.Commander.Nick = $"Wanderer {id}";
        state.Commander.Level = 1;
        state.Commander.ExperienceNeeded = levels.ExperienceFor(prestige: 0, level: 1);
        state.Commander.UnlockedDifficulties.Add(Difficulty.NORMAL);

        var room = world.Economy.Room;
        state.HeroCollection.StorageCapacity = [room.Heroes, room.Storage];
        state.GearCollection.Capacity = room.Gear;
        state.RelicsCollection.Capacity = room.Relics;
        state.InboxRewardsCollection.Capacity = room.Inbox;
        prizes.Give(request, world.Config.NamedRewardsConfig.GetValueOrDefault(Gifts)?.Rewards ?? [], announce: false);
        foreach (var notice in state.NotificationCollection.AllItems.Where(notice => notice.Details is not LootboxNotificationDetails).ToArray())
            state.NotificationCollection.RemoveItem(notice.Id); // he finds them all at home, and only the scrolls wait for him
        state.Teams.SetTeams([FirstTeam(state)]);
        state.Commander.AvatarId = state.SpecialItems.ProfileAvatars.Keys.FirstOrDefault(); // others know him by the face of his first hero
        return PlayerStore.Rows(player, [.. Player.Parts.Keys.Select(part => new PartChange(part))], request.Remembered);
    }

    /// <summary>Everybody comes along to the first battle.</summary>
    static Team FirstTeam(Gamestate state)
    {
        var team = Team.Empty(Team.HERO_SLOTS, nameof(BattleType.HEX_MAP), state.DragonCollection.Keys.FirstOrDefault());
        var heroes = state.HeroCollection.AllItems.Take(Team.HERO_SLOTS).ToArray();
        heroes.Select(hero => hero.Id).ToArray().CopyTo(team.Heroes, 0);
        team.Power = heroes.Sum(hero => hero.Power);
        team.IsUsedLast = true;
        return team;
    }
}
