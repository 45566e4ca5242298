namespace Thornvale.Client.Ui.Teams;

/// <summary>What the leader does for his team.</summary>
public sealed class LeaderSkillDescriptionLabel : Component
{
    [SceneField] Text _text = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(Creature? leader) => _text.Value = _texts.GetText(leader is { LeaderSkillConfigId.Length: > 0 }
        ? LocalizationHelper.SkillDescriptionKey(leader.LeaderSkillConfigId) : "teamselection.leader_label.leader_not_selected");
}
