namespace Thornvale.DevTools;

/// <summary>The developer changes a copy of a creature: its values, its look and its skill. Nothing counts before he saves it.</summary>
public sealed class DebugCreatureEditPanel(DebugBattleMode mode, DebugPlace place, Creature creature, Creature? original, DebugSkills skills,
    GameConfig config, WindowStack windows, CreatureDebugEditHero message, ILog log) : IChanges
{
    public event Action? OnChange;

    public Creature Creature { get; private set; } = creature.Clone();
    public IReadOnlyList<CreatureStat> Stats { get; } = CreatureStat.AllOf(config);
    public IReadOnlyList<string> Appearances { get; } = [.. config.CreaturesConfig.Creatures.Select(known => known.AppearanceId).Distinct()];
    public BaseSkillConfig? ActiveSkill => skills.Find(Creature.SkillConfigId);

    /// <summary>What a composite skill consists of.</summary>
    public IReadOnlyList<BaseSkillConfig?> Elements => ActiveSkill is CompositeSkillConfig composite ? Array.ConvertAll(composite.ElementIds, skills.Find) : [];

    public async Task SetStat(CreatureStat stat, float value)
    {
        stat.Set(Creature, value);
        if (stat.Grows) await UpdateOtherStats();
        OnChange?.Invoke();
    }

    public Task ResetStat(CreatureStat stat) => original == null ? Task.CompletedTask : SetStat(stat, stat.Get(original));

    /// <summary>The server knows how creatures grow.</summary>
    async Task UpdateOtherStats()
    {
        var reply = await message.SendAsync(new() { CreatureToEdit = Creature });
        if (reply is { Success: true, Response.Creature: { } grown })
            (Creature.Health, Creature.StartHealth, Creature.Attack, Creature.Defense) = (grown.Health, grown.Health, grown.Attack, grown.Defense);
        else log.Error($"The server does not tell how strong the creature would be: {reply.ErrorMessage}");
    }

    public void BackToDefault()
    {
        if (original == null) return;
        Creature = original.Clone();
        OnChange?.Invoke();
    }

    public void ChangeAppearance(int index)
    {
        Creature.AppearanceId = Appearances[index];
        OnChange?.Invoke();
    }

    public Task EditSkill() => ActiveSkill is { } skill ? Edit(skill, made => Creature.SkillConfigId = made) : Task.CompletedTask;
    public Task EditElement(int index) => Elements[index] is { } element ? Edit(element, made => ReplaceElements(ids => ids[index] = made)) : Task.CompletedTask;
    public void AddElement() => ReplaceElements(ids => ids.Add(skills.Make(Creature, new(SkillType.ATTACK, SkillScope.SELF, "", 0)).SkillId));
    public void RemoveElement(int index) => ReplaceElements(ids => ids.RemoveAt(index));

    async Task Edit(BaseSkillConfig skill, Action<string> take)
    {
        if (await windows.Ask(new DebugEditHeroSkillsWindow(windows, skill, config.TimedEffectsConfig)) is not { } edited) return;
        take(skills.Make(Creature, edited, skill).SkillId);
        OnChange?.Invoke();
    }

    /// <summary>The skill that it was stays as it is, for others may have it too.</summary>
    void ReplaceElements(Action<List<string>> change)
    {
        if (ActiveSkill is not CompositeSkillConfig composite) return;
        var ids = composite.ElementIds.ToList();
        change(ids);
        var made = (CompositeSkillConfig)skills.Make(Creature, EditedSkill.Of(composite), composite);
        made.ElementIds = [.. ids];
        Creature.SkillConfigId = made.SkillId;
        OnChange?.Invoke();
    }

    public void Save()
    {
        mode.Put(place, Creature);
        mode.GoBack();
    }

    public void Back() => mode.GoBack();
}
