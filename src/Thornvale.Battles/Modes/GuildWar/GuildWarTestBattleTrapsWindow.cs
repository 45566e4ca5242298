using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>With which trap the squad shall be tried; an empty answer is none. Closed, it answers with null.</summary>
public sealed class GuildWarTestBattleTrapsWindow(WindowStack windowStack, IReadOnlyList<Trap> traps, string current) : IQuestion<string?>, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<Trap> Traps => traps;
    public string Chosen { get; private set; } = current;

    /// <summary>The same again takes it away.</summary>
    public Task Choose(Trap trap)
    {
        Chosen = Chosen == trap.Name ? "" : trap.Name;
        OnChange?.Invoke();
        return Task.CompletedTask;
    }

    public Task StartFight() => windowStack.Answer(this, Chosen);
    public Task Close() => windowStack.Close(this);
}
