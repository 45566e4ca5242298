using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.Tests;

/// <summary>A player wins a cup, with the real server.</summary>
public sealed class ChallengesTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    ChallengesLine Line => _game.App.Get<Gamestate>().Challenges.Lines[ChallengesCategory.RIFTS];

    [Fact]
    public void The_last_prize_of_a_part_brings_its_cup_and_harder_challenges()
    {
        _game.OnServer(player =>
        {
            var quests = player.Change(s => s.Challenges).Lines[ChallengesCategory.RIFTS].Quests;
            foreach (var quest in quests) (quest.Counter, quest.Claimed) = (player.Config.QuestsConfig[quest.Id].Target, quest != quests[2]);
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => Line.Quests[0].Claimed);
        _game.Do(() => _game.App.Get<ApplicationNavigation>()
            .GoToFeature(ApplicationFeatures.CHALLENGES, new ChallengesPanelParameters { StartTab = (int)ChallengesCategory.RIFTS }).Forget());
        _game.Until(() => _game.Texts().Contains("Below the ground") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        Assert.Contains("6/7", _game.Texts());
        foreach (var done in new[] { () => Line.Quests[2].Claimed, () => Line.Part == 2 })
        {
            // First the challenge has the button that can be clicked, then the whole part.
            foreach (var button in _game.Shown<Thornvale.Client.Ui.Components.ActionButton>()
                .Where(button => button is { LabelIds: "path_of_destiny.claim" or "challenges.claim", Interactable: true }).ToArray())
                _game.Game.Input.Click(button.Object);
            _game.Until(done);
            _game.Run(1);
        }
        Assert.Contains("Cup 2 of 6", _game.Texts());
        Assert.Equal(3, Line.Quests[0].Counter);
    }
}
