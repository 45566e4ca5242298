using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Offers;

namespace Thornvale.Server.Days;

/// <summary>
/// The pass: prizes for the levels of a prestige, on a track for everybody and on one that is bought. That of the prestige before stays open
/// for a while.
/// </summary>
public sealed class PassLevels(GameWorld world, GameClock clock)
{
    /// <summary>The section of its packages in the shop.</summary>
    public const string Section = "battle_pass";

    const string LastPass = "battle_pass_previous_prestige";
    const int DaysAfterwards = 14;

    int Levels => world.Economy.PlayerLevel.LevelsPerPrestige;

    /// <summary>With a new prestige a new pass begins, and the one before gets an end.</summary>
    public void Renew(PlayerRequest player)
    {
        var prestige = player.State.Commander.Prestige;
        if (player.State.BattlePass.PrestigeStates.ContainsKey(prestige)) return;
        var passes = player.Change(s => s.BattlePass).PrestigeStates;
        passes[prestige] = new() { Levels = Levels };
        if (passes.TryGetValue(prestige - 1, out var last)) last.ExpireTimestamp = clock.StartOf(clock.DayOf(player.Now).AddDays(DaysAfterwards));
    }

    /// <summary>The names of what each level gives: for free, and with the bought pass.</summary>
    public List<List<string>> GetNames() =>
        [.. Enumerable.Range(1, Levels).Select(level => (List<string>)[PassReader.FreeName(level), PassReader.PremiumName(level)])];

    public RewardItem[] GetPrizes(int level, bool isPremium) =>
        world.Config.NamedRewardsConfig.GetValueOrDefault(isPremium ? PassReader.PremiumName(level) : PassReader.FreeName(level))?.Rewards ?? [];

    /// <summary>Notes that the player takes the prizes of a level, once and on an open track.</summary>
    public RewardItem[] Take(PlayerRequest player, int prestige, int level, bool isPremium)
    {
        var commander = player.State.Commander;
        if (!player.State.BattlePass.PrestigeStates.TryGetValue(prestige, out var pass) || !IsOpen(player, prestige))
            throw new RequestRefused(ServerError.NOT_FOUND, "This pass is over.");
        if (level < 1 || level > (prestige == commander.Prestige ? commander.Level : pass.Levels))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "You have not come that far yet.");
        if (isPremium && !player.State.BattlePass.UnlockedPremiumPasses.Contains(prestige))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This side of the mine is closed.");
        if ((isPremium ? pass.ClaimedPremiumRewards : pass.ClaimedFreeRewards).Contains(level))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this prize.");
        player.Change(s => s.BattlePass);
        if (isPremium) pass.ClaimedPremiumRewards = [.. pass.ClaimedPremiumRewards, level];
        else pass.ClaimedFreeRewards = [.. pass.ClaimedFreeRewards, level];
        return GetPrizes(level, isPremium);
    }

    /// <summary>The player has bought one of the packages.</summary>
    public static void Unlock(PlayerRequest player, string package)
    {
        var prestige = player.State.Commander.Prestige - (package == LastPass ? 1 : 0);
        var passes = player.State.BattlePass;
        if (passes.UnlockedPremiumPasses.Contains(prestige)) throw new RequestRefused(ServerError.BAD_REQUEST, "You have this pass.");
        if (!IsOpen(player, prestige)) throw new RequestRefused(ServerError.BAD_REQUEST, "This pass is over.");
        player.Change(s => s.BattlePass).UnlockedPremiumPasses = [.. passes.UnlockedPremiumPasses, prestige];
        foreach (var reminder in player.State.ActiveCrmPromotions.GetByContentType<BattlePassOfferContent>()) player.EndOffer(reminder.PromotionId);
    }

    static bool IsOpen(PlayerRequest player, int prestige) => prestige == player.State.Commander.Prestige ||
        prestige == player.State.Commander.Prestige - 1 &&
        player.State.BattlePass.PrestigeStates.TryGetValue(prestige, out var last) && player.Now < last.ExpireTimestamp;
}

sealed class NewPasses(PassLevels pass) : Renewal
{
    public override void Renew(PlayerRequest player) => pass.Renew(player);
}
