using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Guilds.War;

/// <summary>One of a squad, and how he feels.</summary>
public sealed class SquadFace : Component
{
    [SceneField] HeroFace _face = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;
    [SceneField] CanvasGroup _group = null!;

    /// <param name="showsHealth">In the war.</param>
    public void Setup(GuildWarHero hero, float health, bool showsHealth, Action clicked)
    {
        _face.Setup(hero, clicked);
        _health.Object.SetActive(showsHealth);
        _health.Value = health;
        _group.Alpha = health > 0 ? 1 : .45f;
    }
}
