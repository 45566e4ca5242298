namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>The last question before a fusion: who goes, who comes, and what it costs. Its answer is whether the player agrees.</summary>
public sealed record ConfirmFusionWindow(WindowStack WindowStack, FusionPanel Panel, Recipe Recipe, IReadOnlyList<Creature> Givers) : IQuestion<bool>
{
    public Task Confirm() => Panel.CheckTime(Recipe) ? WindowStack.Answer(this, true) : Task.CompletedTask;
    public void Close() => WindowStack.Close(this).Forget();
}
