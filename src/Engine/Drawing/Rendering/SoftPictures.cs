using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>Small pictures of a scene, blurred: a sixteenth of the pixels is all that a soft one needs.</summary>
internal sealed class SoftPictures(GraphicsDevice device) : IDisposable
{
    private const int Shrink = 4;

    /// <summary>So far beyond the edges, the outermost pixels go on.</summary>
    private const int Margin = 2;

    /// <summary>Four copies, each half a pixel off, make each pixel the mean of its neighbours.</summary>
    private static readonly Vector2[] Copies = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)];

    private readonly SpriteBatch _copier = new(device);
    private readonly List<RenderTarget2D> _pictures = [];

    private readonly BlendState _sum = new()
    {
        ColorSourceBlend = Blend.One,
        ColorDestinationBlend = Blend.One,
        AlphaSourceBlend = Blend.One,
        AlphaDestinationBlend = Blend.One,
    };

    private RenderTarget2D? _sharp;

    /// <summary>From now on, all is drawn into a small picture.</summary>
    /// <param name="screen">The size of the large one.</param>
    public void Begin(Vector2 screen)
    {
        var width = Math.Max(1, (int)MathF.Ceiling(screen.X / Shrink));
        var height = Math.Max(1, (int)MathF.Ceiling(screen.Y / Shrink));
        if (_sharp?.Width != width || _sharp.Height != height)
        {
            DropPictures();
            _sharp = new RenderTarget2D(device, width, height);
        }

        device.SetRenderTarget(_sharp);
        device.Clear(Color.Transparent);
    }

    /// <summary>Blurs what was drawn.</summary>
    /// <param name="index">Of the soft pictures that one frame needs.</param>
    public Texture2D End(int index)
    {
        var sharp = _sharp!;
        if (index == _pictures.Count)
            _pictures.Add(new RenderTarget2D(device, sharp.Width, sharp.Height));
        device.SetRenderTarget(_pictures[index]);
        device.Clear(Color.Transparent);

        var part = new Color(64, 64, 64, 64);
        var source = new Rectangle(-Margin, -Margin, sharp.Width + (2 * Margin), sharp.Height + (2 * Margin));
        _copier.Begin(SpriteSortMode.Deferred, _sum, SamplerState.LinearClamp, DepthStencilState.None, RasterizerState.CullNone);
        foreach (var copy in Copies)
            _copier.Draw(sharp, copy - new Vector2(Margin), source, part);
        _copier.End();
        return _pictures[index];
    }

    public void Dispose()
    {
        DropPictures();
        _copier.Dispose();
        _sum.Dispose();
    }

    private void DropPictures()
    {
        _sharp?.Dispose();
        foreach (var picture in _pictures)
            picture.Dispose();
        _pictures.Clear();
    }
}
