/*
 * Opens the built Chinese font with HarfBuzz and asks it for a glyph for each character, to see
 * which ones are kept and which are left out.
 */
using HarfBuzzSharp;
using Quillo.ContentBuild.Tests.Templates;

namespace Quillo.ContentBuild.Tests.Fonts;

public sealed class FontSubsetTests(BuiltKit kit) : IClassFixture<BuiltKit>
{
    /// <summary>Names of people, both scripts, rare syllables, and a sign of old books.</summary>
    [Theory]
    [InlineData("喆堃珺祎镕麵面龍龙똠，“A", true)]
    [InlineData("㐀䶵𠀀", false)]
    public void Of_the_largest_font_stays_what_can_be_typed(string characters, bool stays)
    {
        using var blob = Blob.FromFile(Path.Combine(kit.Folder, "Fonts", "Chinese-700.ttf"));
        using var face = new Face(blob, 0);
        using var font = new Font(face);
        // Runes keep 𠀀 whole; as a string it is two surrogates.
        Assert.All(characters.EnumerateRunes(), character => Assert.Equal(stays, font.TryGetGlyph((uint)character.Value, out _)));
    }
}
