namespace Thornvale.Stage;

/// <summary>Finds what somebody may have meant.</summary>
public static class Suggestion
{
    /// <summary>"; did you mean 'title'?", or nothing when no name is near.</summary>
    public static string For(string word, IEnumerable<string> names)
    {
        string wanted = word.ToLowerInvariant();
        var near = names.Distinct().Select(n => (Name: n, Distance: Distance(wanted, n.ToLowerInvariant()))).OrderBy(n => n.Distance).ThenBy(n => n.Name.Length).FirstOrDefault();
        return near.Name != null && near.Distance <= Math.Max(2, word.Length / 2) ? $"; did you mean '{near.Name}'?" : "";
    }

    /// <summary>Letters to add, remove or change; a name that holds the whole word is near.</summary>
    static int Distance(string a, string b)
    {
        if (a.Length > 3 && b.Contains(a)) return 1;
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int up = row[j];
                row[j] = Math.Min(Math.Min(row[j] + 1, row[j - 1] + 1), diagonal + (a[i - 1] == b[j - 1] ? 0 : 1));
                diagonal = up;
            }
        }
        return row[b.Length];
    }
}
