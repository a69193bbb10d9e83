using Quillo.Game.Sharing;

namespace Quillo.Services.Sharing;

/// <summary>A folder of the game's own among the player's pictures.</summary>
public sealed class PictureFolder(string folder) : IPictureAlbum
{
    public void Save(string name, byte[] picture)
    {
        Directory.CreateDirectory(folder);
        using var file = CreateNew(string.Join('_', name.Split(Path.GetInvalidFileNameChars())), picture is [0xFF, 0xD8, ..] ? "jpg" : "png");
        file.Write(picture);
    }

    /// <summary>"Attic.png", then "Attic 2.png" and so on.</summary>
    private FileStream CreateNew(string name, string ending)
    {
        for (var number = 1; ; number++)
        {
            var file = Path.Combine(folder, number == 1 ? $"{name}.{ending}" : $"{name} {number}.{ending}");
            if (!File.Exists(file))
                return new FileStream(file, FileMode.CreateNew);
        }
    }
}
