namespace Thornvale.DevTools;

/// <summary>A titan to choose.</summary>
/// <param name="IconId">The picture of his skill.</param>
public sealed record TitanSlot(Creature Creature, bool Selected, string IconId, Action<Creature>? OnLongPress = null, Action<Creature>? OnPress = null)
{
    public void PressAction() => OnPress?.Invoke(Creature);
    public void LongPressAction() => OnLongPress?.Invoke(Creature);
}
