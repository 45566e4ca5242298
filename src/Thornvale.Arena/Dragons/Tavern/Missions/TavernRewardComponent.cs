using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>One prize of a mission. What the team doesn't earn is pale, what the pass would add has a lock.</summary>
public sealed class TavernRewardComponent : Component
{
    const float Pale = .4f;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] SceneObject _lockIcon = null!;

    /// <param name="earned">As far as the team goes.</param>
    public void Setup(TavernReward reward, Func<TavernReward, Task> clicked, bool earned = false)
    {
        Object.SetActive(!reward.IsEmpty);
        if (reward.IsEmpty) return;
        _icon.Setup(reward.Item);
        _icon.Clicked = () => clicked(reward);
        _icon.Selected = earned;
        _group.Alpha = reward.RequirementsFulfilled ? 1 : Pale;
        _lockIcon.SetActive(reward.IsLocked);
    }
}
