namespace Thornvale.Battles.Units.Passives;

/// <summary>The passive effects of the enemies that have a look of their own.</summary>
public sealed class PassiveEffectsPresenters(Templates templates, CreaturePresentersManager creatures,
    [Inject("PassiveEffects")] SceneObject parent)
{
    readonly List<PassiveEffectsPresenter> _presenters = [];

    public void Setup(IEnumerable<CreatureBattleState> enemies)
    {
        foreach (var enemy in enemies)
            foreach (var model in enemy.PassiveEffects.SelectMany(effect => effect.Triggers).OfType<IPassiveEffectModel>())
                if (templates.Has(model.Category)) Add(enemy, model);
    }

    void Add(CreatureBattleState enemy, IPassiveEffectModel model)
    {
        if (_presenters.Exists(other => other.Unique && other.Category == model.Category)) return;
        var presenter = templates.Get(model.Category).Instantiate<PassiveEffectsPresenter>(parent);
        presenter.Setup(enemy, model);
        _presenters.Add(presenter);
    }

    public void Clear() => Remove(_ => true);

    /// <summary>Those that are one for the whole battle stay: they remember what they have shown.</summary>
    public void EndWave() => Remove(presenter => !presenter.Unique);

    void Remove(Predicate<PassiveEffectsPresenter> match)
    {
        foreach (var presenter in _presenters.FindAll(match))
        {
            presenter.Cleanup();
            presenter.Object.Destroy();
            _presenters.Remove(presenter);
        }
    }

    public async Task Show(PassiveEffectAction action, CancellationToken cancel)
    {
        foreach (var presenter in _presenters.FindAll(presenter => presenter.Category == action.Category))
        {
            await presenter.PassiveEffectAction(action, cancel);
            cancel.ThrowIfCancellationRequested();
        }
    }

    /// <summary>A creature comes back to life, at once unless one of its effects makes more of it.</summary>
    public async Task ShowLifeChanged(CreatureBattleState target, Action onRise, CancellationToken cancel)
    {
        if (creatures.GetPresenter(target) is { } view && _presenters.Find(presenter => presenter.Target == target) is { } presenter)
            await presenter.OnLifeChangedEffectAsync(view, onRise, cancel);
        else onRise();
    }
}
