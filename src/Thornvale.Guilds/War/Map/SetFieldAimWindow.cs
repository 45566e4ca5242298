namespace Thornvale.Guilds.War;

/// <summary>A leader says what to do with an enemy field. Closed, it answers with null.</summary>
public sealed class SetFieldAimWindow(WindowStack windowStack, FieldAimType current) : IQuestion<FieldAimType?>, IChanges
{
    public event Action? OnChange;

    public FieldAimType Chosen { get; private set; } = current;

    /// <summary>The same again takes the mark away.</summary>
    public void Choose(FieldAimType aim)
    {
        Chosen = Chosen == aim ? FieldAimType.NONE : aim;
        OnChange?.Invoke();
    }

    public Task Save() => windowStack.Answer(this, Chosen);
    public Task Close() => windowStack.Close(this);
}
