namespace Thornvale.Battles.Effects.Visual;

/// <summary>A short effect that looks different for each key. It comes from a pool, and disposing it brings it back there.</summary>
public abstract class VisualEffect<TKey> : Component, IDisposable
{
    [SceneField] protected ParticleEmitter Emitter = null!;
    /// <summary>One for each key, in the order of its enumeration.</summary>
    [SceneField] ParticleEffect[] _looks = [];
    Action? _backToPool;

    public void OnSpawned(TKey key, Action backToPool)
    {
        _backToPool = backToPool;
        Emitter.Effect = _looks[Math.Clamp(IndexOf(key), 0, _looks.Length - 1)];
        Emitter.Play();
    }

    /// <summary>Does nothing when it is back already.</summary>
    public void Dispose()
    {
        if (_backToPool is not { } back) return;
        _backToPool = null;
        OnDespawned();
        back();
    }

    protected virtual void OnDespawned() { }
    protected abstract int IndexOf(TKey key);
}

public abstract class ColorEffect : VisualEffect<TileColor>
{
    protected override int IndexOf(TileColor key) => (int)key - 1;
}

public abstract class SizeEffect : VisualEffect<CreatureSize>
{
    protected override int IndexOf(CreatureSize key) => (int)key;
}

public abstract class TeamEffect : VisualEffect<BattleTeam>
{
    protected override int IndexOf(BattleTeam key) => (int)key;
}
