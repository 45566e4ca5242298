/*
 * Covers the tutorial calls: starting and finishing the tutorial battle, reporting shown content
 * and hexes, finishing an onboarding lesson and choosing the first hero. Starting the battle is
 * response-only and brings its setup, while finishing it is gamestate-only. The onboarding call
 * combines both kinds and returns rewards.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishTutorialBattleMessage : GamestateOnlyMessage<FinishTutorialBattleMessage.Request>
{
    public override string Name => "battle/FinishTutorial";

    /// <summary>
    /// Adds no fields, so the route alone says what is finished.
    /// </summary>
    public class Request : BaseRequestMsg;
}

public class StartTutorialBattleMessage : ResponseOnlyMessage<StartTutorialBattleMessage.Request, StartTutorialBattleMessage.Response>
{
    public override string Name => "battle/StartTutorial";

    public class Request : BaseRequestMsg;

    public class Response
    {
        /// <summary>
        /// Null unless filled, while the two creature lists beside it start empty, so only this
        /// needs a null check.
        /// </summary>
        public BattleConfig? BattleConfig { get; set; }
        public List<List<Creature>> Creatures { get; set; } = [];
        public List<Creature> Heroes { get; set; } = [];
    }
}

public class ContentTutorialShownMessage : GamestateOnlyMessage<ContentTutorialShownRequest>
{
    public override string Name => "tutorial/contentAction";
}

public class ContentTutorialShownRequest : BaseRequestMsg
{
    public ContentType ContentType { get; set; }
    /// <summary>
    /// A request that leaves the stage unset carries 1000, not 0.
    /// </summary>
    public int Stage { get; set; } = 1000;
}

public class FinishScheduledOnboardingMessage : GamestateWithResponseMessage<FinishScheduledOnboardingMessage.Request, FinishScheduledOnboardingMessage.Response>
{
    public override string Name => "tutorial/FinishScheduledOnboarding";

    public class Request : BaseRequestMsg
    {
        /// <summary>Which one: the server may have gone on already.</summary>
        public string Lesson { get; set; } = "";
        /// <summary>
        /// False unless set; Reason is a separate text that stays empty if the caller gives none.
        /// </summary>
        public bool Skipped { get; set; }
        public string Reason { get; set; } = "";
    }

    public class Response
    {
        /// <summary>What the lesson has brought.</summary>
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class HexTutorialShownMessage : GamestateOnlyMessage<HexTutorialShownRequest>
{
    public override string Name => "tutorial/hexAction";
}

public class HexTutorialShownRequest : BaseRequestMsg
{
    public string HexId { get; set; } = "";
}

public class SelectStartingHeroMessage : GamestateOnlyMessage<SelectStartingHeroMessage.Request>
{
    public override string Name => "tutorial/SelectStartingHero";

    public class Request : BaseRequestMsg
    {
        public string SelectedHero { get; set; } = "";
    }
}
