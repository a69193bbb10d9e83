using System.Diagnostics;
using System.Globalization;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Quillo.EmptyWindow;

/// <summary>
/// The least that a window can do while it opens with a large page of new pictures: it covers itself with pictures, makes
/// a texture for the page, and sends a strip of it. It tells how long each such frame takes.
/// </summary>
internal sealed class PictureWindow : Game
{
    /// <summary>The first ones only warm the code up.</summary>
    private const int WarmFrames = 5;
    private const int Frames = 10;

    /// <summary>A kitchen lies behind its counter and its guests, and a window with its veil lies over them.</summary>
    private const int Layers = 5;

    /// <summary>As large as the album's, the largest page that a window opens with.</summary>
    private const int PageWidth = 3840;
    private const int PageHeight = 3140;

    /// <summary>Two megabytes, as the game sends them.</summary>
    private const int RowsAtOnce = 136;

    private readonly byte[] _strip = new byte[PageWidth * RowsAtOnce * 4];
    private SpriteBatch _batch = null!;
    private Texture2D _picture = null!;
    private int _frame;
    private long _began;

    public PictureWindow() => _ = new GraphicsDeviceManager(this)
    {
        GraphicsProfile = GraphicsProfile.HiDef,
        PreferredBackBufferWidth = 1334,
        PreferredBackBufferHeight = 750,
    };

    protected override void LoadContent()
    {
        _batch = new SpriteBatch(GraphicsDevice);
        _picture = new Texture2D(GraphicsDevice, 1334, 750);
    }

    protected override void Update(GameTime gameTime)
    {
        if (_began == 0)
            _began = Stopwatch.GetTimestamp();
    }

    protected override void Draw(GameTime gameTime)
    {
        GraphicsDevice.Clear(Color.Black);
        _batch.Begin();
        for (var layer = 0; layer < Layers; layer++)
            _batch.Draw(_picture, Vector2.Zero, Color.White);
        _batch.End();
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        using (var page = new Texture2D(GraphicsDevice, PageWidth, PageHeight, mipmap: true, SurfaceFormat.Color))
            page.SetData(level: 0, new Rectangle(0, 0, PageWidth, RowsAtOnce), _strip, 0, _strip.Length);
        if (++_frame > WarmFrames)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"longest frame: {Stopwatch.GetElapsedTime(_began).TotalMilliseconds:0.0} ms"));
        _began = 0;
        if (_frame == WarmFrames + Frames)
            Exit();
    }
}
