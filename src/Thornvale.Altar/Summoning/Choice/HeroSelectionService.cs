using System.Diagnostics.CodeAnalysis;
using Thornvale.Client.Services.Players;

namespace Thornvale.Altar.Summoning.Choice;

/// <summary>The heroes of whom a blessed player may take one.</summary>
public sealed record HeroSelectionData(int ProcessId, string[] HeroesToSelect, string ScrollId, CreatureRarity Rarity);

/// <summary>The choice that a blessed scroll has opened. The server keeps it until the player has decided, also while he is away.</summary>
public sealed class HeroSelectionService(LongRunningProcessService processes, SelectHeroFromBlessingMessage message, ILog log)
{
    /// <summary>One that can't be read counts as none.</summary>
    public bool TryGetRunningHeroSelectionProcess([NotNullWhen(true)] out HeroSelectionData? choice)
    {
        choice = null;
        if (!processes.TryGetRunningProcessOfType<HeroSummonSelectionLongRunningProcessData>(
            ProcessType.HERO_SUMMON_SELECTION, out var process, out var data)) return false;
        if (data.HeroesToSelect.Length == 0) log.Error($"ProcessId: {process.Id}; Heroes to select: 0");
        else choice = new(process.Id, data.HeroesToSelect, data.ScrollId, data.Rarity);
        return choice != null;
    }

    /// <param name="hero">His place among those who offer themselves.</param>
    public async Task<Result<RewardItem>> SelectHero(int processId, int hero, CancellationToken cancel = default)
    {
        var answer = await message.DecideAsync(new() { ProcessId = processId, SelectedHero = hero }, cancel);
        if (!answer.Success) return answer;
        return new(answer.Response.Rewards[0]);
    }
}
