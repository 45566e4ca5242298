using Thornvale.Altar.Summoning.Choice;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning;

/// <summary>
/// The summon that runs at the altar, whatever it opens: from the request over the choice of a blessed one to the moment when all its heroes stand there.
/// There is one at a time.
/// </summary>
public sealed class Summon(ScrollsService scrolls, HeroSelectionService choices, Gamestate gamestate, GameConfig config)
{
    HashSet<string> _known = [];

    public event Action? Changed;

    public OpenScrollStage Stage { get; private set; }

    /// <summary>Nothing is under way: the player may go back, or summon again.</summary>
    public bool IsIdle => Stage is OpenScrollStage.NONE or OpenScrollStage.RESULTS;

    /// <summary>Who comes; of a blessed summon those who offer themselves.</summary>
    public IReadOnlyList<CreatureConfig> Heroes { get; private set; } = [];
    public CreatureRarity HighestRarity => Heroes.Select(hero => hero.Rarity).DefaultIfEmpty().Max();

    /// <summary>The player has never met him before.</summary>
    public bool IsNew(CreatureConfig hero) => !_known.Contains(hero.CreatureConfigId);

    /// <summary>The choice that a blessed summon has led to, also after it was made.</summary>
    public HeroSelectionData? Choice { get; private set; }

    public Task<Result> Open(string scrollId, int amount) => Run(() => scrolls.OpenScrollAsync(scrollId, amount));
    public Task<Result> Buy(string scrollId) => Run(() => scrolls.BuyScroll(scrollId, removeNotifications: true));
    public Task<Result> UseShards(string itemId) => Run(() => scrolls.OpenScrollFromShardAsync(itemId));

    /// <returns>Why nobody comes, if that is so.</returns>
    public async Task<Result> Run(Func<Task<Result<OpenScrollResult>>> ask)
    {
        if (!IsIdle) return Result.Ok;
        _known = [.. gamestate.HeroesIndex];
        SetStage(OpenScrollStage.SENDING_REQUEST);
        Result<OpenScrollResult> answer = new(new OperationCanceledException());
        try { answer = await ask(); }
        finally
        {
            // Perhaps only the answer was lost.
            if (!TryResume()) Come(answer.Success ? answer.Data.Heroes : [], OpenScrollStage.RESPONSE_READY);
        }
        return Stage == OpenScrollStage.NONE ? answer : Result.Ok;
    }

    /// <summary>Goes on with a choice that is still open, perhaps since the last visit.</summary>
    public bool TryResume()
    {
        if (!choices.TryGetRunningHeroSelectionProcess(out var choice)) return false;
        (Choice, Heroes) = (choice, Find(choice.HeroesToSelect));
        SetStage(OpenScrollStage.SELECTION_REQUIRED);
        return true;
    }

    /// <summary>The player has chosen. When the choice is refused it stays open, unless it is gone.</summary>
    /// <param name="hero">His place among those who offer themselves.</param>
    public async Task<Result> Choose(int hero)
    {
        if (Stage != OpenScrollStage.SELECTION_REQUIRED || Choice is not { } choice) return Result.Ok;
        _known = [.. gamestate.HeroesIndex];
        var answer = await choices.SelectHero(choice.ProcessId, hero);
        if (answer.Success) Come([answer.Data!], OpenScrollStage.SELECTED);
        else if (!choices.TryGetRunningHeroSelectionProcess(out _)) Rest();
        return answer;
    }

    /// <summary>All who came have been seen.</summary>
    public void Finish() => SetStage(Heroes.Count > 0 ? OpenScrollStage.RESULTS : OpenScrollStage.NONE);

    /// <summary>Forgets who came last.</summary>
    public void Rest()
    {
        (Choice, Heroes) = (null, []);
        SetStage(OpenScrollStage.NONE);
    }

    void Come(IEnumerable<RewardItem> heroes, OpenScrollStage stage)
    {
        Heroes = Find(heroes.Select(hero => hero.Name));
        SetStage(Heroes.Count > 0 ? stage : OpenScrollStage.NONE);
    }

    CreatureConfig[] Find(IEnumerable<string> ids) => [.. ids.Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>()];

    void SetStage(OpenScrollStage stage)
    {
        Stage = stage;
        Changed?.Invoke();
    }
}
