using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Drawing;

/// <summary>Sends a page to the graphics card in strips: a large one at once would take longer than a frame.</summary>
internal sealed class TextureUpload(GraphicsDevice device, AtlasPage page)
{
    private const int BytesAtOnce = 1 << 21;

    private int _level;
    private int _row;

    public AtlasPage Page { get; } = page;

    public Texture2D Texture { get; } = new(device, page.Width, page.Height, page.Levels.Count > 1, SurfaceFormat.Color);

    public bool IsDone => _level == Page.Levels.Count;

    public void SendStrip()
    {
        var (width, height) = (Page.Width >> _level, Page.Height >> _level);
        var rows = Math.Clamp(BytesAtOnce / (width * 4), 1, height - _row);
        Texture.SetData(_level, new Rectangle(0, _row, width, rows), Page.Levels[_level], _row * width * 4, rows * width * 4);
        _row += rows;
        if (_row < height)
            return;
        _row = 0;
        _level++;
    }
}
