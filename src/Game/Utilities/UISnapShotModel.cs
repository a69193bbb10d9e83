using Quillo.Engine;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Systems;
using SkiaSharp;

namespace Quillo.Game.Utilities;

/// <summary>Makes pictures that players share out of templates that nobody sees on the screen.</summary>
public sealed class UISnapShotModel
{
    private const int JpegQuality = 50;

    /// <summary>Draws a template into a JPEG file. All is done when the call returns.</summary>
    /// <param name="path">The template.</param>
    /// <param name="pictureFile">What is there already is replaced.</param>
    /// <param name="initialize">Fills the picture with what it is about.</param>
    /// <param name="finished">Gets the content of the file.</param>
    /// <exception cref="FileNotFoundException">There is no such template.</exception>
    public void SnapShot<T>(string path, string pictureFile, Action<T>? initialize = null, Action<byte[]>? finished = null)
        where T : Behaviour, new()
    {
        var window = Stage.Current.Templates.Make(path) ?? throw new FileNotFoundException("There is no such template.", path);
        try
        {
            initialize?.Invoke(window.Add<T>());
            RenderToTexture(pictureFile, window, finished);
        }
        finally
        {
            window.DestroyNow();
        }
    }

    /// <summary>The same with an object that is there already, such as an open window, as it looks now.</summary>
    public void RenderToTexture(string pictureFile, SceneObject window, Action<byte[]>? finished = null)
    {
        var picture = Draw(window);
        File.WriteAllBytes(pictureFile, picture);
        DebugUtil.Log("Save UI Shot : {0}", pictureFile);
        finished?.Invoke(picture);
    }

    private static byte[] Draw(SceneObject window)
    {
        var factory = GlobalSystem<RenderTextureFactory>.Instance;
        var size = window.Transform.Size;
        var picture = factory.Create((int)size.X, (int)size.Y);
        try
        {
            using var renderer = new PictureRenderer();
            renderer.DrawAlone(window, picture);
            using var data = picture.Encode(SKEncodedImageFormat.Jpeg, JpegQuality);
            return data.ToArray();
        }
        finally
        {
            factory.Destroy(picture);
        }
    }
}
