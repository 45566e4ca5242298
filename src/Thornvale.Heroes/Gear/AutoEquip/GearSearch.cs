using Thornvale.Combat.Rules;

namespace Thornvale.Heroes;

/// <summary>
/// One search for the best gear of one hero. It weighs each piece by what his class needs, takes the best of each place, and tries all their combinations.
/// When a limit keeps a place empty, it is loosened, and the search begins again.
/// </summary>
sealed class GearSearch(Creature hero, IReadOnlyList<Gear> gear, GameConfig config, CancellationToken cancel)
{
    const int PiecesForPlace = 5, MostPasses = 10;
    const float Looser = .1f, Lighter = .5f;

    /// <param name="Set">The place of its set in the configuration; -1 for an unknown one.</param>
    sealed record Piece(Gear Gear, int Set, float Score);

    readonly GearSetConfigs _sets = config.GearSetConfig;
    /// <summary>Those for which the hero's class asks too little to have more of them than this.</summary>
    readonly HashSet<Statistics> _exceeded = [];
    readonly Piece?[] _proposal = new Piece?[AutoEquipService.GearSlotTypes.Length];

    // What holds for one pass
    AutoEquipConfig.Entry[] _weights = [], _limits = [];
    Piece[][] _candidates = [];
    float[] _setScores = [];
    Piece?[] _best = [];
    float _bestScore;

    public Equipment Run()
    {
        var best = new Equipment();
        if (!config.AutoEquipConfig.TryGetValue(hero.Class, out var entries)) return best;
        for (int pass = 0; pass < MostPasses; pass++)
        {
            Prepare(entries, pass);
            Combine(place: 0);
            if (_candidates.Zip(_best).All(place => place.First.Length == 0 || place.Second != null)) break;
        }
        FillUp();
        foreach (var piece in _best.OfType<Piece>()) best.SetGearIdInSlot(piece.Gear.SlotType, piece.Gear.Id);
        return best;
    }

    void Prepare(List<AutoEquipConfig.Entry> entries, int pass)
    {
        _weights = [.. entries.Select(entry => Weigh(entry, pass))];
        _limits = [.. _weights.Where(entry => entry.Limit >= 0)];
        _setScores = [.. _sets.Select(set => HeroBonuses.OfSet(set).Sum(Score))];
        var pieces = gear.Select(Weigh).ToLookup(piece => piece.Gear.SlotType);
        _candidates = Array.ConvertAll(AutoEquipService.GearSlotTypes, slot => pieces[slot].OrderByDescending(piece => piece.Score).Take(PiecesForPlace).ToArray());
        Array.Clear(_proposal);
        (_best, _bestScore) = (new Piece?[_proposal.Length], 0);
    }

    /// <summary>Each piece carries its share of what its set gives.</summary>
    Piece Weigh(Gear piece)
    {
        cancel.ThrowIfCancellationRequested();
        int set = _sets.FindIndex(set => set.SetConfigId == piece.Set);
        return new(piece, set, Score(piece.MainStat) + piece.AdditionalStats.Sum(Score) + (set < 0 ? 0 : _setScores[set] / Math.Max(1, _sets[set].ItemsRequired)));
    }

    AutoEquipConfig.Entry Weigh(AutoEquipConfig.Entry entry, int pass)
    {
        var stat = entry.Stat.Statistics;
        bool wasExceeded = _exceeded.Contains(stat);
        return new()
        {
            Stat = entry.Stat,
            Limit = entry.Limit * (wasExceeded ? 1 + pass * Looser : 1),
            Weight = entry.Weight * SkillWeight(stat, hero.SkillConfigId) * LevelWeight(stat) * (pass > 0 && entry.Limit > 0 && wasExceeded ? Lighter * pass : 1),
        };
    }

    /// <summary>What a hero's skill is reckoned from counts double.</summary>
    float SkillWeight(Statistics stat, string skillId) => config.SkillsConfig.GetSkillConfig(skillId) switch
    {
        AttackSkillConfig attack => SourceOf(attack.BaseSource) == stat ? 2 : 1,
        CompositeSkillConfig composite => composite.ElementIds.Aggregate(1f, (weight, id) => weight * SkillWeight(stat, id)),
        _ when stat == Statistics.SPEED => 1.2f,
        TimedEffectSkillConfig timed when stat == Statistics.ACCURACY && TargetScopeHelper.TargetAllies(timed.Scope) => 2,
        _ => 1,
    };

    static Statistics SourceOf(BaseSourceType source) => source switch
    {
        BaseSourceType.INVOKER_ATTACK => Statistics.ATTACK,
        BaseSourceType.INVOKER_DEFENSE => Statistics.DEFENSE,
        BaseSourceType.INVOKER_HEALTH or BaseSourceType.INVOKER_MAX_HEALTH => Statistics.HEALTH,
        _ => Statistics.UNDEFINED,
    };

    /// <summary>Points help the most while a hero has few of them.</summary>
    float LevelWeight(Statistics stat) => stat.IsBaseStat() ? (61 - hero.Level) * 3 / 60f + 1 : 1;

    float Score(StatisticsModification stat) =>
        Array.Find(_weights, entry => entry.Stat.Statistics == stat.Statistics) is { } entry ? hero.ValueOf(stat) * entry.Weight : 0;

    void Combine(int place)
    {
        Rate();
        while (place < _candidates.Length && _candidates[place].Length == 0) place++;
        if (place == _candidates.Length) return;
        foreach (var piece in _candidates[place])
        {
            cancel.ThrowIfCancellationRequested();
            _proposal[place] = piece;
            Combine(place + 1);
        }
    }

    /// <summary>Keeps the proposal if it is the best so far.</summary>
    void Rate()
    {
        Span<int> pieces = stackalloc int[_sets.Count];
        float score = 0;
        foreach (var piece in _proposal)
        {
            if (piece == null) continue;
            score += piece.Score;
            if (piece.Set >= 0 && ++pieces[piece.Set] == _sets[piece.Set].ItemsRequired) score += _setScores[piece.Set];
        }
        if (score < _bestScore) return;
        if (FindExceeded() is { } exceeded) _exceeded.Add(exceeded);
        else if (score > _bestScore)
        {
            _bestScore = score;
            _proposal.CopyTo(_best, 0);
        }
    }

    /// <summary>Of what the proposal gives too much.</summary>
    Statistics? FindExceeded()
    {
        if (_limits.Length == 0) return null;
        GearSetConfig[] complete = [.. _sets.Where((set, place) => _proposal.Count(piece => piece?.Set == place) >= Math.Max(1, set.ItemsRequired))];
        foreach (var limit in _limits)
        {
            var stat = limit.Stat.Statistics;
            float gained = 0;
            foreach (var piece in _proposal)
                if (piece != null)
                    gained += piece.Gear.AdditionalStats.Append(piece.Gear.MainStat)
                        .Where(s => s.Statistics == stat && s.ModificationType == limit.Stat.ModificationType).Sum(s => s.Value);
            gained += complete.SelectMany(HeroBonuses.OfSet).Where(s => s.Statistics == stat).Sum(s => s.Value);
            bool inPercent = stat is Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE;
            if (hero.GetBaseStat(stat) + gained / (inPercent ? 100 : 1) > limit.Limit) return stat;
        }
        return null;
    }

    /// <summary>A piece that his class has no use for is still better than none.</summary>
    void FillUp()
    {
        _best.CopyTo(_proposal, 0);
        for (int place = 0; place < _best.Length; place++)
        {
            if (_best[place] != null || _candidates[place].Length == 0) continue;
            _proposal[place] = _candidates[place][0];
            if (FindExceeded() == null) _best[place] = _proposal[place];
            else _proposal[place] = null;
        }
    }
}
