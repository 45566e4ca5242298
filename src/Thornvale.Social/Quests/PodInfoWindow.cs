namespace Thornvale.Social.Quests;

/// <summary>Tells in a window what a quest is about.</summary>
public sealed class PodInfoWindow(WindowStack windowStack)
{
    public required string[] SubTitleParams { get; init; }

    /// <summary>In the player's language already.</summary>
    public required string Description { get; init; }

    public void Close() => windowStack.Pop().Forget();

    public static PodInfoWindow Create(WindowStack windowStack, LocalizationManager texts, QuestItem item, (string Key, string[] Parameters) description) =>
        new(windowStack) { SubTitleParams = [item.QuestIndex], Description = texts.GetText(description.Key, [.. description.Parameters]) };
}
