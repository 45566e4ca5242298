using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Arena.Dragons.TavernTab.HighlightType;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel.PositionType;

namespace Thornvale.Arena.Dragons.Lessons;

/// <summary>A first team leaves for a mission, and comes home with food for the dragon. After a break the lesson goes on where the mission is.</summary>
public sealed class FirstMissionHandler(TavernTab tavern, WindowStack windows, MainLoop loop, LessonRunner runner) : LessonHandler<DragonsFeature>(runner)
{
    const int AutoFill = 0, Send = 1, DragonsTab = 1;
    const float BelowMissions = -220, OverHand = 290, Patience = 20, Glance = .1f;

    TavernMissionsList Missions => tavern.MissionsList;

    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, DragonsFeature screen)
    {
        Missions.TutorialEnabled = true;
        try
        {
            if (Missions.First is InactiveTavernMissionData mission)
            {
                if (!tavern.HasTeamFor(mission)) yield break; // it waits for the next visit
                foreach (var step in Explain().Concat(SendTeam(screen))) yield return step;
            }
            if (Missions.First != null)
            {
                yield return new("MissionStart") { CanGoBack = true, Light = PointAt(PROGRESS), Do = ComeHome };
                yield return new("MissionClaim")
                {
                    Light = PointAt(CLAIM),
                    Until = LessonStep.Hears(changed => Missions.OnChange += changed, changed => Missions.OnChange -= changed, () => Missions.First == null),
                };
            }
        }
        finally { Missions.TutorialEnabled = false; }
        yield return Explain("Finish", "tavern_finish_mission", ADVENTURE_LEVEL);
        var main = screen.MainPanel;
        yield return new()
        {
            Words = new DialogPanel { Position = MIDDLE, Message = "tutorial.dialogues.tavern_finish_tutorial" },
            Light = on => main.TabBar.HighlightButton(on ? DragonsTab : -1, pointArrow: false, pointHand: on, inputEnabled: on),
            Until = LessonStep.Hears(changed => main.OnChange += changed, changed => main.OnChange -= changed, () => true),
        };
    }

    IEnumerable<LessonStep> Explain() =>
    [
        new("Start") { Words = new DialogPanel { Position = MIDDLE, Message = "tutorial.dialogues.tavern_introduction" } },
        Explain("MissionSlot", "tavern_mission_introduction", MISSION),
        Explain("MissionDifficulty", "tavern_mission_difficulty", DIFFICULTY),
        Explain("MissionRewards", "tavern_mission_rewards", REWARDS),
        Explain("MissionReroll", "tavern_mission_reroll", REROLL),
    ];

    IEnumerable<LessonStep> SendTeam(DragonsFeature screen)
    {
        TavernSelectTeamPanel team = null!;
        object wishes = null!;
        yield return new("TeamSelection")
        {
            Words = Say("tavern_mission_send_heroes"), Light = PointAt(SELECT_TEAM),
            Until = next => screen.SelectTeamPanelOpened = next == null ? null : panel =>
            {
                team = panel;
                next();
            },
        };
        yield return new("TeamSelectionRequirements")
        {
            Words = Say("tavern_mission_requirements"), Light = on => team.HighlightRequirements = on,
            Until = next => team.OnRequirementsShown = next == null ? null : window =>
            {
                wishes = window;
                next();
            },
        };
        yield return new()
        {
            Words = new()
            {
                Message = "tutorial.dialogues.tavern_mission_requirements_details", Offset = OverHand, Background = new("Windows", -1, RaycastTarget: true),
            },
            Light = on =>
            {
                if (!on) windows.Close(wishes).Forget(); // unless he has done it himself
            },
        };
        yield return new("TeamSelectionAutoSelect")
        {
            Words = new() { Message = "tutorial.dialogues.tavern_assign_heroes", Offset = OverHand }, Light = PointAtButton(AutoFill),
            Until = next => team.OnHeroesAutoselected = next,
        };
        yield return new() { CanGoBack = true, Light = PointAtButton(Send), Until = next => team.OnMissionStarted = next };

        Action<bool> PointAtButton(int button) => on =>
        {
            if (on) team.BottomBar.HighlightButton(button);
            else team.BottomBar.CleanHighlight();
        };
    }

    /// <summary>The first mission is a short one.</summary>
    async Task ComeHome()
    {
        for (var time = 0f; time < Patience && Missions.First is not ActiveTavernMissionData { ReadyForClaim: true }; time += Glance) await loop.Delay(Glance);
    }

    LessonStep Explain(string name, string words, TavernTab.HighlightType what)
    {
        var said = Say(words);
        said.ContinueButtonLabel = "tutorial.button.ok";
        return new(name) { Words = said, Light = PointAt(what) };
    }

    static SimpleDialogPanel Say(string words) => new() { Position = MIDDLE, Offset = BelowMissions, Message = $"tutorial.dialogues.{words}" };
    Action<bool> PointAt(TavernTab.HighlightType what) => on => tavern.SetHighlight(on ? what : NONE);
}
