namespace Thornvale.Client.Analytics;

/// <summary>Cutscenes.</summary>
public sealed class StoryEvents(AnalyticsContext context) : EventBase(context, EventCategories.STORY)
{
    public enum StoryAction { Open, Close }
    public enum StoryPlayAction { View, Skip, Next }

    public AnalyticsEvent Story(StoryAction action, string storyId) => CreateEvent("story").AddParam("Action", action).AddParam("Story_id", storyId);

    public AnalyticsEvent StoryPlay(StoryPlayAction action, string sceneId, int userId, long timestamp) =>
        CreateEvent("story_play").AddParam("Action", action).AddParam("Scene_id", sceneId)
            .AddParam("Unique_id", $"{userId}_{timestamp}");
}
