using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Scenes;

/// <summary>Shows in an image what a camera sees after some seconds, and nothing until then.</summary>
public sealed class SceneRenderer2(Camera camera, Image image) : IDisposable
{
    private readonly SceneRenderer _renderer = new(camera, image);
    private Routine? _coRender;

    /// <param name="time">The seconds of game time.</param>
    public void Render(float time)
    {
        _coRender?.Stop();
        image.Color = Color.Transparent;
        _coRender = GlobalSystem<CoroutineManager>.Instance.StartCoroutine(CoRender(time));
    }

    public void Dispose()
    {
        _coRender?.Stop();
        _renderer.Dispose();
    }

    private IEnumerator<Wait?> CoRender(float time)
    {
        yield return Wait.Seconds(time);
        image.Color = Color.White;
        _renderer.Render(time: 0);
    }
}
