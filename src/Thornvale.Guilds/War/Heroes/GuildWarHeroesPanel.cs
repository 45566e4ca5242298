using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Teams;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Guilds.War;

/// <summary>The player's heroes as the war sees them: who is fresh, and who has fought. Nobody is chosen here.</summary>
public sealed class GuildWarHeroesPanel : SelectableModelBase, IWarPanel, IChanges
{
    readonly GuildWarService _war;
    readonly BattleInput _input;
    readonly ApplicationNavigation _navigation;

    public GuildWarHeroesPanel(GuildWarService war, Func<TeamRules, HeroesSelector> createList, BattleInput input, ApplicationNavigation navigation)
    {
        (_war, _input, _navigation) = (war, input, navigation);
        List = createList(new() { Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.GUILD_WAR_ATTACK, CapturingFeature.GUILD_WAR_ATTACK_LIMIT],
            OtherLock = war.GetAttackLock });
    }

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.HEROES;
    public bool IsFullScreen => true;
    public HeroesSelector List { get; }
    public int Available => _war.GetAvailableHeroesCount();
    public int Most => _war.GetMaxUniqueHeroesAmount();

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(_war.SubscribeForChanges(Refresh));
        Refresh();
    }

    void Refresh()
    {
        List.SetupHeroInTeam(Enumerable.Repeat(-1, _war.GetMaxHeroesInTeam()));
        OnChange?.Invoke();
    }

    public Task ShowHero(Creature hero) => _input.ShowHero(hero, CreatureWindowLocation.GUILD_WAR_VIEW_HEROES);
    public void GoBack() => _navigation.GoBack();
}
