namespace Thornvale.Stage.Tests;

public class FileLogTests
{
    [Fact]
    public void A_run_has_one_file_and_an_event_one_line()
    {
        string folder = Directory.CreateTempSubdirectory("logs").FullName;
        for (int i = 10; i < 40; i++) File.WriteAllText(Path.Combine(folder, $"2020-01-{i}.log"), "");
        using (var log = new FileLog(folder))
        {
            log.Info("first");
            log.Error("second\nwith two lines", new InvalidOperationException("why"));
            string[] lines = File.ReadAllLines(log.Path);
            Assert.Equal(2, lines.Length);
            Assert.EndsWith(" Info    first", lines[0]);
            Assert.Contains("second | with two lines | System.InvalidOperationException: why", lines[1]);
        }
        Assert.Equal(20, Directory.GetFiles(folder).Length); // old runs make room
        Directory.Delete(folder, true);
    }
}
