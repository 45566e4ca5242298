using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Altar.Summoning;

/// <summary>A tab of the altar's list. Register the model as a service, and the list finds it.</summary>
public interface IAltarTab
{
    AltarPageIndex Page { get; }

    /// <summary>The key of its words.</summary>
    string Label { get; }

    /// <summary>As the statistics call it.</summary>
    string Name { get; }
    bool IsVisible => true;

    /// <summary>Something waits here that the player hasn't seen.</summary>
    bool HasNews => false;

    /// <summary>There is nothing in it. Nobody is led here then, but who comes by himself reads why.</summary>
    bool IsEmpty => false;

    /// <summary>It leads to a screen of its own in place of a list.</summary>
    bool IsScreen => false;

    /// <summary>Opens the screen of a tab that is one. Of others a link may ask for more than the tab.</summary>
    Task Follow(AltarSceneParameters link) => Task.CompletedTask;
}
