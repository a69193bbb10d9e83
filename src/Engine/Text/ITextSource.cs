using System.Globalization;

namespace Quillo.Engine.Text;

/// <summary>Knows the texts that labels name by a key, in the player's language.</summary>
public interface ITextSource
{
    /// <returns>The text, or null when there is none; the label then shows the key.</returns>
    string? Find(string key);

    /// <summary>How the language writes numbers.</summary>
    NumberFormatInfo Numbers => NumberFormatInfo.InvariantInfo;
}
