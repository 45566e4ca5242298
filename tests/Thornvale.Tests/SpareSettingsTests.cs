namespace Thornvale.Tests;

public class SpareSettingsTests
{
    static string Of(string data, string user = "anna", string computer = "tower") => Path.GetFileName(SpareSettings.Of(data, user, computer));

    [Fact]
    public void Who_gets_the_world_of_another_player_does_not_find_his_settings_in_it()
    {
        var own = Of("/games/vale");
        Assert.Equal(own, Of("/games/vale/"));
        Assert.DoesNotContain(own, new[] { Of("/games/copy"), Of("/games/vale", user: "bert"), Of("/games/vale", computer: "laptop") });
    }
}
