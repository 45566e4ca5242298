namespace Thornvale.Client.Contracts.Quests;

public sealed record MissionsParameters
{
    public enum Tab { DAILY, WEEKLY, MONTHLY }

    public Tab OpenOnTab { get; set; }
}
