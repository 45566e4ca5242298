namespace Thornvale.Client.Contracts.Cutscenes;

public sealed record CutsceneParameters
{
    public string CutsceneId { get; set; } = "";
}
