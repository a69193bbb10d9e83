/*
 * Calls HarfBuzz's native subset functions to write a font with only the wanted characters. Make
 * loads the font, fills a subset input with characters, names and flags, and has Write turn the
 * resulting face into bytes. Native objects are plain handles here that the garbage collector
 * doesn't know, so each one created must be destroyed by hand, while sets obtained from the input
 * belong to it and go with it.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;

namespace Quillo.ContentBuild.Fonts;

/// <summary>Makes a font that lacks some of another one's characters. The library's .NET part does not reach this far.</summary>
internal static partial class FontSubset
{
    private const string Library = "libHarfBuzzSharp";
    /// <summary>
    /// HarfBuzz's mark for "no value": hb_set_next starts at the smallest member when given it.
    /// </summary>
    private const uint BeforeFirst = uint.MaxValue;

    /// <summary>Hints for coarse screens, which the game never asks for.</summary>
    private const uint WithoutHinting = 1;

    /// <summary>
    /// Selects the input's set of name ids, the entries of the font's name table to keep.
    /// </summary>
    private const uint NameSet = 4;
    private const uint LastName = 0x7FFF;

    /// <param name="font">A font file.</param>
    /// <param name="isWanted">Chooses the characters that stay.</param>
    public static byte[] Make(Stream font, Func<uint, bool> isWanted)
    {
        using var blob = Read(font);
        using var face = new Face(blob, 0);
        var input = CreateInput();
        try
        {
            // The set returned by GetCharacters is the input's own, so filling it is enough and it
            // must not be destroyed.
            Choose(face, GetCharacters(input), isWanted);

            // It still says who made the font, and under which licence.
            AddRange(GetSet(input, NameSet), 0, LastName);
            SetFlags(input, WithoutHinting);
            return Write(MakeSubset(face.Handle, input));
        }
        finally
        {
            // Runs when making the subset throws, too. By then the new face no longer needs the
            // input.
            DestroyInput(input);
        }
    }

    /// <summary>The library's own way from a stream leaves the file where the garbage collector may move it away.</summary>
    private static unsafe Blob Read(Stream font)
    {
        using var file = new MemoryStream();
        font.CopyTo(file);
        // The buffer is pinned only while the blob is made, and Duplicate has HarfBuzz copy the
        // bytes, so the blob stays valid afterwards. GetBuffer may be longer than the font, hence
        // the length of the stream.
        fixed (byte* data = file.GetBuffer())
            return new Blob((nint)data, (int)file.Length, MemoryMode.Duplicate);
    }

    /// <summary>
    /// Goes through the characters the font really has, so isWanted is never asked about others.
    /// </summary>
    private static void Choose(Face face, nint chosen, Func<uint, bool> isWanted)
    {
        var all = CreateSet();
        CollectCharacters(face.Handle, all);
        // Next moves character to the following member and returns false behind the last: a set of
        // 65 and 66 gives 65, then 66, then ends the loop.
        for (var character = BeforeFirst; Next(all, ref character);)
        {
            if (isWanted(character))
                Add(chosen, character);
        }

        DestroySet(all);
    }

    /// <summary>
    /// Takes over the face and destroys it once its bytes are copied.
    /// </summary>
    private static byte[] Write(nint face)
    {
        // The native call returns a null handle when it fails.
        if (face == 0)
            throw new InvalidDataException("The font can't be made smaller.");
        var blob = GetFile(face);
        var data = new byte[GetLength(blob)];
        // The pointer leads into the blob's own memory, so the copy has to come before
        // DestroyBlob.
        Marshal.Copy(GetData(blob, out _), data, 0, data.Length);
        DestroyBlob(blob);
        DestroyFace(face);
        return data;
    }

    [LibraryImport(Library, EntryPoint = "hb_subset_input_create_or_fail")]
    private static partial nint CreateInput();

    [LibraryImport(Library, EntryPoint = "hb_subset_input_destroy")]
    private static partial void DestroyInput(nint input);

    [LibraryImport(Library, EntryPoint = "hb_subset_input_unicode_set")]
    private static partial nint GetCharacters(nint input);

    [LibraryImport(Library, EntryPoint = "hb_subset_input_set")]
    private static partial nint GetSet(nint input, uint kind);

    [LibraryImport(Library, EntryPoint = "hb_subset_input_set_flags")]
    private static partial void SetFlags(nint input, uint flags);

    [LibraryImport(Library, EntryPoint = "hb_subset_or_fail")]
    private static partial nint MakeSubset(nint face, nint input);

    [LibraryImport(Library, EntryPoint = "hb_face_collect_unicodes")]
    private static partial void CollectCharacters(nint face, nint set);

    /// <summary>
    /// Gives a reference of the caller's own, which Write releases with DestroyBlob.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "hb_face_reference_blob")]
    private static partial nint GetFile(nint face);

    [LibraryImport(Library, EntryPoint = "hb_face_destroy")]
    private static partial void DestroyFace(nint face);

    [LibraryImport(Library, EntryPoint = "hb_blob_get_length")]
    private static partial uint GetLength(nint blob);

    [LibraryImport(Library, EntryPoint = "hb_blob_get_data")]
    private static partial nint GetData(nint blob, out uint length);

    [LibraryImport(Library, EntryPoint = "hb_blob_destroy")]
    private static partial void DestroyBlob(nint blob);

    [LibraryImport(Library, EntryPoint = "hb_set_create")]
    private static partial nint CreateSet();

    [LibraryImport(Library, EntryPoint = "hb_set_destroy")]
    private static partial void DestroySet(nint set);

    [LibraryImport(Library, EntryPoint = "hb_set_add")]
    private static partial void Add(nint set, uint value);

    [LibraryImport(Library, EntryPoint = "hb_set_add_range")]
    private static partial void AddRange(nint set, uint first, uint last);

    /// <summary>
    /// HarfBuzz's truth value is a four-byte integer, which UnmanagedType.Bool matches.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "hb_set_next")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Next(nint set, ref uint value);
}
