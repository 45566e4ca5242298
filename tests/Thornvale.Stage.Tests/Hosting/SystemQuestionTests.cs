namespace Thornvale.Stage.Tests;

public class SystemQuestionTests
{
    [Theory]
    [InlineData(10)]
    [InlineData(120)]
    [InlineData(4000)] // the system fails
    public void Whatever_a_path_is_like_the_question_fits_the_screen(int length)
    {
        var path = "/" + new string('a', length - 9) + "/file.db";
        var lines = SystemQuestion.Wrap($"The server can't keep its data in {path}: it's a folder.\n\nChoose another one.").Split('\n');
        Assert.All(lines, line => Assert.InRange(line.Length, 0, 80));
        Assert.InRange(lines.Length, 3, 10);
        Assert.Contains("file.db: it's a folder.", string.Concat(lines), StringComparison.Ordinal);
    }
}
