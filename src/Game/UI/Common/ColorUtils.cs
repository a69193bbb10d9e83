using System.Globalization;
using Microsoft.Xna.Framework;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Templates;
using Quillo.Engine.Text;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Utilities;
using SkiaSharp;

namespace Quillo.Game.UI.Common;

/// <summary>Helpers for colors, for picture files and for goods that are unlocked ahead of time.</summary>
public static class ColorUtils
{
    private static readonly string[] TextEndings = [".txt", ".json", ".xml", ".bytes"];

    private static StorageDictionary<string, string> Extension =>
        Manager<StorageManager>.Instance.GetStorage<StorageColor>().Extension;

    /// <summary>For a routine: counts a label with two decimals in 30 steps a second, and calls back when it shows the end.</summary>
    public static IEnumerator<Wait?> DoNumberJump(
        Label label, string prefix, string suffix, float from, float to, float time, Action? callback = null) =>
        CommonUtils.Step(from, to, time, value => label.Text = prefix + value.ToString("#0.00", CultureInfo.InvariantCulture) + suffix, atEnd: callback);

    public static int RandomPickFromArray(IReadOnlyList<int> items) => items[Stage.Current.Random.Next(items.Count)];

    /// <summary>Like "#FF0000"; how clear the color is gets lost.</summary>
    public static string ColorToHex(Color color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}";

    /// <summary>The color of a text like "#FF0000" or "#FF000080"; a clear black when it is none.</summary>
    public static Color HexToColor(string? text) => PlainValues.TryReadColor(text, out var color) ? color : Color.Transparent;

    /// <summary>Whether the player may buy a kind of goods before its level.</summary>
    public static bool IsGoodPreUnlock(int goodsType) => ReadPreUnlocked().Contains($"{goodsType}");

    /// <param name="goodsTypes">One or more kinds of goods, as in "4,5".</param>
    public static void AddPreUnlockWordGood(string? goodsTypes)
    {
        if (!string.IsNullOrEmpty(goodsTypes))
            Extension[ColorExtensionDataKey.PreUnlockGoodsType] = string.Join(',', ReadPreUnlocked().Union(goodsTypes.Split(',')));
    }

    /// <summary>Saves a drawn picture as a PNG file, in a folder that is made if need be.</summary>
    public static void SaveRenderTextureToPNG(SKBitmap picture, string folder, string fileName)
    {
        Directory.CreateDirectory(folder);
        using var file = File.Create(Path.Combine(folder, fileName + ".png"));
        picture.Encode(file, SKEncodedImageFormat.Png, quality: 100);
    }

    /// <summary>The same with its colors changed.</summary>
    public static void SaveTextureToPNG(SKBitmap picture, SKColorFilter shader, string folder, string fileName)
    {
        using var changed = new SKBitmap(picture.Info);
        using var canvas = new SKCanvas(changed);
        using var paint = new SKPaint { ColorFilter = shader, BlendMode = SKBlendMode.Src };
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
        SaveRenderTextureToPNG(changed, folder, fileName);
    }

    /// <summary>Saves a picture as a PNG file among what was downloaded.</summary>
    /// <param name="picture">The picture.</param>
    /// <param name="fileName">With its ending, and with folders if need be.</param>
    /// <exception cref="UnsafePathException">The name leads out of the folder.</exception>
    public static void SaveTexture2DToPNG(SKBitmap picture, string fileName)
    {
        var path = Manager<FilePathTools>.Instance.GetBundleLoadPath(fileName);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, DuplicateTexture(picture));
    }

    /// <summary>The content of a PNG file with the picture.</summary>
    public static byte[] DuplicateTexture(SKBitmap picture)
    {
        using var file = picture.Encode(SKEncodedImageFormat.Png, quality: 100);
        return file.ToArray();
    }

    /// <summary>Shows a picture file.</summary>
    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">The file holds no picture.</exception>
    public static void SetImageTexture2D(string path, Image image) => image.Sprite = Manager<SpriteManager>.Instance.Get(path);

    /// <summary>The same for a file that changes: it is read anew each time.</summary>
    public static void SetRawImageTexture2D(string path, Image image)
    {
        using var file = File.OpenRead(path);
        image.Sprite = PictureFile.Read(path, file);
    }

    /// <summary>What a text of the game's content is written in; null, with a line in the log, when there is none.</summary>
    /// <param name="path">Without its ending.</param>
    public static byte[]? ReadBytesFromExportFolder(string path)
    {
        var resources = Manager<ResourcesManager>.Instance;
        resources.RegisterTypeSuffix(typeof(byte[]), TextEndings);
        return resources.LoadResource<byte[]>(path, addToCache: false);
    }

    /// <summary>The same without a word when there is none, and for what is read before all bundles.</summary>
    public static byte[]? ReadBytesFromResourcesFolder(string path)
    {
        using var file = TextEndings.Select(ending => Stage.Current.Assets.Open(path + ending)).FirstOrDefault(static file => file is not null);
        if (file is null)
            return null;
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Deletes all files of a folder and of those in it, but no folder; false when there is none.</summary>
    public static bool DeleteAllFile(string folder)
    {
        if (!Directory.Exists(folder))
            return false;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            File.Delete(file);
        return true;
    }

    private static string[] ReadPreUnlocked() =>
        Extension.GetValueOrDefault(ColorExtensionDataKey.PreUnlockGoodsType) is { Length: > 0 } stored ? stored.Split(',') : [];
}
