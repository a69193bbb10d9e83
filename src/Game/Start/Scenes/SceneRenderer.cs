using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Routines;
using Quillo.Game.Systems;
using SkiaSharp;

namespace Quillo.Game.Start.Scenes;

/// <summary>Shows in an image what a camera sees: live for as long as it is told to, and from then on the last picture.</summary>
public sealed class SceneRenderer : IDisposable
{
    private readonly Camera _camera;
    private readonly Image _image;
    private readonly SKBitmap _picture;
    private readonly PictureRenderer _renderer = new();
    private Routine? _coRender;

    public SceneRenderer(Camera camera, Image image)
    {
        _camera = camera;
        _image = image;
        var size = image.Transform.Size;
        _picture = GlobalSystem<RenderTextureFactory>.Instance.Create((int)size.X, (int)size.Y);
    }

    /// <summary>Draws now, and again in every frame for some seconds of game time.</summary>
    public void Render(float time)
    {
        _coRender?.Stop();
        _coRender = GlobalSystem<CoroutineManager>.Instance.StartCoroutine(CoRender(Stage.Current.Time.Now + time));
    }

    public void Dispose()
    {
        _coRender?.Stop();
        Show(null);
        _renderer.Dispose();
        GlobalSystem<RenderTextureFactory>.Instance.Destroy(_picture);
    }

    private IEnumerator<Wait?> CoRender(double end)
    {
        do
        {
            _renderer.Draw(Stage.Current, _camera, _picture);
            Show(PictureFile.ToSprite(nameof(SceneRenderer), _picture));
            yield return Wait.Frame;
        }
        while (Stage.Current.Time.Now < end);
    }

    private void Show(Sprite? sprite)
    {
        _image.Sprite?.Page.Dispose();
        _image.Sprite = sprite;
    }
}
