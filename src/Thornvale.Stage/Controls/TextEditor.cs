using System.Text;

namespace Thornvale.Stage;

/// <summary>A text with a cursor and a selection, without any look.</summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";
    public int Cursor { get; private set; }
    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }
    public int Limit { get; set; }
    public bool Multiline { get; set; }
    public Func<Rune, bool>? Accepts { get; set; }

    public int Start => Math.Min(Cursor, Anchor);
    public int End => Math.Max(Cursor, Anchor);
    public string Selected => Text[Start..End];

    public void Set(string text)
    {
        Text = "";
        Cursor = Anchor = 0;
        Insert(text);
    }

    public void Select(int anchor, int cursor) => (Anchor, Cursor) = (Math.Clamp(anchor, 0, Text.Length), Math.Clamp(cursor, 0, Text.Length));
    public void SelectAll() => Select(0, Text.Length);
    public void SelectWord(int at) => Select(WordEdge(at + 1 > Text.Length ? at : at + 1, -1), WordEdge(at, 1));
    public void MoveTo(int index, bool select) => Select(select ? Anchor : index, index);

    /// <summary>Puts a text in place of the selection, as much of it as is allowed. In a single line a break becomes a space.</summary>
    public void Insert(string text)
    {
        var clean = new StringBuilder();
        int room = Limit > 0 ? Limit - (Text.Length - (End - Start)) : int.MaxValue;
        text = text.Replace("\r\n", "\n").Replace('\t', ' ');
        if (!Multiline) text = text.TrimEnd('\n').Replace('\n', ' ');
        foreach (var rune in text.EnumerateRunes())
        {
            if (rune.Value != '\n' && (Rune.IsControl(rune) || Accepts?.Invoke(rune) == false)) continue;
            if (clean.Length + rune.Utf16SequenceLength > room) break;
            clean.Append(rune);
        }
        if (clean.Length == 0) return;
        int at = Start + clean.Length;
        Text = Text[..Start] + clean + Text[End..];
        Cursor = Anchor = at;
    }

    /// <summary>Removes the selection, or what stands before or behind the cursor.</summary>
    public void Delete(int direction, bool word)
    {
        if (Start == End) Anchor = Step(Cursor, direction, word);
        Text = Text[..Start] + Text[End..];
        Cursor = Anchor = Math.Min(Start, Text.Length);
    }

    public void Move(int direction, bool word, bool select)
    {
        if (!select && Start != End) MoveTo(direction < 0 ? Start : End, false);
        else MoveTo(Step(Cursor, direction, word), select);
    }

    int Step(int from, int direction, bool word)
    {
        if (word) return WordEdge(from, direction);
        // Letters that belong together (accents, pictures) are one step.
        if (direction > 0) return from >= Text.Length ? from : from + System.Globalization.StringInfo.GetNextTextElementLength(Text, from);
        int at = 0;
        for (int next; at < from && (next = at + System.Globalization.StringInfo.GetNextTextElementLength(Text, at)) < from;) at = next;
        return at;
    }

    int WordEdge(int from, int direction)
    {
        int i = from;
        bool In(int k) => k >= 0 && k < Text.Length && char.IsLetterOrDigit(Text[k]);
        int Next() => direction > 0 ? i : i - 1;
        while (Next() >= 0 && Next() < Text.Length && !In(Next())) i += direction;
        while (In(Next())) i += direction;
        return Math.Clamp(i, 0, Text.Length);
    }
}
