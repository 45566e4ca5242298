namespace Thornvale.Arena.Dragons;

/// <summary>A mission in the list, of whose parts a lesson may speak.</summary>
interface ITavernMissionView
{
    SceneObject? Find(TavernTab.HighlightType highlight);
}
