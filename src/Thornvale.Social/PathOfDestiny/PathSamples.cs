using Thornvale.Client.Ui.Gallery;
using Thornvale.Social.Quests;

namespace Thornvale.Social.PathOfDestiny;

[GallerySamples]
static class PathSamples
{
    public static PodInfoWindow PodInfoWindow(WindowStack windows, LocalizationManager texts) =>
        new(windows) { SubTitleParams = ["37"], Description = texts.GetTextOrWords("path_of_destiny.mission.count_place_hero_on_training.info") };
}
