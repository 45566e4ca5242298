namespace Thornvale.Client.Tests.Services;

public sealed class BundleNamesTests
{
    [Theory]
    [InlineData("remote_heroes0_0af", "heroes0", 14)]
    [InlineData("remote_heroes1_0af", "heroes1", 1002)]
    [InlineData("remote_heroes3_0af", "heroes3", 2100)]
    [InlineData("local_gear0_0af", "gear0", 18)]
    [InlineData("remote_avatars_player_0af", "avatars_player", 2006)]
    [InlineData("remote_avatars_rare_0af", "avatars_rare", 1100)]
    [InlineData("remote_backgroundicons2_0af", "backgroundicons2", 3000)]
    [InlineData("cutscene2_0af", "cutscene2", 3400)]
    [InlineData("remote_titans_league_0af", "titans_league", 3000)]
    public void A_file_name_tells_how_urgent_the_bundle_is(string file, string name, int priority) =>
        Assert.Equal((name, priority), (AssetBundleManager.GetUndecoratedName(file), AssetBundleManager.GetPriority(file)));

    [Fact]
    public void Pictures_are_named_by_what_they_show()
    {
        Assert.Equal(("far_east_teaser", "far_east_icon"),
            (AssetPaths.FactionIcon(CreatureFaction.FAR_EAST, true, true), AssetPaths.FactionIcon(CreatureFaction.FAR_EAST, true)));
        Assert.Equal(("item_legend_blessing_icon", ""), (AssetPaths.BlessingIcon(CreatureRarity.LEGENDARY), AssetPaths.BlessingIcon(CreatureRarity.EPIC)));
    }
}
