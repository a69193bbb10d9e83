/*
 * Turns subtitle text into a list of timed blocks and hands them out as time passes. The
 * constructor reads the whole text in Load, a small state machine that goes from number to times
 * to text and back. GetForTime then uses up the list from the front, so one parser serves one
 * showing.
 */
using System.Globalization;

namespace Quillo.Game.Home.Opening;

/// <summary>Reads subtitles in the usual form: a number, two times with an arrow between them, and lines of text.</summary>
public sealed class CGSubtitleParser
{
    private readonly List<SubtitleBlock> _subtitles = [];

    public CGSubtitleParser(string text) => Load(text);

    private enum ReadState
    {
        Index = 0,
        Time = 1,
        Text = 2,
    }

    /// <summary>The line to show at a time, which only goes forward; null when all are over.</summary>
    public SubtitleBlock? GetForTime(double seconds)
    {
        // A block is over at its end time itself: one that ends at 4.0 is dropped by a call at
        // 4.0.
        if (_subtitles.Count > 0 && _subtitles[0].To <= seconds)
            _subtitles.RemoveAt(0);
        if (_subtitles.Count == 0)
            return null;
        // Blank marks a pause before the next block, while null ends the caller's loop.
        return seconds < _subtitles[0].From ? SubtitleBlock.Blank : _subtitles[0];
    }

    private static bool TryReadTimes(string line, out (double From, double To) times)
    {
        times = default;
        // TimeSpan expects a point before the fraction: "00:00:01,500 --> 00:00:04,000" gives 1.5
        // and 4 seconds.
        var parts = line.Replace(',', '.').Split("-->", StringSplitOptions.RemoveEmptyEntries);
        if (parts is not [var from, var to]
            || !TimeSpan.TryParse(from, CultureInfo.InvariantCulture, out var start)
            || !TimeSpan.TryParse(to, CultureInfo.InvariantCulture, out var end))
        {
            return false;
        }

        times = (start.TotalSeconds, end.TotalSeconds);
        return true;
    }

    private void Load(string text)
    {
        // "\r\n" stands first so that it counts as one line end. Split in two, it would leave an
        // empty line, which ends a block.
        var lines = text.Split(["\r\n", "\r", "\n"], StringSplitOptions.None);
        var state = ReadState.Index;
        var index = 0;
        var times = (From: 0d, To: 0d);
        var gathered = "";
        for (var i = 0; i < lines.Length; i++)
        {
            // A line that doesn't fit the state matches no case and is passed over, such as extra
            // empty lines between blocks.
            switch (state)
            {
                case ReadState.Index when int.TryParse(lines[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out index):
                    state = ReadState.Time;
                    break;
                case ReadState.Time when TryReadTimes(lines[i], out times):
                    state = ReadState.Text;
                    break;
                case ReadState.Text:
                    gathered += (gathered.Length > 0 ? "\r\n" : "") + lines[i];
                    // An empty line ends the block, and so does the last line of the text, or a
                    // file without a closing empty line would lose its last block.
                    if (lines[i].Length > 0 && i < lines.Length - 1)
                        break;
                    _subtitles.Add(new SubtitleBlock(index, times.From, times.To, gathered.Trim()));
                    gathered = "";
                    state = ReadState.Index;
                    break;
            }
        }
    }
}
