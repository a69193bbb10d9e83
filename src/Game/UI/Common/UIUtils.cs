using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Common;

/// <summary>Changes pictures. A sprite that is not there leaves the picture as it was; no name clears it.</summary>
public static class UIUtils
{
    public static void SetImage(Image? image, string? path)
    {
        if (image is null)
            return;
        if (string.IsNullOrEmpty(path))
            image.Sprite = null;
        else if (Stage.Current.Assets.FindSprite(path) is { } sprite)
            image.Sprite = sprite;
        else
            Stage.Current.Log.Missing("sprite", path, image.Object.PathInTree());
    }

    /// <summary>The same for the picture of an object.</summary>
    public static void SetImage(SceneObject? sceneObject, string? path) => SetImage(sceneObject?.Get<Image>(), path);

    public static void SetAtlasImage(Image? image, string? atlas, string? name) =>
        SetImage(image, string.IsNullOrEmpty(atlas) || string.IsNullOrEmpty(name) ? null : $"{atlas}/{name}");
}
