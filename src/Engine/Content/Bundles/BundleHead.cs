/*
 * Turns the head of a bundle into bytes and back: its name, its dependencies, and the name and
 * length of each file. Bundle adds up those lengths, from the end of the head on, to find where
 * each file starts, so the list must keep the order in which BundleWriter copies the contents. The
 * magic number and the head's length stand before these bytes and are written by BundleWriter.
 */
using System.Text;

namespace Quillo.Engine.Content.Bundles;

/// <summary>What stands at the beginning of a bundle; the files follow in the same order.</summary>
internal sealed record BundleHead(
    string Name,
    IReadOnlyList<string> Dependencies,
    IReadOnlyList<(string Name, int Length)> Files,
    int Length)
{
    public const uint Magic = 0x31424151;

    public static BundleHead Read(BinaryReader reader, int length)
    {
        var name = reader.ReadString();
        // A negative count passes ReadCount, but the array then throws an OverflowException, which
        // Bundle.Open turns into an InvalidDataException.
        var dependencies = new string[ReadCount(reader, length)];
        for (var i = 0; i < dependencies.Length; i++)
            dependencies[i] = reader.ReadString();
        var files = new (string, int)[ReadCount(reader, length)];
        for (var i = 0; i < files.Length; i++)
            files[i] = (reader.ReadString(), reader.ReadInt32());
        return new BundleHead(name, dependencies, files, length);
    }

    /// <summary>A garbled count must not ask for all memory.</summary>
    private static int ReadCount(BinaryReader reader, int length) => reader.ReadInt32() is var count && count <= length
        ? count
        : throw new InvalidDataException("This bundle is garbled.");

    public static byte[] Write(string name, IReadOnlyCollection<string> dependencies, IReadOnlyCollection<FileInfo> files)
    {
        using var head = new MemoryStream();
        using var writer = new BinaryWriter(head, Encoding.UTF8);
        writer.Write(name);
        writer.Write(dependencies.Count);
        foreach (var dependency in dependencies)
            writer.Write(dependency);
        writer.Write(files.Count);
        foreach (var file in files)
        {
            writer.Write(file.Name);
            // A file longer than 2,147,483,647 bytes throws here instead of leaving a wrapped
            // length that would misplace all files after it.
            writer.Write(checked((int)file.Length));
        }

        return head.ToArray();
    }
}
