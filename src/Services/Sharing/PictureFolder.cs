using Quillo.Game.Social;

namespace Quillo.Services.Sharing;

/// <summary>A folder of the game's own among the player's pictures.</summary>
public sealed class PictureFolder(string folder) : IPictureAlbum
{
    public void Save(string name, byte[] png)
    {
        Directory.CreateDirectory(folder);
        using var file = CreateNew(string.Join('_', name.Split(Path.GetInvalidFileNameChars())));
        file.Write(png);
    }

    /// <summary>"Attic.png", then "Attic 2.png" and so on.</summary>
    private FileStream CreateNew(string name)
    {
        for (var number = 1; ; number++)
        {
            var file = Path.Combine(folder, number == 1 ? $"{name}.png" : $"{name} {number}.png");
            if (!File.Exists(file))
                return new FileStream(file, FileMode.CreateNew);
        }
    }
}
