using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Fits a motion to a skeleton: names become bones, and what the body does not have stays out.</summary>
sealed class MotionBuilder(Skeleton skeleton)
{
    public FigureAnimation[] Build(IReadOnlyDictionary<string, AnimationRecipe> motion) => [.. motion.Select(m => Build(m.Key, m.Value))];

    FigureAnimation Build(string name, AnimationRecipe recipe)
    {
        float time = 0;
        var events = new List<FigureEvent>();
        foreach (var step in recipe.Steps)
        {
            if (!Eases.ByName.ContainsKey(step.Ease))
                throw new ContentException($"{name}: no ease is named '{step.Ease}'; there are {string.Join(", ", Eases.ByName.Keys)}");
            time += step.Time;
            if (step.Event != null) events.Add(new(step.Event, time));
        }
        return new()
        {
            Name = name, Loop = recipe.Loop, Mix = recipe.Mix, Events = [.. events],
            Steps = [.. recipe.Steps.Select(s => new FigureStep(s.Time, s.Ease, [.. s.Pose.SelectMany(p => Move(p.Key, p.Value))]))],
        };
    }

    /// <summary>"arm" moves both arms, "armL" one. On the left side turns and sideways moves are mirrored, so that positive is outwards.</summary>
    IEnumerable<FigureMove> Move(string target, float value)
    {
        var parts = target.Split('.');
        if (!Enum.TryParse<FigureJoint>(parts.ElementAtOrDefault(1) ?? "turn", ignoreCase: true, out var joint))
            throw new ContentException($"'{target}' moves no joint");
        string[] names = skeleton.Find(parts[0]) >= 0 ? [parts[0]] : [parts[0] + "R", parts[0] + "L"];
        foreach (var name in names)
            if (skeleton.Find(name) is >= 0 and var bone)
                yield return new(bone, joint, name.EndsWith('L') && joint is FigureJoint.Turn or FigureJoint.X && name.EndsWith('L') ? -value : value);
    }
}
