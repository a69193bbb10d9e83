namespace Quillo.Engine.Content.Bundles;

public static class BundleWriter
{
    /// <summary>Grows with each change of what is written, so that all bundles are packed anew.</summary>
    public const int Format = 1;

    /// <summary>Writes the files of a folder as one bundle.</summary>
    public static void Write(Stream target, string name, IReadOnlyCollection<string> dependencies, IReadOnlyCollection<FileInfo> files)
    {
        var head = BundleHead.Write(name, dependencies, files);
        target.Write(BitConverter.GetBytes(BundleHead.Magic));
        target.Write(BitConverter.GetBytes(head.Length));
        target.Write(head);
        foreach (var file in files)
        {
            using var source = file.OpenRead();
            source.CopyTo(target);
        }
    }
}
